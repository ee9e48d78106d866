/*
 * Turns a part of a sentence into findings, each with a summary to read back and a change to the
 * day's log. findingsIn runs every reader over the same text, and those that find nothing drop
 * out, so one sentence can yield several findings in the order of the readers. Values are read at
 * once, but a change sees the log only when it is applied. Lists are merged with what the day
 * holds, single values replace it. note isn't one of the readers: it keeps a text as it stands.
 */
import { ProtectionType, SexualActivityType } from '@ambrel/domain';

import { listed, plainName } from '../wording';
import { bleeding } from './bleedingFinding';
import type { Finding } from './finding';
import { isDenied, meanings, MOOD_PHRASES, MUCUS_PHRASES, STRESS_CAUSES, SYMPTOM_PHRASES } from './phrases';

const POUND_IN_KG = 0.453592;

/** All that a part of a sentence, in small letters, says about a day. */
export const findingsIn = (text: string): Finding[] =>
  [bleeding, symptoms, moods, stress, temperature, weight, bloodPressure, mucus, sex, pill].flatMap(
    (read) => read(text) ?? [],
  );

export function note(text: string): Finding {
  return {
    toolName: 'log_notes',
    // Adds a line below earlier notes; empty or missing notes are simply replaced.
    change: ({ notes }) => ({ notes: notes ? `${notes}\n${text}` : text }),
    summary: `"${text}"`,
  };
}

function symptoms(text: string): Finding | undefined {
  const types = meanings(text, SYMPTOM_PHRASES);
  if (types.length === 0) return undefined;
  // One strength for the whole part: "bad headache and cramps" gives both an 8.
  const severity = strengthOf(text);
  return {
    toolName: 'log_symptoms',
    // An entry of the same type is replaced, so telling it again updates the severity and leaves
    // other symptoms alone.
    change: (log) => ({
      symptoms: [
        ...log.symptoms.filter(({ type }) => !(types as string[]).includes(type)),
        ...types.map((type) => ({ type, severity })),
      ],
    }),
    summary: listed(types.map(plainName)),
  };
}

function moods(text: string): Finding | undefined {
  const types = meanings(text, MOOD_PHRASES);
  if (types.length === 0) return undefined;
  const intensity = strengthOf(text);
  return {
    toolName: 'log_moods',
    // Merged by type, as with the symptoms.
    change: (log) => ({
      moods: [
        ...log.moods.filter(({ type }) => !(types as string[]).includes(type)),
        ...types.map((type) => ({ type, intensity })),
      ],
    }),
    summary: `feeling ${listed(types.map(plainName))}`,
  };
}

/** From 1 to 10, by the number or the words that come with it. */
function strengthOf(text: string): number {
  // A number out of ten beats any words. Next come the mild words, so "very slight" is a 3 and not
  // an 8; with neither, it is 5.
  const number = /\b(10|[1-9]) ?(?:\/|out of) ?10\b/.exec(text)?.[1];
  if (number) return Number(number);
  if (/\b(mild|slight|slightly|little|bit)\b/.test(text)) return 3;
  return /\b(bad|strong|severe|terrible|awful|horrible|very|really|extremely)\b/.test(text) ? 8 : 5;
}

function stress(text: string): Finding | undefined {
  const said = /\bstress(ed|ful)?\b/.exec(text);
  if (!said) return undefined;
  const number = /\bstress\D{0,12}([1-5])\b/.exec(text)?.[1];
  // Words are brought to the scale of five: denied is 1, "a bit" goes from 3 to 3, no hint from 5
  // to 4, and "very" from 8 to 5.
  const byWords = isDenied(text, said.index, said.index + said[0].length)
    ? 1
    : Math.ceil(strengthOf(text) / 2) + 1;
  const stressLevel = number ? Number(number) : byWords;
  return {
    toolName: 'log_stress',
    change: (log) => ({
      stressLevel,
      stressTags: [...new Set([...log.stressTags, ...meanings(text, STRESS_CAUSES)])],
    }),
    summary: `stress ${stressLevel} of 5`,
  };
}

function temperature(text: string): Finding | undefined {
  const said =
    /\b(?:temperature|temp|bbt|fever)\b\D{0,20}(\d{2,3}(?:[.,]\d{1,2})?)/.exec(text) ??
    /\b(\d{2,3}(?:[.,]\d{1,2})?) ?(?:°|degrees\b|celsius\b|fahrenheit\b)/.exec(text);
  if (!said) return undefined;
  const degrees = numberOf(said[1]!);
  // Above 50 it can only be Fahrenheit for a body: 101.3 becomes 38.5.
  const celsius = degrees > 50 ? ((degrees - 32) * 5) / 9 : degrees;
  const value = Number(celsius.toFixed(2));
  return { toolName: 'log_temperature', change: () => ({ temperature: value }), summary: `${value} °C` };
}

