/*
 * Turns where she stands in her cycles into the finished texts and numbers of a report page.
 * Labels and dates go through two helpers bound to the reader's locale, which are also handed to
 * the function that gathers the facts, so all of them follow one language. Nothing is kept between
 * calls, and days are counted against the today of the standing, not the clock.
 */
import type { Cycle, DailyLog } from '@ambrel/api-client';
import {
  addToDay,
  CycleStatus,
  daysFrom,
  formatDisplayDate,
  getDictionary,
  t,
  type Locale,
  type TextKey,
  type TextParams,
} from '@ambrel/domain';

import type { Standing } from '../cycles/standing';
import { plainName } from '../wording';

const CYCLES_SHOWN = 12;
const SYMPTOMS_SHOWN = 6;

export interface Reader {
  name: string | null;
  locale: Locale;
  /** Those that she added herself have no label in the catalogs. */
  symptomNames: ReadonlyMap<string, string>;
}

/** What stands on the page that she can hand to her doctor, in her language. */
export type CycleReport = ReturnType<typeof cycleReport>;

export function cycleReport(standing: Standing, { name, locale, symptomNames }: Reader) {
  const { history, logs, today, prediction } = standing;
  const say = (key: TextKey, params?: TextParams) => t(locale, key, params);
  const dated = (day: string) => formatDisplayDate({ dateStr: day, locale });

  // Cut from the end before it is turned round, so the last twelve stay and the last of them comes
  // first.
  const cycles = history.cycles.slice(-CYCLES_SHOWN).reverse();
  // The catalog's label wins, then the name she gave it, then plainName. The counts cover all logs
  // of the standing, not just those of the cycles shown.
  const symptoms = mostLogged(logs).map(([type, count]) => ({
    name: getDictionary(locale)[`enum.symptom.${type}`] ?? symptomNames.get(type) ?? plainName(type),
    count: String(count),
  }));
  // A null or empty name is filtered out of the subtitle, which is then the date alone, without a
  // separator.
  return {
    locale,
    title: say('notification.cycleSummary.title'),
    subtitle: [name, dated(today)].filter(Boolean).join(' · '),
    facts: factsOf(standing, say, dated),
    cyclesTitle: say('today.cycleHistory'),
    periodLabel: say('calendar.period'),
    noCycles: say('trends.cycle.empty'),
    cycles: cycles.map((cycle) => {
      const start = dated(cycle.startDate);
      // A cycle without a length is still open. If there is no prediction either, it gets the
      // pregnancy label, as a paused one does.
      const isInterrupted = cycle.length === null ? !prediction : cycle.status === CycleStatus.PAUSED;
      if (isInterrupted)
        return { start, days: 0, bleedingDays: [], label: say('partnerSharing.category.pregnancy') };

      // An open cycle counts today in: begun on 1 March, it has 11 + 1 = 12 days on 12 March.
      const days = cycle.length ?? daysFrom(cycle.startDate, today) + 1;
      const label = cycle.length ? String(days) : say('today.partnerDay', { day: days });
      return { start, days, bleedingDays: bleedingDays(cycle, days, logs), label };
    }),
    symptomsTitle: say('trends.symptoms.title'),
    symptomsCaption: say('trends.symptoms.caption'),
    symptoms,
    disclaimer: say('disclaimer.medical'),
  };
}

type Say = (key: TextKey, params?: TextParams) => string;

function factsOf({ history, prediction }: Standing, say: Say, dated: (day: string) => string) {
  const lengths = history.cycles
    .filter(({ status }) => status === CycleStatus.COMPLETED)
    .flatMap(({ length }) => length ?? []);
  // Without lengths this would read Infinity, so the fact that shows it stands behind the length
  // check.
  const range = `${Math.min(...lengths)}–${Math.max(...lengths)}`;
  return [
    lengths.length > 0 && {
      label: say('today.cycleLength'),
      value: `${say('today.days', { n: history.cycleLength })} (${range})`,
    },
    lengths.length > 0 && {
      label: say('onboarding.periodLengthForCycle'),
      value: String(history.periodLength),
    },
    prediction && { label: say('calendar.periodExpected'), value: dated(prediction.predictedStart) },
  ].filter((fact) => fact !== false && fact !== null);
}

/** Counted from 0, each where it was: what comes in the middle of a cycle is no period. */
function bleedingDays({ startDate }: Cycle, days: number, logs: DailyLog[]): number[] {
  // The first day after the cycle, itself left out: 28 days give the positions 0 to 27.
  const end = addToDay(startDate, days);
  return logs
    .filter((log) => log.bleedingIntensity && log.date >= startDate && log.date < end)
    .map(({ date }) => daysFrom(startDate, date));
}

function mostLogged(logs: DailyLog[]): [type: string, days: number][] {
  const counts = new Map<string, number>();
  for (const { type } of logs.flatMap(({ symptoms }) => symptoms))
    counts.set(type, (counts.get(type) ?? 0) + 1);
  // The sort is stable, so symptoms with equal counts stay in the order in which they first
  // appeared.
  return [...counts].sort((a, b) => b[1] - a[1]).slice(0, SYMPTOMS_SHOWN);
}
