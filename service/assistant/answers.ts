import type { DailyLog } from '@ambrel/api-client';
import { addToDay, daysFrom, UserGoal } from '@ambrel/domain';

import type { Standing } from '../cycles/standing';
import { latestInsight } from '../insights/insightRules';
import { bleedingName, counted, listed, plainName, spoken } from '../wording';
import { dayMeant } from './dayMeant';

type Topic = [words: RegExp, answer: (standing: Standing, question: string) => string];

const TOPICS: Topic[] = [
  [/\b(log(ged)?|wrote|written|told)\b/, whatWasLogged],
  [/\b(fertile|ovulat\w*|pregnant)\b/, fertileDays],
  [/\b(period|late|due|expect\w*)\b/, nextPeriod],
  [/\b(cycle|doing|phase|insights?|watch|day am i)\b/, howSheIsDoing],
];

/** What her own records say to a question. Nothing when it is about something else. */
export function answerTo(question: string, standing: Standing): string | undefined {
  return TOPICS.find(([topic]) => topic.test(question))?.[1](standing, question);
}

function whyUnknown({ day, history, goal }: Standing): string {
  if (day.pregnancyWeek)
    return `You are in week **${day.pregnancyWeek}** of your pregnancy, so your cycle rests.`;
  if (history.cycles.length > 0 || goal === UserGoal.POSTPARTUM) {
    return (
      'Your cycle has not come back yet. I can count again from your next period. ' +
      'You can get pregnant before that, after a birth from three weeks on.'
    );
  }
  return "I don't know your cycle yet. Tell me when your last period started, and I can count from there.";
}

export function nextPeriod(standing: Standing): string {
  const { prediction, today } = standing;
  if (!prediction) return whyUnknown(standing);
  const days = daysFrom(today, prediction.predictedStart);
  const date = spoken(prediction.predictedStart);
  if (days < 0) return `Your period was expected on **${date}**, ${counted(-days, 'day')} ago.`;
  return `Your next period is expected around **${date}**${days === 0 ? ', today' : `, in ${counted(days, 'day')}`}.`;
}

function fertileDays(standing: Standing): string {
  const { prediction, methodDoubt, hasPositiveTest, history } = standing;
  if (!prediction) return whyUnknown(standing);
  if (hasPositiveTest) {
    return 'Your pregnancy test was positive, so there are no fertile days to foretell. Please let your doctor or midwife confirm it.';
  }
  if (methodDoubt) {
    return (
      `${methodDoubt}, so neither your protection nor your fertile days can be foretold. Use a condom, and ask your doctor or ` +
      'pharmacist how to go on. If you had sex in the last five days, ask them about emergency contraception today.'
    );
  }
  if (history.ovulates && history.isLate) {
    return 'I can only tell your fertile days once your next period has begun. If it is late and a pregnancy is possible, take a test.';
  }
  if (!prediction.fertileStart || !prediction.fertileEnd || !prediction.ovulationDate) {
    return 'With your method of contraception there are no fertile days to foretell.';
  }
  return (
    `In this cycle your fertile days are about **${spoken(prediction.fertileStart)} to ${spoken(prediction.fertileEnd)}**, ` +
    `with ovulation around ${spoken(prediction.ovulationDate)}. It is an estimate, not a protection.`
  );
}

function howSheIsDoing(standing: Standing): string {
  return latestInsight(standing)?.content ?? whyUnknown(standing);
}

function whatWasLogged({ logs, today }: Standing, question: string): string {
  const day = dayMeant(question, today) ?? today;
  const log = logs.find(({ date }) => date === day);
  const entries = log ? entriesOf(log) : [];
  const when = dayName(day, today);
  return entries.length > 0
    ? `For ${when} you have **${listed(entries)}**.`
    : `Nothing is logged for ${when} yet.`;
}

/** "today", "yesterday" or "December 20". */
export function dayName(day: string, today: string): string {
  if (day === today) return 'today';
  return day === addToDay(today, -1) ? 'yesterday' : spoken(day);
}

function entriesOf(log: DailyLog): string[] {
  return [
    log.bleedingIntensity && bleedingName(log.bleedingIntensity),
    ...log.symptoms.map(({ type }) => plainName(type)),
    ...log.moods.map(({ type }) => `a ${plainName(type)} mood`),
    log.stressLevel && `stress ${log.stressLevel} of 5`,
    log.temperature && `${log.temperature} °C`,
    log.weightKg && `${log.weightKg} kg`,
    log.notes && `the note "${log.notes}"`,
  ].filter((entry) => typeof entry === 'string');
}
