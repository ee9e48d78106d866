/*
 * Turns a person's standing into one insight or none. Signs that can't wait are looked for first,
 * then comes the silence after a loss, and only then the ordinary rules, which are asked in turn
 * until one answers. The rules share no state and read only the standing, but they depend on its
 * order: the newest log has to come first and the running cycle last.
 */
import type { DailyLog, Insight } from '@ambrel/api-client';
import { addToDay, CyclePhase, daysFrom, PregnancyOutcome, SymptomType, UserGoal } from '@ambrel/domain';

import { adviceFor } from '../assistant/care';
import type { Standing } from '../cycles/standing';
import { counted, listed, plainName, spoken } from '../wording';

// An insight is a fact from her own logs and what it may mean. The first rule that has something to say wins.

const HIGH_STRESS = 4;
const STRESS_RISE = 1.5;
const DAYS_BEFORE_PERIOD = 4;
const DAYS_BEFORE_OVULATION = 3;
const PATTERN_DAYS = 3;
const A_LITTLE_LATE_DAYS = 7;
const DAYS_OF_SILENCE = 14;

/** Nobody needs to look for their cause. */
const PLEASANT: string[] = [SymptomType.SKIN_GLOW, SymptomType.LIBIDO_HIGH];

type Rule = (standing: Standing) => Insight | null;

/**
 * Danger signs are asked about before the silence, so that a fever is answered even in the days
 * after a loss. If she is left in peace and there is no such sign, the null in `danger` is itself
 * the answer.
 */
export function latestInsight(standing: Standing): Insight | null {
  const danger = dangerSign(standing);
  if (danger || isLeftInPeace(standing)) return danger;

  // The order is the priority, since the first answer hides the rest. `morning` has to stay last:
  // one log within the last week is enough for it, and it would keep any rule after it from
  // speaking.
  const rules: Rule[] = [
    periodStart,
    stressSpike,
    approachingPeriod,
    approachingOvulation,
    symptomPattern,
    phaseChange,
    morning,
  ];
  const { pregnancyBefore, logs } = standing;
  // Drops the logs up to and including the day on which the pregnancy ended, so that its nausea
  // doesn't turn up later as a symptom pattern or as something to ask about. `dangerSign` has
  // already seen the full logs by then.
  const since = { ...standing, logs: logs.filter(({ date }) => date > (pregnancyBefore?.endedOn ?? '')) };
  for (const rule of rules) {
    const insight = rule(since);
    if (insight) return insight;
  }
  return null;
}

/** Nothing that anyone could tell her from a diary is of any use in the first weeks after a loss. */
export const isLeftInPeace = ({ pregnancyBefore, today }: Standing): boolean =>
  pregnancyBefore !== undefined &&
  pregnancyBefore.outcome !== PregnancyOutcome.BIRTH &&
  daysFrom(pregnancyBefore.endedOn, today) < DAYS_OF_SILENCE;

/** In pregnancy and in the weeks after it, what she wrote down may have to be seen at once. A night doesn't change that. */
function dangerSign(standing: Standing): Insight | null {
  if (standing.goal !== UserGoal.PREGNANT && !standing.isRecovering) return null;
  const signs = logsSince(standing.logs, addToDay(standing.today, -1)).flatMap(signsIn);
  // The Set names each advice once, though the same sign may stand in the logs of both days or two
  // signs may lead to the same text. A sign without advice drops out.
  const advice = new Set(signs.flatMap((sign) => adviceFor(sign, standing) ?? []));
  return advice.size > 0 ? { content: [...advice].join('\n\n') } : null;
}

/** Each by itself, so that no sign hides another. */
const signsIn = (log: DailyLog): Partial<DailyLog>[] => [
  { fetalMovement: log.fetalMovement },
  { bloodPressureSys: log.bloodPressureSys, bloodPressureDia: log.bloodPressureDia },
  { temperature: log.temperature },
  { bleedingIntensity: log.bleedingIntensity },
];

function periodStart({ prediction, day, history }: Standing): Insight | null {
  // Speaks on days 1 and 2 of the cycle. From day 3 on the rules after it get their turn.
  if (!prediction || !day.dayOfCycle || day.dayOfCycle > 2 || day.phase !== CyclePhase.MENSTRUAL) return null;
  return {
    triggerType: 'PERIOD_START',
    summary: `Day **${day.dayOfCycle}** of your period. Be kind to yourself today.`,
    content:
      `Day **${day.dayOfCycle}** of your period. Yours usually last about **${history.periodLength} days**.\n\n` +
      'Warmth on the belly and gentle movement ease cramps for many women. A pain reliever works best when you take it early. ' +
      'See a doctor if you soak a pad or tampon every hour, or if the pain keeps you from your day.',
  };
}

