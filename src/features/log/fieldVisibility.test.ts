/*
 * Checks which fields the launcher offers for a given person, day and set of switches, and in what
 * order. The helper offered() takes a sparse case, fills in defaults and runs it through the same
 * steps in sequence: fields with data, visible fields, launcher fields. The table tests
 * membership, and the last test looks at the order.
 */
import type { CalendarDay, LogFieldConfig } from '@ambrel/api-client';
import { CyclePhase, LogFieldName, UserGoal } from '@ambrel/domain';

import { computeFieldsWithData, computeLauncherFields, computeVisibleFields } from './fieldVisibility';
import { EMPTY_LOG_FORM, type LogFormValue } from './form/logFormValue';

const { TRACKING, PREGNANCY, PREGNANT, POSTPARTUM } = UserGoal;

interface Case {
  goal?: UserGoal;
  isMale?: boolean;
  /**
   * Left out, it is a known day without a phase; null means that there is no calendar day at all.
   */
  day?: Partial<CalendarDay> | null;
  date?: string;
  /** Switched off in her settings. */
  off?: LogFieldName[];
  /**
   * Overrides the switches and the fit to the day, but not the role.
   */
  showAllFields?: boolean;
  form?: Partial<LogFormValue>;
  hasDailyContraception?: boolean;
}

/** What the launcher offers to someone whose settings list every field. */
function offered(of: Case): LogFieldName[] {
  // Defaults replace undefined and not null, so a null day stays null. The default date lies
  // before the fertile window set below.
  const { goal = TRACKING, isMale = false, day = {}, date = '2026-03-03', off = [], form } = of;
  // Lists the fields in the order of the enum, so sortOrder runs from 0 without gaps.
  const fieldConfigs: LogFieldConfig[] = Object.values(LogFieldName).map((field, sortOrder) => ({
    field,
    visible: !off.includes(field),
    sortOrder,
  }));
  const { phase = null, isFertile = false, isOvulation = false } = day ?? {};
  // The real functions are chained here, so a case fails whether the visible fields or the
  // launcher's own filter goes wrong.
  const visibleFields = computeVisibleFields({
    fieldConfigs,
    showAllFields: of.showAllFields ?? false,
    calendarDay: day ? ({ ...day, phase } as CalendarDay) : undefined,
    role: { isMale, goal },
    activeDate: date,
    prediction: { fertileStart: '2026-03-10', fertileEnd: '2026-03-15' } as never,
    fieldsWithData: computeFieldsWithData({ ...EMPTY_LOG_FORM, ...form }),
  });
  const hasDailyContraception = of.hasDailyContraception ?? false;
  // These reach the launcher step, where they set the order; hasDailyContraception also decides
  // whether the pill field is offered.
  const priorities = { phase, isFertile, isOvulation, isPredictedPeriod: false, hasDailyContraception };
  return computeLauncherFields({ visibleFields, consumedFields: [], ...priorities });
}

const luteal = { phase: CyclePhase.LUTEAL };
const signs = ['TEMPERATURE', 'CERVICAL_MUCUS', 'CERVIX'];
const pregnancy = ['SWELLING', 'NAUSEA', 'FETAL_MOVEMENT'];
const forWomen = ['BLEEDING', ...signs, 'TEST_PHOTO', 'CONTRACEPTION_INTAKE', 'EMERGENCY_CONTRACEPTION'];

// The window runs from 10 to 15 March. The four dated rows pin both edges for TEST_PHOTO: 7 March
// is too early, 8 March is in, 15 March is still in and 16 March is out. The nausea row keeps a
// field whose goal has passed because it holds data. BREASTFEEDING is missing even after a birth,
// since the launcher leaves it out for everyone.
it.each<[string, Case, { has?: string[]; lacks?: string[] }]>([
  [
    'after ovulation, when her signs say nothing',
    { day: luteal },
    { has: ['BLEEDING', 'MOODS'], lacks: signs },
  ],
  ['after ovulation while she hopes for a pregnancy', { day: luteal, goal: PREGNANCY }, { has: signs }],
  ['before ovulation', { day: { phase: CyclePhase.FOLLICULAR } }, { has: signs }],
  ['on a day whose phase is unknown', { day: null }, { has: [...signs, 'TEST_PHOTO'] }],
  ['three days before the fertile window', { date: '2026-03-07' }, { lacks: ['TEST_PHOTO'] }],
  ['two days before the fertile window', { date: '2026-03-08' }, { has: ['TEST_PHOTO'] }],
  ['on the last day of the fertile window', { date: '2026-03-15' }, { has: ['TEST_PHOTO'] }],
  ['on the day after the fertile window', { date: '2026-03-16' }, { lacks: ['TEST_PHOTO'] }],
  ['with notes switched off', { off: [LogFieldName.NOTES] }, { lacks: ['NOTES'] }],
  [
    'with notes switched off on a day that has one',
    { off: [LogFieldName.NOTES], form: { notes: 'x' } },
    { has: ['NOTES'] },
  ],
  [
    'with notes switched off when she shows all fields',
    { off: [LogFieldName.NOTES], showAllFields: true },
    { has: ['NOTES'] },
  ],
  ['in a pregnancy', { goal: PREGNANT }, { has: pregnancy, lacks: ['BREASTFEEDING'] }],
  ['without a pregnancy', { showAllFields: true }, { lacks: pregnancy }],
  [
    'on a day with nausea from a pregnancy that ended',
    { form: { nausea: 'MORNING' as never } },
    { has: ['NAUSEA'] },
  ],
  ['after a birth', { goal: POSTPARTUM }, { lacks: ['BREASTFEEDING'] }],
  ['without a daily pill', { showAllFields: true }, { lacks: ['CONTRACEPTION_INTAKE'] }],
  ['with a daily pill', { hasDailyContraception: true }, { has: ['CONTRACEPTION_INTAKE'] }],
  [
    'for a man who shows all fields',
    { isMale: true, goal: PREGNANT, showAllFields: true, hasDailyContraception: true },
    { has: ['SEXUAL_ACTIVITY', 'NOTES'], lacks: [...forWomen, ...pregnancy] },
  ],
])('offers the right fields %s', (_when, day, { has = [], lacks = [] }) => {
  const fields: string[] = offered(day);
  // Ignores the order and further fields, so a row names just what it is about.
  expect(fields).toEqual(expect.arrayContaining(has));
  // Comparing the unwanted fields with an empty list makes a failure name them.
  expect(fields.filter((field) => lacks.includes(field))).toEqual([]);
});

it('begins with the fields that matter on the day', () => {
  expect(offered({ day: { phase: CyclePhase.MENSTRUAL } })[0]).toBe('BLEEDING');
  const ovulationDay = { phase: CyclePhase.OVULATION, isOvulation: true };
  // 14 March lies inside the fertile window, so TEST_PHOTO is offered and can take its place among
  // the first four.
  const first = offered({ day: ovulationDay, date: '2026-03-14' }).slice(0, 4);
  expect(first).toEqual(['CERVICAL_MUCUS', 'TEST_PHOTO', 'TEMPERATURE', 'CERVIX']);
});
