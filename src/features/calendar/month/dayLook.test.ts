import type { CalendarDay } from '@ambrel/api-client';
import { CyclePhase } from '@ambrel/domain';

import {
  blendColors,
  contrastRatio,
  getAvailableThemes,
  getThemeDefinition,
  resolveTheme,
  type Theme,
} from '@/ui';
import { dayLook } from './dayLook';

const aDay = (day: Partial<CalendarDay>) => ({ hasLog: false, isFertile: false, ...day }) as CalendarDay;

const THEMES: [string, Theme][] = getAvailableThemes().flatMap((name) =>
  (['light', 'dark'] as const).map((colorScheme): [string, Theme] => [
    `${name}, ${colorScheme}`,
    resolveTheme({ definition: getThemeDefinition(name), colorScheme }),
  ]),
);

const [, pastel] = THEMES[0]!;
const { colors } = pastel;
const fertileLoggedPeriod = aDay({ phase: CyclePhase.MENSTRUAL, hasLog: true, isFertile: true });

test.each([
  ['selected', { isSelected: true, isToday: true }, fertileLoggedPeriod, colors.text, undefined],
  ['today', { isToday: true }, fertileLoggedPeriod, `${colors.text}15`, colors.text],
  ['marked today', { isToday: true, isMarked: true }, fertileLoggedPeriod, `${colors.period}FF`, colors.text],
  ['pregnant', {}, aDay({ ...fertileLoggedPeriod, trimester: 2 }), `${colors.ovulation}15`, undefined],
  ['logged', {}, fertileLoggedPeriod, `${colors.period}FF`, colors.fertile],
  ['expected', {}, aDay({ phase: CyclePhase.MENSTRUAL }), `${colors.period}40`, `${colors.period}80`],
  ['unknown', {}, aDay({ hasLog: true }), colors.surface, undefined],
])('a day that is also %s looks like that', (_state, state, calendarDay, fill, ring) => {
  const look = dayLook({ isSelected: false, isToday: false, ...state, calendarDay }, pastel);
  expect(look).toMatchObject({ fill, ...(ring && { ring }) });
  expect(look.ring).toBe(ring);
});

test.each(THEMES)('every number of the month can be read in %s', (_name, theme) => {
  const days = Object.values(CyclePhase).flatMap((phase) =>
    [true, false].map((hasLog) => ({ phase, hasLog, isFertile: true })),
  );
  const unreadable = days.filter((day) => {
    const { fill, text } = dayLook({ isSelected: false, isToday: false, calendarDay: aDay(day) }, theme);
    const ratio = parseInt(fill.slice(7) || 'FF', 16) / 255;
    const ground = blendColors({ base: theme.colors.background, overlay: fill.slice(0, 7), ratio });
    return contrastRatio(text, ground) < 4.5;
  });
  expect(unreadable).toEqual([]);
});
