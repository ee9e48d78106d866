/*
 * Draws a pregnant figure from the side as a list of coloured shapes, with a belly that grows with
 * the week, and hands the picture out as base64.
 */
import { draw, type Layer } from '../drawing/draw';
import { ellipse, path, stroke } from '../drawing/shapes';

const SKIN = '#d9a07c';
/**
 * The scene depends on the week alone, so the week is enough as a key, and a repeated week is not
 * drawn again while the process lives.
 */
const drawn = new Map<number, string>();

/** What a photo of her bump in a week of pregnancy stands for: she looks to the right, one hand on it. As base64. */
export function bumpPicture(week: number): string {
  const picture = drawn.get(week) ?? draw(scene(week)).toString('base64');
  drawn.set(week, picture);
  return picture;
}

function scene(week: number): Layer[] {
  // Week 24 gives 57 + 14.88 = 71.88. The dress, the arm and the hand are all placed by it, so
  // they move together.
  const front = 57 + week * 0.62; // how far the bump reaches
  const dress = path(
    `M38 22 C44 26 52 26 56 22 C62 30 63 34 62 40 C${front} 44 ${front + 3} 64 62 74 C61 84 64 92 66 104 L28 104 C27 84 30 74 34 60 C36 48 32 34 38 22`,
  );
  // Listed from the room at the back to the sleeve in front, so a new shape belongs at its depth.
  return [
    { shape: path('M0 0 L100 0 L100 100 L0 100'), color: '#f3dccd' },
    { shape: path('M0 0 L26 0 L26 62 L0 62'), color: '#fbeee2' },
    { shape: path('M0 84 L100 84 L100 100 L0 100'), color: '#d9b69c' },
    { shape: ellipse(86, 70, 4, 13, 18), color: '#8fae7c' },
    { shape: ellipse(93, 68, 4, 15, -12), color: '#7a9c69' },
    { shape: path('M81 80 L99 80 L96 96 L84 96'), color: '#c47f62' },
    { shape: path('M42 10 L53 10 L55 25 L41 25'), color: SKIN },
    { shape: ellipse(50, 2, 10, 13, -8), color: SKIN },
    { shape: path('M30 -4 L54 -4 C46 2 45 18 39 34 C30 34 26 18 30 -4'), color: '#5f4034' },
    { shape: dress, color: '#c9665f' },
    { shape: path('M0 0 L42 0 C38 40 44 60 36 104 L0 104'), color: '#b05550', inside: dress },
    { shape: stroke(`M46 31 L41 52 L${front - 8} 58`, 7), color: SKIN },
    { shape: ellipse(front - 6, 58, 5, 4, 15), color: SKIN },
    { shape: stroke('M46 30 L44 39', 10), color: '#c9665f' },
  ];
}
