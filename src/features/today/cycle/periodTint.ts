import { blendColors, withOpacity, type ThemeColors } from '@/ui';

/** Marks the cards that ask about her period. */
export const periodTint = ({ period, surfaceElevated }: ThemeColors) => ({
  borderWidth: 1,
  borderColor: withOpacity(period, 0.25),
  backgroundColor: blendColors({ base: surfaceElevated, overlay: period, ratio: 0.06 }),
});
