import {
  addBreadcrumb,
  BreadcrumbCategory,
  conversationQuery,
  mayWriteOrThrow,
  NO_ANSWER,
  queryClient,
  requestLocale,
  sendSmartLogMessage,
  transcribeVoice,
  uploadSmartLogPhoto,
  type LocalFile,
  type SmartLogAnswer,
  type SmartLogConversation,
  type SmartLogOutcome,
  type ToolAction,
} from '@ambrel/api-client';
import { AiConversationStatus, AiMessageRole, formatDate, t, type TextKey } from '@ambrel/domain';
import { createStore } from 'zustand/vanilla';

import { pictureNamed } from '@/platform/localFile';

export const MAX_PHOTOS = 4;

interface Message {
  type: 'message';
  role: 'user' | 'assistant';
  content: string;
  imageUrls?: string[];
  isVoice?: boolean;
}

export type SmartLogItem =
  Message | { type: 'tool_action'; action: ToolAction } | { type: 'streaming'; content: string };

interface ConversationState {
  /** The service names it with its first answer. */
  id?: string;
  /** The day that the talk is about. It holds for as long as it is the day on which it was named. */
  about?: { day: string; namedOn: string };
  items: SmartLogItem[];
  /** The latest answer, as far as it has come. */
  answer: SmartLogAnswer;
  /** What she is about to say. */
  text: string;
  photos: LocalFile[];
  /** From the first photo of a message to the last word of its answer. */
  isSending: boolean;
  isTranscribing: boolean;
  isRestoring: boolean;
  /** She has begun a new one, or isn't here any more. */
  isOver: boolean;
}

/** What she has to be told, wherever she is by then. */
interface Notice {
  type: 'info' | 'error';
  message: string;
}

export type Conversation = ReturnType<typeof createConversation>;

/**
 * A talk with the assistant, and what she is about to say in it. It goes on while its screen is closed. A new chat
 * is a new object: what is still on its way here reaches nobody.
 */
export function createConversation(draft = '') {
  const store = createStore<ConversationState>(() => ({
    items: [],
    answer: NO_ANSWER,
    text: draft,
    photos: [],
    isSending: false,
    isTranscribing: false,
    isRestoring: false,
    isOver: false,
  }));
  const { getState, setState } = store;

  const add = (...items: SmartLogItem[]) => setState((state) => ({ items: [...state.items, ...items] }));

  /** Returns to her what did not arrive, unless she has begun something else. */
  const giveBack = (text: string, photos: LocalFile[]) =>
    setState((state) => ({
      text: state.text.trim() ? state.text : text,
      photos: state.photos.length > 0 ? state.photos : photos,
    }));

  const takeIn = (answer: SmartLogAnswer) =>
    setState(({ id, about }) => ({
      answer,
      id: answer.conversationId ?? id,
      about: answer.targetDate ? { day: answer.targetDate, namedOn: formatDate(new Date()) } : about,
    }));

  /** Sends a text with the chosen photos. */
  async function send(text: string, { isVoice = false } = {}): Promise<Notice | undefined> {
    const { photos, isSending } = getState();
    if (isSending || isEmpty(text, photos)) return undefined;
    const message = hers(text, photos, isVoice);
    add(message);
    setState((state) => ({
      text: state.text === text ? '' : state.text, // what she is typing outlives a suggestion that she taps
      answer: NO_ANSWER,
      isSending: true,
    }));
    let unsent = photos;
    try {
      mayWriteOrThrow();
      const uploaded = await Promise.all(photos.map(upload));
      const { photos: kept, id, about, isOver } = getState();
      if (isOver) return undefined;
      const sent = uploaded.filter(({ photo }) => kept.includes(photo)); // she may have removed one meanwhile
      unsent = sent.map(({ photo }) => photo);
      const corrected = isEmpty(text, unsent) ? [] : [hers(text, unsent, isVoice)];
      setState(({ items }) => ({ items: items.flatMap((item) => (item === message ? corrected : item)) }));
      if (corrected.length === 0) return undefined;

      setState({ photos: [] });
      const data = { imageCount: sent.length, isVoice };
      addBreadcrumb({ category: BreadcrumbCategory.AI, message: 'smart-log started', data });
      const outcome = await sendSmartLogMessage(
        {
          content: message.content,
          conversationId: id,
          ...(sent.length > 0 && { imageUrl: sent[0]!.url, imageUrls: sent.map(({ url }) => url) }),
          targetDate: about?.namedOn === formatDate(new Date()) ? about.day : undefined,
        },
        takeIn,
      );
      if (outcome.end === 'answered') {
        takeIn(outcome.answer);
        add(...answered(outcome.answer));
      } else if (outcome.end === 'refused' || outcome.end === 'unsent') giveBack(text, unsent);
      return noticeOf(outcome);
    } catch (failure) {
      giveBack(text, unsent);
      return problem('alert.smartLogFallback', failure instanceof Error ? failure.message : '');
    } finally {
      setState({ isSending: false });
    }
  }

  return {
    ...store,
    send,

    /** Sends what she has said into the recording at this address. */
    async sendVoice(uri: string): Promise<Notice | undefined> {
      setState({ isTranscribing: true });
      const text = await transcribeVoice(uri).catch(() => null);
      setState({ isTranscribing: false });
      const { photos, isOver } = getState();
      if (isOver) return undefined;
      if (text === null || isEmpty(text, photos)) return problem('smartLog.voiceTranscriptionFailed');
      return send(text, { isVoice: true });
    },

    /** Brings back an answer that came while nobody listened. */
    async restore(): Promise<Notice | undefined> {
      const { id, items: shown, isSending, isRestoring } = getState();
      const waiting = unansweredIn(shown);
      if (!id || isSending || isRestoring || !waiting) return undefined;
      setState({ isRestoring: true });
      const found = await queryClient.fetchQuery(conversationQuery(id)).catch(() => null);
      const goesOn = found !== null && found.status !== AiConversationStatus.DISCARDED;
      const stored = goesOn ? messagesOf(found) : [];
      setState(({ items }) => ({
        id: goesOn ? id : undefined,
        items: found
          ? [...stored, ...(isStored(waiting, stored) ? [] : [waiting]), ...items.slice(shown.length)]
          : items,
        isRestoring: false,
      }));
      return found ? undefined : problem('smartLog.restoreFailed');
    },

    /** The assistant asks her something that a chip of ours stands for. */
    ask: (content: string) => add({ type: 'message', role: 'assistant', content }),
    setText: (text: string) => setState({ text }),
    addPhoto: (photo: LocalFile) =>
      setState(({ photos }) => ({ photos: [...photos, photo].slice(0, MAX_PHOTOS) })),
    removePhoto: (index: number) =>
      setState(({ photos }) => ({ photos: photos.filter((_photo, place) => place !== index) })),
    end: () => setState({ isOver: true }),
  };
}