function weight(text: string): Finding | undefined {
  // With these words the number is a difference, not what she weighs.
  if (/\b(gain|gained|lose|lost)\b/.test(text)) return undefined;
  const said =
    /\b(\d{2,3}(?:[.,]\d{1,2})?) ?(kg|kilos?|kilograms?|lbs?|pounds?)\b/.exec(text) ??
    /\b(?:weigh|weight)\b\D{0,12}(\d{2,3}(?:[.,]\d{1,2})?)/.exec(text);
  if (!said) return undefined;
  // The second pattern captures no unit, so a bare number counts as kilograms. 150 pounds become
  // 68 kg.
  const isPounds = /^(lb|pound)/.test(said[2] ?? '');
  const weightKg = Number((numberOf(said[1]!) * (isPounds ? POUND_IN_KG : 1)).toFixed(1));
  return { toolName: 'upsert_daily_log', change: () => ({ weightKg }), summary: `${weightKg} kg` };
}

function bloodPressure(text: string): Finding | undefined {
  const said = /\b(\d{2,3}) ?(?:\/|over) ?(\d{2,3})\b/.exec(text);
  // "10/10" fits the pattern too, and this limit drops it.
  if (!said || Number(said[1]) < 50) return undefined; // "7/10" is how much it hurts
  const [bloodPressureSys, bloodPressureDia] = [Number(said[1]), Number(said[2])];
  return {
    toolName: 'upsert_daily_log',
    change: () => ({ bloodPressureSys, bloodPressureDia }),
    summary: `blood pressure ${bloodPressureSys}/${bloodPressureDia}`,
  };
}

function mucus(text: string): Finding | undefined {
  if (!/\b(mucus|discharge|cervical fluid)\b/.test(text)) return undefined;
  const [cervicalMucus] = meanings(text, MUCUS_PHRASES);
  if (!cervicalMucus) return undefined;
  return {
    toolName: 'log_cervical_mucus',
    change: () => ({ cervicalMucus }),
    summary: `${plainName(cervicalMucus)} mucus`,
  };
}

function sex(text: string): Finding | undefined {
  const said = /\bhad (protected |unprotected )?sex\b|\bmade love\b/.exec(text);
  if (!said || isDenied(text, said.index, said.index + said[0].length)) return undefined;
  // null marks what she hasn't said, apart from an explicit no.
  const activity = {
    hadSex: true,
    activityType: SexualActivityType.PARTNERED,
    protectionType: protectionIn(text),
    orgasm: null,
    partnerId: null,
    partnerType: null,
  };
  return {
    toolName: 'log_sexual_activity',
    // told twice, after a lost answer for one, it is still one
    change: ({ sexualActivities: known }) => ({
      sexualActivities: known.some(({ protectionType }) => protectionType === activity.protectionType)
        ? known
        : [...known, activity],
    }),
    summary: activity.protectionType === ProtectionType.NONE ? 'unprotected sex' : 'sex',
  };
}

function protectionIn(text: string): ProtectionType | null {
  // Has to come first, since "without a condom" also contains the word that the next line looks
  // for.
  if (/\bunprotected\b|\b(no|without)( a)? (condom|protection)\b/.test(text)) return ProtectionType.NONE;
  return /\bcondom\b/.test(text) ? ProtectionType.CONDOM : null;
}

function pill(text: string): Finding | undefined {
  const said = /\b(took|taken|forgot|missed)( to take)? (my|the)( birth control)? pill\b/.exec(text);
  if (!said) return undefined;
  // A denial is an answer here, not a reason to drop the finding: "haven't taken my pill" is
  // recorded as missed, just like "forgot my pill".
  const taken = !/forgot|missed/.test(said[0]) && !isDenied(text, said.index, said.index + said[0].length);
  return {
    toolName: 'log_contraception_intake',
    change: () => ({ contraceptionIntake: { taken } }),
    summary: taken ? 'pill taken' : 'pill missed',
  };
}

/**
 * Accepts a decimal comma: "37,2" is 37.2, where Number alone would give NaN.
 */
const numberOf = (text: string): number => Number(text.replace(',', '.'));
