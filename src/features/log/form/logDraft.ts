import {
  BleedingIntensity,
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  FetalMovement,
  Nausea,
  PartnerType,
  ProtectionType,
  Swelling,
  TestPhotoType,
} from '@ambrel/domain';
import { z } from 'zod';

import { plainStore } from '@/platform/plainStore';
import { DRAFT_LIFETIME_MS } from '@/session';
import type { LogFormValue } from './logFormValue';

const KEY = 'ambrel:log-draft';

/** Whose day a draft holds. Several people may use one phone. */
export interface DraftOwner {
  userId: string;
  date: string;
}

export interface LogDraft {
  form: LogFormValue;
  /** The digest of the stored day on which she made her changes. */
  basis: string;
}

// A field that an older version of the app wrote otherwise is empty; the others are kept.
const choice = <Choice extends z.util.EnumLike>(choices: Choice) => z.enum(choices).nullable().catch(null);
const text = z.string().catch('');
const strengths = z
  .array(z.tuple([z.string(), z.number().int().min(1).max(10)]))
  .catch([])
  .transform((entries): ReadonlyMap<string, number> => new Map(entries));

const sexualActivity = z.object({
  hadSex: z.boolean(),
  activityType: z.string().optional(),
  protectionType: choice(ProtectionType),
  orgasm: z.boolean().nullable(),
  partnerId: z.string().nullable(),
  partnerType: choice(PartnerType),
});

const testEntry = z.object({
  id: z.string().optional(),
  uri: z.string().nullable(),
  testType: z.enum(TestPhotoType),
  lineIntensity: z.number(),
  notes: z.string(),
});

const draftSchema = z.object({
  userId: z.string(),
  date: z.string(),
  savedAt: z.number(),
  basis: z.string(),
  data: z.object({
    bleedingIntensity: choice(BleedingIntensity),
    temperature: text,
    cervicalMucus: choice(CervicalMucus),
    symptoms: strengths,
    moods: strengths,
    stressLevel: z.number().int().min(1).max(5).nullable().catch(null),
    stressTags: z.array(z.string()).catch([]),
    sexualActivities: z.array(sexualActivity).catch([]),
    cervixHeight: choice(CervixHeight),
    cervixFirmness: choice(CervixFirmness),
    cervixOpenness: choice(CervixOpenness),
    testPhotos: z.array(testEntry).catch([]),
    contraceptionTaken: z.boolean().nullable().catch(null),
    isPeriodStart: z.boolean().nullable().catch(null),
    noBleedingConfirmed: z.boolean().catch(false),
    notes: text,
    weightKg: text,
    bloodPressureSys: text,
    bloodPressureDia: text,
    swelling: choice(Swelling),
    nausea: choice(Nausea),
    fetalMovement: choice(FetalMovement),
  }),
});

/** The one unsaved day that the phone keeps. A draft that can't be written, read or removed is no reason to fail. */
export const logDraft = {
  async save({ userId, date }: DraftOwner, { form, basis }: LogDraft): Promise<void> {
    const data = { ...form, symptoms: [...form.symptoms], moods: [...form.moods] };
    await plainStore
      .set(KEY, JSON.stringify({ userId, date, data, basis, savedAt: Date.now() }))
      .catch(() => {});
  },

  async load(owner: DraftOwner): Promise<LogDraft | null> {
    const draft = await read(owner);
    if (!draft) return null;
    if (Date.now() - draft.savedAt <= DRAFT_LIFETIME_MS) return { form: draft.data, basis: draft.basis };
    await remove();
    return null;
  },

  /** Leaves the draft of another day, or of another person, alone. */
  async clear(owner: DraftOwner): Promise<void> {
    if (await read(owner)) await remove();
  },
};

const remove = () => plainStore.remove(KEY).catch(() => {});

async function read({ userId, date }: DraftOwner): Promise<z.output<typeof draftSchema> | null> {
  try {
    const draft = draftSchema.parse(JSON.parse((await plainStore.get(KEY)) ?? ''));
    return draft.userId === userId && draft.date === date ? draft : null;
  } catch {
    return null;
  }
}
