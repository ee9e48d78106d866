import { contrastRatio } from '@/ui/theme/colors';

/** How a colour is used: as text, as a shape, or with text on it. */
export type ColorRole = 'text' | 'fill' | 'surface';
export type Verdict = 'pass' | 'large' | 'fail';

interface Usage {
  role: ColorRole;
  color: string;
  /** The card that it lies on. */
  ground: string;
  /** The text that lies on it, if it is a surface. */
  text: string;
}

/** Grades a colour by the contrast rules for the web, from the exact ratio. */
export function evaluate({ role, color, ground, text }: Usage): {
  ratio: number;
  label: string;
  verdict: Verdict;
} {
  const ratio = contrastRatio(color, role === 'surface' ? text : ground);
  const isVisible = ratio >= 3;
  const isReadable = ratio >= 4.5;
  const verdict = isReadable ? 'pass' : isVisible ? 'large' : 'fail';

  switch (role) {
    case 'fill':
      return {
        ratio,
        label: isVisible ? 'fill · UI ok' : 'fill · low',
        verdict: isVisible ? 'pass' : 'fail',
      };
    case 'surface':
      return { ratio, label: `text on · ${isReadable ? 'AA' : isVisible ? 'AA-lg' : 'low'}`, verdict };
    case 'text':
      return {
        ratio,
        label: `text · ${ratio >= 7 ? 'AAA' : isReadable ? 'AA' : isVisible ? 'AA-lg' : 'Fail'}`,
        verdict,
      };
  }
}
