import type { SmartLogMessageRequest, ToolAction } from '@ambrel/api-client';
import { detectLocale } from '@ambrel/domain';

import { standingOf } from '../cycles/standing';
import { today as todayOf, type Call } from '../http';
import { partnerInsight } from '../insights/partnerInsight';
import { listed } from '../wording';
import { answerTo, dayName, nextPeriod } from './answers';
import { adviceFor, saysFever } from './care';
import { helpInCase, helpNow, isInDanger } from './danger';
import { saveDay, type SavedDay } from './saveDay';
import { understand } from './understand';

export interface Reply {
  text: string;
  toolActions: ToolAction[];
  suggestions: string[];
  /** The day that the talk is about now. */
  day: string;
  /** The day about whose bleeding she was asked. */
  dayInDoubt?: string;
}

const HELP =
  "Thank you for telling me. I didn't find anything to write down in that: I understand short English sentences, such as " +
  '"light bleeding and cramps yesterday" or "my temperature is 36.6".';
const NO_EYES = "I can't read pictures here. Tell me what they show, and I'll write it down.";

const BLEEDING_ANSWERS = ['Yes, my period started', "No, it isn't my period"];
const BACK = 'Back to today';
const SMALL_TALK =
  /^(hi|hey|hello|ok(ay)?|thanks|thank you|yesterday|back to today)( there| a lot| (so|very) much)?\P{L}*$/iu;
const QUESTIONS = ['When is my next period?', 'What did I log today?', 'How am I doing this cycle?'];

/** Writes what she tells into the days that she speaks of, and answers what she asks from her own records. */
export function reply(call: Call, { content, targetDate, imageUrls = [] }: SmartLogMessageRequest): Reply {
  const today = todayOf(call);
  const day = targetDate && targetDate < today ? targetDate : today;
  const locale = detectLocale(call.req.header('Accept-Language'));
  const danger = isInDanger(content);

  const understood = understand({ message: content, today, day });
  const saved = [...understood.told].map(([date, findings]) => saveDay(call, date, findings));
  const standing = standingOf(call); // after the save: the next period may have moved
  const inDoubt = saved.find(({ doubt }) => doubt);
  const changes = saved.map(({ changed }) => changed);
  if (saysFever(content)) changes.push({ temperature: 38 });
  const questions = understood.questions.filter((question) => !danger || question.includes('?')); // a cry for help is none

  const sentences = [
    ...(danger ? [helpNow(locale)] : []),
    ...saved.flatMap((savedDay) => reportOf(savedDay, today)),
    ...changes.flatMap((changed) => adviceFor(changed, standing) ?? []),
    ...(saved.some(({ changed }) => changed.isPeriodStart) ? [nextPeriod(standing)] : []),
    ...questions.flatMap((question) =>
      /\bpartner\b/.test(question) ? newsOfPartner(call) : (answerTo(question, standing) ?? []),
    ),
    ...(inDoubt?.doubt ? [inDoubt.doubt] : []),
    ...(imageUrls.length > 0 ? [NO_EYES] : []),
  ];
  if (sentences.length === 0) {
    sentences.push(
      understood.day === day ? HELP : `All right, now about **${dayName(understood.day, today)}**.`,
      ...(SMALL_TALK.test(content) ? [] : helpInCase(locale, standing.goal)),
    );
  }

  const dayInDoubt = inDoubt?.date;
  const nextDay = dayInDoubt ?? understood.day;
  return {
    text: [...new Set(sentences)].join('\n\n'),
    toolActions: saved.flatMap(({ actions }) => actions),
    suggestions: inDoubt
      ? BLEEDING_ANSWERS
      : danger
        ? []
        : [...(nextDay === today ? [] : [BACK]), ...QUESTIONS.filter((question) => question !== content)],
    day: nextDay,
    dayInDoubt,
  };
}

const newsOfPartner = (call: Call): string =>
  partnerInsight(call)?.content ?? 'No partner shares her cycle with you yet.';

function reportOf({ date, taken, refused }: SavedDay, today: string): string[] {
  return [
    ...(taken.length > 0 ? [`Saved for **${dayName(date, today)}**: ${listed(taken)}.`] : []),
    ...(refused.length > 0 ? [`I left out ${listed(refused)}. Is that number right?`] : []),
  ];
}
