import { AiConversationStatus, AiMessageRole } from '@ambrel/domain';
import { queryOptions } from '@tanstack/react-query';

import type { LocalFile } from '@/platform/localFile';
import { useRequest } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { CONVERSATION_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, list, needed, oneOf, optional, or, record, text } from '../records';
import { upload } from '../upload';

export interface SmartLogMessageRequest {
  content: string;
  /** The conversation to go on with. Without it a new one begins. */
  conversationId?: string;
  /** The first photo; all of them stand in `imageUrls`. */
  imageUrl?: string;
  imageUrls?: string[];
  /** The day that the assistant logs for, as it last announced it. */
  targetDate?: string;
}

/** Something that the assistant changed in her records. */
export interface ToolAction {
  toolName: string;
  args: Record<string, unknown>;
  /** What was done, to be read by her. */
  result: string;
}

export interface SmartLogSyncReply {
  text: string;
  toolActions: ToolAction[];
  conversationId?: string;
}

export const asReply = record<SmartLogSyncReply>({
  text: or(text, ''),
  toolActions: list(
    record<ToolAction>({ toolName: or(text, ''), args: or(record<object>({}), {}), result: or(text, '') }),
  ),
  conversationId: optional(text),
});

export interface ConversationMessage {
  role: AiMessageRole;
  content: string;
  imageUrls: string[];
}

export interface SmartLogConversation {
  status: AiConversationStatus;
  /** The oldest first. */
  messages: ConversationMessage[];
}

const asConversation = record<SmartLogConversation>({
  status: needed(anyOf(AiConversationStatus)),
  messages: list(
    record<ConversationMessage>({
      role: needed(oneOf(AiMessageRole)),
      content: or(text, ''),
      imageUrls: list(text),
    }),
  ),
});

/** A chat that is opened again must not begin with a copy that lacks what was said last. */
export const conversationQuery = (id: string) =>
  queryOptions({
    queryKey: [...CONVERSATION_KEY, id],
    queryFn: () => read(path`/ai/smart-log/conversation/${id}/messages`, needed(asConversation)),
    staleTime: 0,
  });

export const uploadSmartLogPhoto = async (photo: LocalFile): Promise<string> =>
  (await upload<{ imageUrl: string }>({ url: '/ai/smart-log/upload-photo', fields: { photo } })).imageUrl;

export const discardConversation = async (id: string): Promise<void> =>
  void (await apiClient.delete(path`/ai/smart-log/session/${id}`));

/** Turns the recording at this address into text. */
export async function transcribeVoice(uri: string): Promise<string> {
  const audio = { uri, name: 'voice.m4a', type: 'audio/m4a' };
  return (await upload<{ text: string }>({ url: '/ai/smart-log/transcribe-voice', fields: { audio } })).text;
}

/** Reads a text aloud: the answer is an MP3 file. */
export const useTts = () =>
  useRequest(
    async (text: string) =>
      (await apiClient.post<ArrayBuffer>('/ai/smart-log/tts', { text }, { responseType: 'arraybuffer' }))
        .data,
  );
