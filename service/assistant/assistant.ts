import type { SmartLogMessageRequest, ToolAction } from '@ambrel/api-client';

import { standingOf } from '../cycles/standing';
import { today as todayOf, type Call } from '../http';
import { listed } from '../wording';
import { answerTo, dayName, nextPeriod } from './answers';
import { adviceFor, DANGER_ANSWER, isInDanger } from './care';
import { saveDay, type SavedDay } from './saveDay';
import { understand } from './understand';

export interface Reply {
  text: string;
  toolActions: ToolAction[];
  suggestions: string[];
  /** The day that the talk is about now. */
  day: string;
}

const HELP =
  "I didn't find anything to write down in that. I understand short English sentences, such as " +
  '"light bleeding and cramps yesterday" or "my temperature is 36.6".';
const NO_EYES = "I can't read pictures here. Tell me what they show, and I'll write it down.";

const BLEEDING_ANSWERS = ['Yes, my period started', "No, it isn't my period"];
const QUESTIONS = ['When is my next period?', 'What did I log today?', 'How am I doing this cycle?'];

/** Writes what she tells into the days that she speaks of, and answers what she asks from her own records. */
export function reply(call: Call, { content, targetDate, imageUrls = [] }: SmartLogMessageRequest): Reply {
  const today = todayOf(call);
  const day = targetDate && targetDate < today ? targetDate : today;
  if (isInDanger(content)) return { text: DANGER_ANSWER, toolActions: [], suggestions: [], day };

  const { told, questions } = understand({ message: content, today, day });
  const saved = [...told].map(([date, findings]) => saveDay(call, date, findings));
  const standing = standingOf(call); // after the save: the next period may have moved
  const doubts = saved.flatMap(({ doubt }) => doubt ?? []);

  const sentences = [
    ...saved.flatMap((savedDay) => reportOf(savedDay, today)),
    ...saved.flatMap(({ log, taken }) => (taken.length > 0 && adviceFor(log, call.var.account.goal)) || []),
    ...(saved.some(isPeriodStart) ? [nextPeriod(standing)] : []),
    ...questions.flatMap((question) => answerTo(question, standing) ?? []),
    ...doubts,
    ...(imageUrls.length > 0 ? [NO_EYES] : []),
  ];
  return {
    text: [...new Set(sentences)].join('\n\n') || HELP,
    toolActions: saved.flatMap(({ actions }) => actions),
    suggestions: doubts.length > 0 ? BLEEDING_ANSWERS : QUESTIONS.filter((question) => question !== content),
    day: saved.at(-1)?.log.date ?? day,
  };
}

const isPeriodStart = ({ log, actions }: SavedDay): boolean =>
  log.isPeriodStart === true && actions.some(({ toolName }) => toolName === 'log_bleeding');

function reportOf({ log, taken, refused }: SavedDay, today: string): string[] {
  return [
    ...(taken.length > 0 ? [`Saved for **${dayName(log.date, today)}**: ${listed(taken)}.`] : []),
    ...(refused.length > 0 ? [`I left out ${listed(refused)}. Is that number right?`] : []),
  ];
}
