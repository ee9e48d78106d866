/*
 * Holds the emblems as shapes without a colour, which sticker shrinks to a fifth and paints on its
 * badge. The table is filled while the module loads and already calls sun and gear, which stand
 * further down. That works because function declarations are hoisted; as constants they would not
 * be set yet.
 */
import { ellipse, path, stroke, type Shape } from '../../drawing/shapes';

/** What stands for each personality type, in one colour on a sheet of 100 by 100. */
export const EMBLEMS: Record<string, Shape> = {
  INTJ: [
    ...path('M30 90 L34 38 L66 38 L70 90 Z'),
    ...path('M26 38 L26 16 L38 16 L38 26 L44 26 L44 16 L56 16 L56 26 L62 26 L62 16 L74 16 L74 38 Z'),
  ],
  INTP: [...ellipse(50, 40, 27), ...path('M38 62 L62 62 L60 78 L40 78 Z'), ...stroke('M43 87 L57 87', 7)],
  ENTJ: [...stroke('M28 12 L28 92', 7), ...path('M32 16 C48 6 60 28 84 16 L84 54 C62 66 50 44 32 54 Z')],
  ENTP: [
    ...path('M12 18 L66 18 L66 54 L38 54 L26 68 L26 54 L12 54 Z'),
    ...path('M72 36 L90 36 L90 72 L78 72 L78 86 L64 72 L44 72 L44 60 L72 60 Z'),
  ],
  INFJ: [...path('M36 46 L64 46 L64 92 L36 92 Z'), ...path('M50 6 C66 22 62 38 50 38 C38 38 34 22 50 6')],
  INFP: [...path('M50 92 C8 70 14 24 50 8 C86 24 92 70 50 92')],
  ENFJ: sun(),
  ENFP: [
    ...ellipse(50, 36, 26, 29),
    ...path('M44 64 L56 64 L60 72 L40 72 Z'),
    ...stroke('M50 72 Q40 82 52 94', 4),
  ],
  ISTJ: [
    ...stroke('M20 24 L28 32 L40 16', 7),
    ...stroke('M52 24 L84 24', 8),
    ...stroke('M20 52 L28 60 L40 44', 7),
    ...stroke('M52 52 L84 52', 8),
    ...stroke('M20 80 L28 88 L40 72', 7),
    ...stroke('M52 80 L84 80', 8),
  ],
  ISFJ: [...path('M50 6 L84 20 C86 56 74 80 50 94 C26 80 14 56 16 20 Z')],
  ESTJ: [...path('M10 34 L90 34 L90 84 L10 84 Z'), ...stroke('M36 32 L36 18 L64 18 L64 32', 7)],
  ESFJ: [
    ...path('M16 36 L70 36 C70 66 62 82 43 82 C24 82 16 66 16 36'),
    ...stroke('M72 44 Q92 44 86 58 Q82 66 68 64', 6),
    ...stroke('M34 26 Q28 18 36 10', 5),
    ...stroke('M52 26 Q46 18 54 10', 5),
  ],
  ISTP: gear(),
  ISFP: [...path('M4 86 L36 26 L54 58 L66 40 L96 86 Z'), ...ellipse(76, 20, 10)],
  ESTP: [...path('M58 4 L20 56 L46 56 L38 96 L82 38 L54 38 Z')],
  ESFP: [
    ...ellipse(28, 78, 15, 12),
    ...ellipse(74, 68, 15, 12),
    ...path('M36 78 L36 22 L89 10 L89 68 L82 68 L82 28 L43 37 L43 78 Z'),
  ],
};

/**
 * The disc ends at 20 and the rays begin at 32, so they stand clear of it.
 */
function sun(): Shape {
  return [...ellipse(50, 50, 20), ...around(8, 32, 44)];
}

/**
 * The ring is 14 wide around a radius of 22, so it covers 15 to 29 and leaves the middle open. The
 * teeth start at 30, just outside it.
 */
function gear(): Shape {
  return [...ring(50, 50, 22, 14), ...around(8, 30, 38, 12)];
}

/** Short rays around the middle, from one distance to another. */
function around(count: number, from: number, to: number, width = 8): Shape {
  return Array.from({ length: count }, (_, index) => {
    // Ray 0 points right and, as y grows downwards, the others follow clockwise. Of the sun's 8
    // rays, number 2 is a quarter turn on and runs from 50, 82 straight down to 50, 94.
    const angle = (index / count) * 2 * Math.PI;
    const at = (distance: number) => `${50 + distance * Math.cos(angle)} ${50 + distance * Math.sin(angle)}`;
    return stroke(`M${at(from)} L${at(to)}`, width);
  }).flat();
}

function ring(x: number, y: number, radius: number, width: number): Shape {
  const points = ellipse(x, y, radius)[0]!;
  const [first] = points;
  // Repeating the first point at the end closes the circle. The stroke lies half inside and half
  // outside the radius.
  return stroke(`M${[...points, first!].map(([px, py]) => `${px} ${py}`).join(' L')}`, width);
}
