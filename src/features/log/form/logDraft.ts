import { z } from 'zod';

import { plainStore } from '@/platform/plainStore';
import { DRAFT_LIFETIME_MS } from '@/session';
import { logFormShape, serialize, type LogFormValue } from './logFormValue';

const KEY = 'ambrel:log-draft';

/** Whose day it is. Several people may use one phone. */
export interface DayOwner {
  userId: string;
  date: string;
}

export interface LogDraft {
  form: LogFormValue;
  /** The day as it was stored when she changed it. */
  stored: LogFormValue;
}

const draftSchema = z.object({
  userId: z.string(),
  date: z.string(),
  savedAt: z.number(),
  data: logFormShape,
  stored: logFormShape,
});

/** The one unsaved day that the phone keeps. A draft that can't be written, read or removed is no reason to fail. */
export const logDraft = {
  async save({ userId, date }: DayOwner, { form, stored }: LogDraft): Promise<void> {
    const draft = { userId, date, data: form, stored, savedAt: Date.now() };
    await plainStore.set(KEY, serialize(draft)).catch(() => {});
  },

  async load(owner: DayOwner): Promise<LogDraft | null> {
    const draft = await read(owner);
    if (!draft) return null;
    if (Date.now() - draft.savedAt <= DRAFT_LIFETIME_MS) return { form: draft.data, stored: draft.stored };
    await remove();
    return null;
  },

  /** Leaves the draft of another day, or of another person, alone. */
  async clear(owner: DayOwner): Promise<void> {
    if (await read(owner)) await remove();
  },
};

const remove = () => plainStore.remove(KEY).catch(() => {});

async function read({ userId, date }: DayOwner): Promise<z.output<typeof draftSchema> | null> {
  try {
    const draft = draftSchema.parse(JSON.parse((await plainStore.get(KEY)) ?? ''));
    return draft.userId === userId && draft.date === date ? draft : null;
  } catch {
    return null;
  }
}
