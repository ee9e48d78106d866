import { randomUUID } from 'node:crypto';

import type { ConversationMessage, SmartLogMessageRequest } from '@ambrel/api-client';
import { AiConversationStatus, AiMessageRole } from '@ambrel/domain';

import { own, type Call } from '../http';
import { pictureLink } from '../pictures/pictures';
import { table } from '../store';
import { reply, type Reply } from './assistant';

interface StoredMessage {
  role: AiMessageRole;
  content: string;
  /** Her photos. Links to them run out, so each reader gets fresh ones. */
  pictureIds: string[];
}

interface Conversation {
  id: string;
  status: AiConversationStatus;
  messages: StoredMessage[];
  /** Her next message may answer a question about this day without naming it. */
  dayInDoubt?: string;
}

export interface Answer extends Reply {
  conversationId: string;
}

export const conversations = table<Conversation>('conversations');

/** Takes her message into its conversation, or into a new one, and answers it there. */
export function converse(call: Call, request: SmartLogMessageRequest): Answer {
  const known = own(call, conversations).get(request.conversationId ?? '');
  const conversation: Conversation =
    known?.status === AiConversationStatus.ACTIVE
      ? known
      : { id: randomUUID(), status: AiConversationStatus.ACTIVE, messages: [] };

  const answer = reply(call, { ...request, targetDate: request.targetDate ?? conversation.dayInDoubt });
  own(call, conversations).put(conversation.id, {
    ...conversation,
    dayInDoubt: answer.dayInDoubt,
    messages: [
      ...conversation.messages,
      {
        role: AiMessageRole.USER,
        content: request.content,
        pictureIds: (request.imageUrls ?? []).map(pictureId),
      },
      { role: AiMessageRole.ASSISTANT, content: answer.text, pictureIds: [] },
    ],
  });
  return { ...answer, conversationId: conversation.id };
}

export function messagesOf(call: Call, { messages }: Conversation): ConversationMessage[] {
  const owner = call.var.account.id;
  return messages.map(({ role, content, pictureIds }) => ({
    role,
    content,
    imageUrls: pictureIds.map((id) => pictureLink(call, { owner, id })),
  }));
}

/** Only the last part of the address: whoever sends another's link gets a picture of her own, or none. */
const pictureId = (url: string): string => new URL(url).pathname.split('/').at(-1)!;
