/*
 * Borrows a phase colour for each trimester, and the primary colour when the trimester is missing
 * or not 1 to 3.
 */
import type { Theme } from '@/ui';

const tokens = { 1: 'follicular', 2: 'ovulation', 3: 'luteal' } as const;

interface TrimesterColor {
  trimester: number | null | undefined;
  theme: Theme;
}

export const getTrimesterColor = ({ trimester, theme }: TrimesterColor): string =>
  theme.colors[tokens[trimester as keyof typeof tokens] ?? 'primary'];
