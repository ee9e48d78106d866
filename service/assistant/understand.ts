import { dayMeant } from './dayMeant';
import type { Finding } from './finding';
import { findingsIn, note } from './findings';

export interface Understanding {
  /** The day that the talk is about from now on. */
  day: string;
  /** What she tells, by the day that it is about. */
  told: Map<string, Finding[]>;
  /** What she asks, or may want to know. */
  questions: string[];
}

interface UserMessage {
  message: string;
  today: string;
  /** The day that the talk is about until she names another. */
  day: string;
}

const NOTE = /^(?:please )?(?:add a |make a |take a )?(?:note|remember|write down)(?: that)?\b:? *(.+)$/is;
const QUESTION = /\?$|^(when|what|how|which|why|am i|is|are|did|do|does|can|should|tell me|show)\b/;

/** "…, heavy": a comma before how strong it was, which belongs to what came before. */
const COMMA_BEFORE_STRENGTH = /,(?= (very |quite )?(light|medium|heavy|mild|strong|bad|severe)\b[.!]?$)/g;

/** Reads short English sentences. A message may tell of several days: "cramps yesterday and a headache today". */
export function understand({ message, today, day }: UserMessage): Understanding {
  const noteText = NOTE.exec(message.trim())?.[1];
  if (noteText) return { day, told: new Map([[day, [note(noteText)]]]), questions: [] };

  const parts = message
    .toLowerCase()
    .replaceAll('’', "'")
    .replace(COMMA_BEFORE_STRENGTH, '')
    .split(/(?<=[.!?;,])\s+|\n+|\s+(?:and|but|then)\s+/);
  const days = parts.map((part) => (isQuestion(part) ? undefined : dayMeant(part, today)));
  const told = new Map<string, Finding[]>();
  let current = days.find((named) => named !== undefined) ?? day;

  parts.forEach((part, index) => {
    current = days[index] ?? current;
    const findings = isQuestion(part) ? [] : findingsIn(part);
    if (findings.length > 0) told.set(current, [...(told.get(current) ?? []), ...findings]);
  });
  // "my period is late" tells nothing to write down, and asks without a question mark
  return { day: current, told, questions: told.size === 0 ? parts : parts.filter(isQuestion) };
}

const isQuestion = (part: string): boolean => QUESTION.test(part.trim());
