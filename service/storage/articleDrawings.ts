/*
 * Draws a picture for each article as layers of coloured shapes, found by the article's slug. The
 * shapes are worked out once, when the module loads, and articlePictures shrinks them onto a
 * cover, so the coordinates here can use the whole sheet. Layers go from back to front: details
 * follow the body that they lie on. A slug without an entry gets no cover and is answered with
 * 404, and so would the entry borrowed from SIZE_DRAWINGS if its key there went away.
 */
import type { Layer } from '../drawing/draw';
import { ellipse, path, stroke, turn, type Shape } from '../drawing/shapes';
import { body, SIZE_DRAWINGS } from './sizeDrawings';

/**
 * Each pair is the two colours that body takes after the shape, and as const keeps it at exactly
 * two when it is spread. The strings must stay at six hex digits, since some layers append two
 * more for the opacity: AMBER[0] with 40 gives #f2b95c40, about a quarter opaque.
 */
const ROSE = ['#d96c8a', '#b54a6b'] as const;
const GREEN = ['#79b27a', '#55905c'] as const;
const AMBER = ['#f2b95c', '#d8953a'] as const;
const VIOLET = ['#9a89d0', '#7463ad'] as const;
const BLUE = ['#78b3cf', '#4f8cab'] as const;
const PALE = '#fff8f2';

/**
 * Reaches from 20 to 80 across and from 10 to 94 down. Entries that need a smaller one scale each
 * point and then shift it: with x * 0.62 + 2 and y * 0.62 + 34 the tip at 50, 10 lands at 33,
 * 40.2. Where the factors differ, 0.32 across and 0.36 down, the drop also gets slimmer.
 */
const drop = path('M50 10 C70 40 80 52 80 66 C80 84 66 94 50 94 C34 94 20 84 20 66 C20 52 30 40 50 10');
/**
 * Here x and y are the upper left corner, as y grows downwards: box(34, 62, 40, 23) ends at 74,
 * 85.
 */
const box = (x: number, y: number, width: number, height: number): Shape =>
  path(`M${x} ${y} L${x + width} ${y} L${x + width} ${y + height} L${x} ${y + height} Z`);
/**
 * The outer circles and the box end at the same height, 66 + 19 = 68 + 17 = 62 + 23 = 85, which
 * makes the underside flat. The box runs between the centres of those two circles and fills the
 * gap below the middle one, which ends at 78.
 */
const cloud: Shape = [
  ...ellipse(34, 66, 19),
  ...ellipse(54, 56, 22),
  ...ellipse(74, 68, 17),
  ...box(34, 62, 40, 23),
];
/**
 * Puts a dot where each column meets each row, all in one shape and so in one colour: four columns
 * and three rows make 12. The size is a radius, so dots 17 apart with size 5.5 leave 6 between
 * them.
 */
const dots = (columns: number[], rows: number[], size: number): Shape =>
  rows.flatMap((y) => columns.flatMap((x) => ellipse(x, y, size)));