const upload = async (photo: LocalFile) => ({
  photo,
  url: await uploadSmartLogPhoto(pictureNamed('smart-log-photo', photo)),
});

const isEmpty = (text: string, photos: LocalFile[]) => text.trim() === '' && photos.length === 0;

const hers = (text: string, photos: LocalFile[], isVoice: boolean): Message => ({
  type: 'message',
  role: 'user',
  content: text.trim() || t(requestLocale(), 'smartLog.analyzePhoto'),
  isVoice,
  ...(photos.length > 0 && { imageUrls: photos.map(({ uri }) => uri) }),
});

const problem = (key: TextKey, message = ''): Notice => ({
  type: 'error',
  message: message || t(requestLocale(), key),
});

function noticeOf(outcome: SmartLogOutcome): Notice | undefined {
  switch (outcome.end) {
    case 'answered':
      return undefined;
    case 'unanswered':
      return { type: 'info', message: t(requestLocale(), 'alert.smartLogEnqueued') };
    case 'failed':
      return problem('alert.smartLogFallback', outcome.message);
    case 'refused': // without her consent the screen leads to the settings, where she can give it
      return outcome.status === 403 ? undefined : problem('alert.smartLogFallback');
    case 'unsent':
      return problem('alert.smartLogFallback');
  }
}

const actionItems = (actions: ToolAction[]): SmartLogItem[] =>
  actions.map((action) => ({ type: 'tool_action', action }));

const answered = ({ toolActions, text }: SmartLogAnswer): SmartLogItem[] => [
  ...actionItems(toolActions),
  ...(text.trim() ? [{ type: 'message', role: 'assistant', content: text } as const] : []),
];

/** All that stands in the chat, the answer that is coming included. */
export const itemsOf = ({ items, answer, isSending }: ConversationState): SmartLogItem[] => [
  ...items,
  ...(isSending ? actionItems(answer.toolActions) : []),
  ...(isSending && answer.text ? [{ type: 'streaming', content: answer.text } as const] : []),
];

/** Her words, and what the assistant answered. What it did in between stands in her log. */
function messagesOf({ messages }: SmartLogConversation): SmartLogItem[] {
  return messages.flatMap(({ role, content, imageUrls }): SmartLogItem[] => {
    const images = imageUrls.length > 0 ? { imageUrls } : {};
    if (role === AiMessageRole.USER) return [{ type: 'message', role: 'user', content, ...images }];
    if (role !== AiMessageRole.ASSISTANT || content.trim() === '') return [];
    return [{ type: 'message', role: 'assistant', content, ...images }];
  });
}

/** Her last message, if nothing came after it. */
function unansweredIn(items: SmartLogItem[]): Message | undefined {
  const last = items.at(-1);
  return last?.type === 'message' && last.role === 'user' ? last : undefined;
}

/** Whether the service has her last message. As long as it hasn't, it must not vanish. */
const isStored = ({ content }: Message, stored: SmartLogItem[]): boolean =>
  stored
    .slice(-2)
    .some((item) => item.type === 'message' && item.role === 'user' && item.content === content);
