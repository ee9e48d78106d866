import { asCalendarDay, asCycle, asPrediction } from './hooks/cycles';
import { asDay } from './hooks/dailyLogs';
import { asKickSession } from './hooks/labour';
import { asIntake, asMedication } from './hooks/medications';
import { asPreferences } from './hooks/preferences';
import { asPartnership } from './hooks/partners';
import { list, type Reader } from './records';

const day = { date: '2026-03-01', phase: 'LUTEAL', pregnancyRisk: 'LOW', log: { temperature: 36.6 } };
const cycle = { id: 'a', startDate: '2026-03-01', length: 28, status: 'COMPLETED' };
const pill = { id: 'a', name: 'Mini', category: 'CONTRACEPTION', subcategory: 'POP', isActive: true };

// What a service that has moved on sends, or one that leaves out what is empty.
test.each<[string, Reader<unknown>, unknown, unknown]>([
  [
    'an unknown risk is none',
    asCalendarDay,
    { ...day, pregnancyRisk: 'EXTREME' },
    { phase: 'LUTEAL', pregnancyRisk: null },
  ],
  [
    'an unknown phase is none',
    asCalendarDay,
    { ...day, phase: 'PAUSE' },
    { phase: null, pregnancyRisk: 'LOW' },
  ],
  [
    'what is absent is null',
    asCalendarDay,
    { ...day, log: { hasMoods: true } },
    { dayOfCycle: null, isFertile: false, log: { temperature: null, hasMoods: true } },
  ],
  [
    'an instant names its day',
    asIntake,
    { id: 'a', date: '2026-03-01T00:00:00.000Z', status: 'TAKEN' },
    { date: '2026-03-01' },
  ],
  [
    'lists that are missing are empty',
    asDay,
    { date: '2026-03-01', symptoms: null },
    { symptoms: [], moods: [], stressTags: [] },
  ],
  [
    'what she wrote down stays',
    asDay,
    { date: '2026-03-01', bleedingIntensity: 'FLOODING', moods: [{ type: 'PROUD' }] },
    { bleedingIntensity: 'FLOODING', moods: [{ type: 'PROUD', intensity: 5 }] },
  ],
  [
    'a schedule without its parts',
    asMedication,
    { ...pill, schedule: { type: 'weekdays' } },
    { schedule: { type: 'weekdays', days: [] } },
  ],
  [
    'a schedule of another kind',
    asMedication,
    { ...pill, schedule: { type: 'lunar', moon: 3 } },
    { schedule: { type: 'lunar', moon: 3 } },
  ],
  [
    'a list that is saved whole keeps all',
    asPreferences,
    { mutedTypes: ['NEWS'], locale: 'xx' },
    { mutedTypes: ['NEWS'], disabledFeatures: [], locale: null },
  ],
  [
    'a flag that is missing shares nothing',
    asPartnership,
    { id: 'a', status: 'ACTIVE', sharingScope: { cycle: true, weight: true } },
    { sharingScope: { cycle: true, moods: false, weight: true } },
  ],
  [
    'a goal that is missing is the usual one',
    asKickSession,
    { id: 'a', startedAt: '2026-03-01T10:00:00Z' },
    { kickCount: 0, targetCount: 10, endedAt: null },
  ],
])('%s', (_name, as, sent, record) => {
  expect(as(sent)).toMatchObject(record as object);
});

test("one record that can't be read hides no other", () => {
  expect(list(asCycle)([{ ...cycle, startDate: null }, 'BRAND_NEW', cycle])).toEqual([cycle]);
  expect(asPrediction({})).toBeNull();
});
