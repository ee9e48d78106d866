/*
 * Checks who may log by a long press and on which day: nobody ahead of today, she in her own
 * calendar, he on a partner's day too.
 */
import { canQuickLogDay } from './canQuickLogDay';

/**
 * Fixed, so the cases do not depend on the clock. Days compare as strings: '2026-03-10' sorts
 * after this one.
 */
const TODAY = '2026-03-09';
test.each([
  ['she, her own today', { isMale: false, isVirtual: false, dateStr: TODAY }, true],
  ['she, tomorrow', { isMale: false, isVirtual: false, dateStr: '2026-03-10' }, false],
  ["she, a partner's day", { isMale: false, isVirtual: false, partnerId: 'p', dateStr: TODAY }, false],
  ["he, a partner's day", { isMale: true, isVirtual: false, partnerId: 'p', dateStr: TODAY }, true],
  ['he, tomorrow', { isMale: true, isVirtual: false, dateStr: '2026-03-10' }, false],
])('a long press: %s', (_who, day, isAllowed) => {
  expect(canQuickLogDay({ ...day, todayStr: TODAY })).toBe(isAllowed);
});