function stressSpike({ logs, prediction, today }: Standing): Insight | null {
  // Days without a stress level drop out here, so `latest` below is the last day on which she
  // logged one, which need not be the last log.
  const levels = logsSince(logs, addToDay(today, -8)).flatMap(({ date, stressLevel }) =>
    stressLevel ? [{ date, stressLevel }] : [],
  );
  const [latest, ...before] = levels;
  // A high level from before yesterday is no news any more, and fewer than two earlier levels are
  // too few to call anything usual.
  if (!latest || latest.date < addToDay(today, -1) || latest.stressLevel < HIGH_STRESS || before.length < 2)
    return null;

  // The latest level stays out of the average, or it would hide part of its own rise. With 5 after
  // 3, 4 and 3, the usual is 10 / 3 = 3.33 and the rise of 1.67 is enough. A 4 after the same days
  // rises by 0.67 and is passed over.
  const usual = before.reduce((sum, { stressLevel }) => sum + stressLevel, 0) / before.length;
  if (latest.stressLevel - usual < STRESS_RISE) return null;
  return {
    triggerType: 'STRESS_SPIKE',
    summary: `Your stress is at **${latest.stressLevel} of 5**, higher than in the days before.`,
    content:
      `Your stress is at **${latest.stressLevel} of 5**. In the days before it was around ${usual.toFixed(1)}.\n\n` +
      'A short walk, or five slow breaths that are longer out than in, can take the edge off. ' +
      'If it stays like this, talk to someone you trust, or to your doctor.' +
      (prediction?.ovulationDate ? ' Lasting stress can also delay ovulation, and your next period.' : ''),
  };
}

function approachingPeriod(standing: Standing): Insight | null {
  const { logs, history, prediction, today, hasPositiveTest } = standing;
  if (!prediction || hasPositiveTest) return null;
  // Positive while the period is ahead, 0 on the expected day and negative once it is late: two
  // days late gives -2. There is no lower limit below, so a late period goes on being mentioned
  // for someone who ovulates.
  const days = daysFrom(today, prediction.predictedStart);
  if (days > DAYS_BEFORE_PERIOD) return null;
  // Without ovulation, a delay of 7 days still gets the ordinary text, and from the 8th day the
  // other method decides. Its null lets the later rules speak.
  if (!history.ovulates && -days > A_LITTLE_LATE_DAYS) return periodThatStayedAway(standing);

  // Is null once the period is late. That one value then picks the opening, leaves out the trigger
  // type and chooses the closing advice.
  const when = days > 0 ? `in about **${counted(days, 'day')}**` : days === 0 ? 'today' : null;
  const opening = when
    ? `Your period is expected ${when}.`
    : `Your period is **${counted(-days, 'day')}** later than expected.`;
  const usual = symptomsBefore(
    history.cycles.map(({ startDate }) => startDate),
    logs,
  );
  return {
    ...(when && { triggerType: 'APPROACHING_PERIOD' }), // the app calls it PMS, which a late period may not be
    summary: opening,
    content:
      `${opening}\n\n` +
      (usual.length > 0 ? `Before earlier periods you logged **${listed(usual.map(plainName))}**. ` : '') +
      (when
        ? 'Sleep, regular meals and less salt help many women through these days.'
        : whenLate(-days, history.ovulates)),
  };
}

/** Without ovulation the bleeding may stay away for months. That is no news, unless the method may have failed. */
function periodThatStayedAway({ logs, history, methodDoubt }: Standing): Insight | null {
  // The last cycle is the running one. A pill missed before it began doesn't count, because a
  // period has come since.
  const cycleStart = history.cycles.at(-1)!.startDate;
  const hasMissedPill = logsSince(logs, cycleStart).some((log) => log.contraceptionIntake?.taken === false);
  // Becomes the opening of the sentence below, so `methodDoubt` has to be a clause that can stand
  // before ", and your period has not come". It goes before a missed pill if both are there.
  const doubt = methodDoubt ?? (hasMissedPill && 'You have missed a pill');
  return doubt
    ? { content: `${doubt}, and your period has not come. If a pregnancy is possible, take a test.` }
    : null;
}

function whenLate(days: number, ovulates: boolean): string {
  // Reached only with a delay of 1 to 7 days, since `approachingPeriod` sends longer ones without
  // ovulation to `periodThatStayedAway`.
  if (!ovulates) {
    return 'With hormonal contraception a period may be light or stay away. If you have missed a dose, a home test gives you certainty.';
  }
  return days <= A_LITTLE_LATE_DAYS
    ? 'A few days are nothing unusual. If a pregnancy is possible, a home test is reliable from now on.'
    : 'Stress, illness, travel or a change of weight can hold a period back. If a pregnancy is possible, take a test. ' +
        'See a doctor once three months have passed without a period.';
}

/** What she logged in the last days before at least two of her periods. */
function symptomsBefore(starts: string[], logs: DailyLog[]): string[] {
  // One set per period, so a symptom logged on three days before the same period counts once. For
  // a start on the 20th the days 16 to 19 are read; the first day of bleeding itself is left out.
  const perPeriod = starts.map((start) => {
    const days = logs.filter(({ date }) => date < start && date >= addToDay(start, -DAYS_BEFORE_PERIOD));
    return new Set(days.flatMap(({ symptoms }) => symptoms.map(({ type }) => type)));
  });
  const all = [...new Set(perPeriod.flatMap((types) => [...types]))];
  return all.filter((type) => perPeriod.filter((types) => types.has(type)).length >= 2);
}

