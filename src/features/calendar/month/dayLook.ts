/*
 * Turns what is known of one calendar day into the colours, ring and weight that its cell is drawn
 * with. A fixed chain of early returns in dayLook picks the look, and a phase then takes its
 * strength from one of two tables, for logged or for predicted days. outsideLook works on a
 * finished look and pales it, so it has to come second. Strengths are written as hex bytes, which
 * tint turns into the ratio that withOpacity takes.
 */
import type { CalendarDay } from '@ambrel/api-client';
import { CyclePhase } from '@ambrel/domain';

import { blendColors, getPhaseColor, legibleColor, readableOn, withOpacity, type Theme } from '@/ui';
import { getTrimesterColor } from './trimesterColor';

export interface DayLook {
  fill: string;
  ring?: string;
  isDashed?: boolean;
  text: string;
  isBold?: boolean;
}

export interface DayOfGrid {
  calendarDay: CalendarDay | undefined;
  isToday: boolean;
  isSelected: boolean;
  /** She has just marked it: its colour shows today too, inside the ring. */
  isMarked?: boolean;
}

/** Selected comes before today, today before a pregnancy, that before a logged phase and that before a predicted one. */
export function dayLook({ calendarDay, isToday, isSelected, isMarked }: DayOfGrid, theme: Theme): DayLook {
  const { colors } = theme;
  const quiet = legibleColor(colors.textSecondary, colors);
  if (isSelected) return { fill: colors.text, text: colors.background, isBold: true };
  if (isToday && !isMarked)
    return { fill: tint(colors.text, 0x15), ring: colors.text, text: colors.text, isBold: true };

  const { phase, trimester, hasLog = false } = calendarDay ?? {};
  if (trimester) {
    const color = getTrimesterColor({ trimester, theme });
    return hasLog ? { fill: tint(color, 0x15), text: colors.text } : { fill: tint(color, 0x10), text: quiet };
  }
  if (!phase) return { fill: colors.surface, text: colors.text };

  // Without a log the same phase is drawn from the weaker table: a luteal day has 0x15, and 0x25
  // once it is logged. Both tables are Records over CyclePhase, so a new phase has to be added to
  // both before this compiles.
  const { alpha, isDashed, isBold } = (hasLog ? loggedPhases : predictedPhases)[phase];
  const color = getPhaseColor({ phase, theme });
  const ring = isDashed ? tint(color, 0x80) : undefined;
  // One ring has to serve several meanings: today wins over ovulation and the fertile window, and
  // those win over the dashed ring of a predicted period.
  const isFertile = calendarDay?.isFertile || calendarDay?.isOvulation;
  // The number is judged against the fill as blended with the background. At alpha 0x15 the ground
  // is mostly background, so the pure phase colour would be the wrong thing to measure against.
  return {
    fill: tint(color, alpha),
    ring: isToday ? colors.text : isFertile ? colors.fertile : ring,
    isDashed,
    text: readableOn(groundOf(color, alpha, theme), hasLog ? colors.text : quiet),
    isBold,
  };
}

interface PhaseLook {
  alpha: number;
  isDashed?: boolean;
  isBold?: boolean;
}

const loggedPhases: Record<CyclePhase, PhaseLook> = {
  [CyclePhase.MENSTRUAL]: { alpha: 0xff },
  [CyclePhase.FOLLICULAR]: { alpha: 0x30 },
  [CyclePhase.OVULATION]: { alpha: 0xff, isBold: true },
  [CyclePhase.LUTEAL]: { alpha: 0x25 },
};

const predictedPhases: Record<CyclePhase, PhaseLook> = {
  [CyclePhase.MENSTRUAL]: { alpha: 0x40, isDashed: true },
  [CyclePhase.FOLLICULAR]: { alpha: 0x15 },
  [CyclePhase.OVULATION]: { alpha: 0x50 },
  [CyclePhase.LUTEAL]: { alpha: 0x15 },
};

export const OUTSIDE_OPACITY = 0.4;

/** A day of another month is far paler, but for its number: it leads there. */
export function outsideLook({ fill, ring, isDashed }: DayLook, theme: Theme): DayLook {
  const { colors } = theme;
  const [color, alpha] = faded(fill);
  return {
    fill: tint(color, alpha),
    ring: ring && tint(...faded(ring)),
    isDashed,
    text: readableOn(groundOf(color, alpha, theme), legibleColor(colors.textSecondary, colors)),
  };
}

/**
 * Splits a hex colour into '#rrggbb' and its alpha byte, cut to 40 percent. A colour without alpha
 * counts as opaque: FF is 255 and becomes 102. The cut at seven characters expects fills and rings
 * in the long hex form.
 */
const faded = (color: string): [color: string, alpha: number] => [
  color.slice(0, 7),
  parseInt(color.slice(7) || 'FF', 16) * OUTSIDE_OPACITY,
];

const tint = (color: string, alpha: number) => withOpacity(color, alpha / 0xff);

/** What a number stands on: a fill lets the screen shine through. */
const groundOf = (fill: string, alpha: number, { colors }: Theme) =>
  blendColors({ base: colors.background, overlay: fill, ratio: alpha / 0xff });