/** What each article is about, on a sheet of 100 by 100. */
export const ARTICLE_DRAWINGS: Record<string, Layer[]> = {
  'menstrual-phase': body(drop, ...ROSE),
  'follicular-phase': [
    { shape: stroke('M50 94 Q48 66 50 42', 5), color: GREEN[1] },
    ...body(path('M50 58 C46 32 26 24 8 28 C12 50 28 62 50 58'), ...GREEN),
    ...body(path('M50 44 C52 20 72 8 92 12 C90 34 74 48 50 44'), ...GREEN),
  ],
  'ovulation-phase': [
    { shape: ellipse(50, 50, 44), color: `${AMBER[0]}40` },
    { shape: ellipse(50, 50, 35), color: `${AMBER[0]}60` },
    ...body(ellipse(50, 50, 25), ...AMBER),
    { shape: ellipse(42, 41, 6, 4, -35), color: `${PALE}a0` },
  ],
  'luteal-phase': [
    ...body(
      path('M60 8 C28 10 12 38 20 64 C28 90 60 100 84 80 C56 82 40 64 42 42 C43 27 50 16 60 8'),
      ...VIOLET,
    ),
    { shape: [...ellipse(74, 26, 4), ...ellipse(88, 46, 2.5), ...ellipse(66, 48, 2.5)], color: AMBER[0] },
  ],
  'period-pain-what-helps': [
    { shape: path('M38 8 L62 8 L58 32 L42 32 Z'), color: ROSE[1] },
    ...body(
      path(
        'M38 28 L62 28 C76 32 80 44 80 56 L80 78 C80 92 70 95 50 95 C30 95 20 92 20 78 L20 56 C20 44 24 32 38 28',
      ),
      ...ROSE,
    ),
    { shape: path('M50 80 C20 60 36 42 50 54 C64 42 80 60 50 80'), color: PALE },
  ],
  'heavy-periods': [
    ...body(
      drop.map((line) => line.map(([x, y]) => [x * 0.62 + 2, y * 0.62 + 34])),
      ...ROSE,
    ),
    ...body(
      drop.map((line) => line.map(([x, y]) => [x * 0.5 + 46, y * 0.5 + 6])),
      ...ROSE,
    ),
    ...body(
      drop.map((line) => line.map(([x, y]) => [x * 0.34 + 60, y * 0.34 + 62])),
      ...ROSE,
    ),
  ],
  'food-and-iron': SIZE_DRAWINGS['🥬']!,
  'mood-before-your-period': [...body(ellipse(68, 36, 20), ...AMBER), ...body(cloud, ...BLUE)],
  'choosing-contraception': [
    ...body(box(10, 22, 80, 58), ...VIOLET),
    { shape: dots([24, 41, 58, 75], [37, 51, 65], 5.5), color: PALE },
  ],
  perimenopause: [
    ...body(turn(path('M50 96 C4 70 14 26 50 4 C86 26 96 70 50 96'), 20), ...AMBER),
    {
      shape: turn(
        [
          ...stroke('M50 98 L50 18', 2.5),
          ...stroke('M50 70 L30 52', 2),
          ...stroke('M50 70 L70 52', 2),
          ...stroke('M50 48 L36 34', 2),
          ...stroke('M50 48 L64 34', 2),
        ],
        20,
      ),
      color: PALE,
    },
  ],
  'periods-after-birth': [
    { shape: [...ellipse(14, 54, 8), ...ellipse(86, 54, 8)], color: '#dca184' },
    ...body(ellipse(50, 54, 37, 36), '#f2c3a7', '#e3a98b'),
    { shape: stroke('M50 20 Q40 8 52 6 Q62 8 55 16', 3.5), color: '#7b5140' },
    {
      shape: [...ellipse(36, 54, 3, 4), ...ellipse(64, 54, 3, 4), ...stroke('M42 67 Q50 75 58 67', 3)],
      color: '#5c3a2e',
    },
    { shape: [...ellipse(27, 64, 6, 4), ...ellipse(73, 64, 6, 4)], color: `${ROSE[0]}70` },
  ],
  'after-losing-a-pregnancy': [
    { shape: ellipse(50, 27, 27), color: `${AMBER[0]}40` },
    ...body(
      drop.map((line) => line.map(([x, y]) => [x * 0.32 + 34, y * 0.36 + 6])),
      ...AMBER,
    ),
    ...body(box(36, 44, 28, 50), ...VIOLET),
  ],
  'talking-about-your-cycle': [
    ...body(path('M6 14 L68 14 L68 56 L36 56 L22 72 L22 56 L6 56 Z'), ...BLUE),
    ...body(path('M40 42 L94 42 L94 78 L82 78 L82 92 L66 78 L40 78 Z'), ...ROSE),
    { shape: dots([55, 67, 79], [60], 3.5), color: PALE },
  ],
  'how-predictions-work': [
    ...body(box(12, 18, 76, 72), PALE, '#eadfd6'),
    { shape: box(12, 18, 76, 19), color: ROSE[0] },
    { shape: [...stroke('M32 10 L32 25', 5), ...stroke('M68 10 L68 25', 5)], color: ROSE[1] },
    { shape: dots([26, 42, 58, 74], [49, 63, 77], 4), color: '#d9c9c4' },
    { shape: dots([42, 58, 74], [63], 5.5), color: ROSE[0] },
  ],
  'your-data-and-you': [
    { shape: stroke('M30 50 L30 32 C30 4 70 4 70 32 L70 50', 9), color: GREEN[1] },
    ...body(box(16, 46, 68, 48), ...GREEN),
    { shape: [...ellipse(50, 65, 7), ...stroke('M50 68 L50 80', 6)], color: PALE },
  ],
};