function approachingOvulation({ prediction, today }: Standing): Insight | null {
  if (!prediction?.ovulationDate) return null;
  const days = daysFrom(today, prediction.ovulationDate);
  // Lets through the day of ovulation and the three days before it. Once the date has passed,
  // `days` is negative and the rule falls silent.
  if (days < 0 || days > DAYS_BEFORE_OVULATION) return null;
  const when = days === 0 ? 'today' : `around **${spoken(prediction.ovulationDate)}**`;
  return {
    triggerType: 'APPROACHING_OVULATION',
    summary: `You are likely to ovulate ${when}.`,
    content:
      `You are likely to ovulate ${when}. These are the most fertile days of your cycle.\n\n` +
      'Clear, stretchy mucus is a good sign that ovulation is near; a slightly higher temperature shows that it has been. ' +
      'This is an estimate from your earlier cycles, so do not rely on it to prevent a pregnancy.',
  };
}

function symptomPattern({ logs, day, today }: Standing): Insight | null {
  // Today and the six days before it, which makes the 7 days that the text names.
  const week = logsSince(logs, addToDay(today, -6));
  const types = [...new Set(week.flatMap(({ symptoms }) => symptoms.map(({ type }) => type)))];
  const daysWith = (type: string) =>
    week.filter(({ symptoms }) => symptoms.some((symptom) => symptom.type === type)).length;
  // Takes the symptom with the most days: of counts 3, 5 and 4 the one with 5. In a tie the sort
  // keeps the order of `types`, so the one met first in the newest logs wins. If none reaches
  // three days, `type` is undefined.
  const [type] = types
    .filter((known) => !PLEASANT.includes(known) && daysWith(known) >= PATTERN_DAYS)
    .sort((a, b) => daysWith(b) - daysWith(a));
  if (!type) return null;
  return {
    triggerType: 'SYMPTOM_PATTERN',
    summary: `You logged **${plainName(type)}** on ${daysWith(type)} of the last 7 days.`,
    content:
      `You logged **${plainName(type)}** on ${daysWith(type)} of the last 7 days.\n\n` +
      (day.pregnancyWeek
        ? 'Tell your midwife about it. A strong headache, trouble seeing or sudden swelling should be looked at the same day.'
        : 'Note what came before it: sleep, food, stress, the day of your cycle. ' +
          'If it is new, gets worse or worries you, show your log to a doctor.'),
  };
}

const PHASES: Record<CyclePhase, string> = {
  [CyclePhase.MENSTRUAL]: 'Your hormones are at their lowest. Rest is as good a plan as any.',
  [CyclePhase.FOLLICULAR]: 'Estrogen is rising, and many women feel their energy come back.',
  [CyclePhase.OVULATION]: 'Your fertile days begin. Many women feel strong and outgoing now.',
  [CyclePhase.LUTEAL]: 'Progesterone leads now. You may feel calmer, hungrier and sleepier than before.',
};

function phaseChange({ prediction, history, day, yesterday }: Standing): Insight | null {
  const { phase, dayOfCycle } = day;
  // Speaks only on the day whose phase differs from yesterday's, and is quiet for the rest of the
  // phase. The first day of a cycle is left out, though the phase may change then too.
  if (
    !prediction ||
    !history.ovulates ||
    !phase ||
    !dayOfCycle ||
    dayOfCycle === 1 ||
    phase === yesterday.phase
  )
    return null;
  return {
    triggerType: 'PHASE_CHANGE',
    summary: `Your **${phase.toLowerCase()} phase** begins.`,
    content: `Your **${phase.toLowerCase()} phase** begins, on day ${dayOfCycle} of your cycle.\n\n${PHASES[phase]}`,
  };
}

function morning(standing: Standing): Insight | null {
  // Takes the newest log of today or the 7 days before. Someone who wrote nothing in that time
  // gets null, and the route can then turn to news of a partner.
  const [latest] = logsSince(standing.logs, addToDay(standing.today, -7));
  if (!latest) return null;
  const where = whereSheIs(standing);
  const felt = latest.symptoms.map(({ type }) => plainName(type));
  return {
    triggerType: 'DAILY_MORNING',
    summary: where,
    content: `${where}\n\n${felt.length > 0 ? `Last time you logged **${listed(felt)}**. How is it today?` : 'How are you today?'}`,
  };
}

function whereSheIs({ day: { pregnancyWeek, dayOfCycle, phase }, history, prediction }: Standing): string {
  if (pregnancyWeek) return `You are in week **${pregnancyWeek}** of your pregnancy.`;
  if (!prediction || !dayOfCycle) return 'A few words a day are enough for a picture of how you are doing.';
  const where = `It is day **${dayOfCycle}** of your cycle.`;
  return phase && history.ovulates ? `${where} ${PHASES[phase]}` : where; // the phases are those of a natural cycle
}

/**
 * Includes `start` itself and keeps the order of the logs, on which the callers that take the
 * first one depend. Dates are compared as text, so they have to be written year first, with
 * leading zeros.
 */
const logsSince = (logs: DailyLog[], start: string): DailyLog[] => logs.filter(({ date }) => date >= start);
