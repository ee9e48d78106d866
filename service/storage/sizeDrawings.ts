/*
 * Builds the pictures of the size comparisons from coloured layers. Small helpers make the parts
 * that recur, each drawing strings them into a list, and `SIZE_DRAWINGS` hands the lists out by
 * emoji. The order of a list is the order of painting: a later layer covers what it overlaps, and
 * `inside` cuts a layer to another shape. The lists are built once, when the module loads, so a
 * change made to one of them reaches everyone who uses it.
 */
import type { Layer } from '../drawing/draw';
import { ellipse, move, path, stroke, turn, type Shape } from '../drawing/shapes';

// What a growing baby is compared with, drawn on a sheet of 100 by 100: a flat body lit from the upper left, and middle
// tones that stand out from light and from dark cards alike.

const LEAF = '#6fa85a';
const DARK_LEAF = '#4e8546';
const WOOD = '#8a5f45';
/**
 * The last two digits are the opacity: 0x59 is 89 of 255, about 35 %, so the colour below still
 * shows through.
 */
const SHINE = '#ffffff59';

/** A shape lit from the upper left. */
export function body(shape: Shape, color: string, shade: string): Layer[] {
  // The shade fills the whole shape, then a copy in the main colour lies 6 further left and 5
  // higher. What the copy leaves free is a rim of shade at the lower right: a circle of radius 37
  // around x 50 ends at 87, its copy at 81. Without `inside` the copy would stick out at the upper
  // left.
  return [
    { shape, color: shade },
    { shape: move(shape, -6, -5), color, inside: shape },
  ];
}

/**
 * The leaf is laid out flat, from its base at x, y to the right, and then turned about that base.
 * So the attached end stays where it is whatever the angle, and about 180 degrees makes the leaf
 * point left, as the 192 in `grapes` does.
 */
function leaf(x: number, y: number, length: number, degrees: number): Layer[] {
  const end = x + length;
  // Two curves, out along the upper side and back along the lower one, with all bulges in
  // proportion to the length. For the apple's leaf (53, 22, length 25) the tip is at x 78, the
  // upper control points are at y 12 and 13 and the lower ones at 29.5.
  const outline = path(
    `M${x} ${y} C${x + length * 0.2} ${y - length * 0.4} ${x + length * 0.7} ${y - length * 0.36} ${end} ${y} C${x + length * 0.7} ${y + length * 0.3} ${x + length * 0.2} ${y + length * 0.3} ${x} ${y}`,
  );
  // A plain rectangle below the midrib. It may be much deeper than the leaf, because it is cut to
  // the outline later.
  const lowerHalf = path(`M${x} ${y} L${end} ${y} L${end} ${y + length} L${x} ${y + length}`);
  // Outline and rectangle need the same angle and the same centre, or the edge between the two
  // greens would leave the midrib.
  const whole = turn(outline, degrees, [x, y]);
  return [
    { shape: whole, color: LEAF },
    { shape: turn(lowerHalf, degrees, [x, y]), color: DARK_LEAF, inside: whole },
  ];
}

const stem = (notation: string, width = 4): Layer => ({ shape: stroke(notation, width), color: WOOD });
/**
 * Width and height are radii, measured from the centre x, y. Nothing cuts the highlight to the
 * body, so the caller has to place it well inside.
 */
const shine = (x: number, y: number, width: number, height: number, degrees = -35): Layer => ({
  shape: ellipse(x, y, width, height, degrees),
  color: SHINE,
});
/**
 * Joins the shapes of all places into a single one, so that a whole group of seeds or florets is
 * one layer with one colour.
 */
const many = (places: [number, number][], draw: (x: number, y: number) => Shape): Shape =>
  places.flatMap(([x, y]) => draw(x, y));

/**
 * A function, because the red and the green apple differ in these two colours alone. The hollow is
 * painted in the shade before the stem, which rises out of it.
 */
const apple = (color: string, shade: string): Layer[] => [
  ...body(
    path(
      'M50 32 C43 23 21 21 15 43 C10 63 24 91 40 92 C45 92 47 90 50 90 C53 90 55 92 60 92 C76 91 90 63 85 43 C79 21 57 23 50 32',
    ),
    color,
    shade,
  ),
  { shape: ellipse(50, 32, 10, 3.5), color: shade },
  stem('M50 33 Q49 22 55 13'),
  ...leaf(53, 22, 25, -18),
  shine(29, 46, 5, 10, 20),
];

/**
 * A cloud has no shaded rim, so `body` isn't used: a darker cloud lies behind a lighter one. The
 * wide strokes fill the gaps between the puffs and flatten the underside. In front, the stroke
 * along y 61 is 18 wide and reaches down to 70, while the lowest puff ends at 69.
 */
const mist: Layer[] = [
  {
    shape: [...ellipse(66, 38, 15), ...ellipse(80, 44, 9), ...stroke('M54 47 L82 47', 12)],
    color: '#e3c3cf',
  },
  {
    shape: [
      ...ellipse(34, 52, 16),
      ...ellipse(54, 46, 19),
      ...ellipse(72, 56, 13),
      ...stroke('M26 61 L74 61', 18),
    ],
    color: '#f0d3d6',
  },
  { shape: stroke('M24 80 L58 80 M70 80 L78 80', 6), color: '#e3c3cf' },
  { shape: ellipse(47, 41, 9, 5, -30), color: SHINE },
];

/**
 * Needed twice, for the body and to cut the pale base to it, so both follow when the outline
 * changes.
 */
const CHESTNUT = path('M50 14 C56 24 88 34 87 61 C86 81 68 88 50 88 C32 88 14 81 13 61 C12 34 44 24 50 14');
/**
 * The base is drawn generously, down to y 100 and from x 10 to 90. Only its curved upper edge is
 * meant to be seen as drawn; the rest ends at the nut.
 */
const chestnut: Layer[] = [
  ...body(CHESTNUT, '#a8623d', '#86492c'),
  {
    shape: path('M10 70 Q30 62 50 66 Q70 62 90 70 L90 100 L10 100'),
    color: '#dcb48a',
    inside: CHESTNUT,
  },
  shine(32, 45, 4.5, 11, 35),
];

const bean: Layer[] = [
  ...body(
    path(
      'M26 24 C44 8 78 22 86 48 C93 72 76 92 58 90 C40 88 47 70 39 62 C31 54 15 57 13 44 C12 36 19 30 26 24',
    ),
    '#c2604c',
    '#9d4638',
  ),
  { shape: stroke('M38 60 Q45 66 45 74', 4), color: '#f0c3a4' },
  shine(48, 28, 14, 5, 20),
];

/**
 * The crown lies wholly within the ball, whose top is at 54 - 37 = 17 while the highest point of
 * the star is at 20. That is why it needs no `inside`.
 */
const blueberry: Layer[] = [
  ...body(ellipse(50, 54, 37), '#6f86cf', '#5367b0'),
  {
    shape: path('M50 20 L56 30 L69 27 L65 39 L73 48 L60 49 L54 59 L46 50 L33 52 L37 41 L29 31 L43 31'),
    color: '#44559a',
  },
  { shape: ellipse(51, 40, 9, 7), color: '#34427f' },
  shine(25, 54, 4, 10, 15),
];

/**
 * The two small ellipses share centre and tilt, so the green one remains as a rim around the red
 * one, 3 wide along the one axis and 2.5 along the other.
 */
const olive: Layer[] = [
  stem('M68 24 Q76 14 88 12'),
  ...leaf(76, 16, 24, 60),
  ...body(ellipse(45, 56, 37, 28, -42), '#a3b04f', '#7f8d3a'),
  { shape: ellipse(27, 72, 8, 6, 45), color: '#66722c' },
  { shape: ellipse(27, 72, 5, 3.5, 45), color: '#d8604b' },
  shine(44, 40, 12, 4, -42),
];

/**
 * Rows of four, three, two and one. Each berry brings its own three layers instead of going
 * through `many`, which would melt them into one patch. As the rows are listed from top to bottom,
 * a lower berry covers the edge of those above it. The leaves come last and hide where the stem
 * begins.
 */
const grapes: Layer[] = [
  stem('M50 26 Q49 16 54 8'),
  ...[
    [26, 38],
    [42, 34],
    [58, 34],
    [74, 38],
    [34, 52],
    [50, 50],
    [66, 52],
    [42, 66],
    [58, 66],
    [50, 81],
  ].flatMap(([x, y]) => [
    ...body(ellipse(x!, y!, 10.5), '#a277c4', '#7f56a3'),
    shine(x! - 4, y! - 4, 2, 3.2, 35),
  ]),
  ...leaf(52, 20, 30, -6),
  ...leaf(49, 20, 24, 192),
];

/**
 * The seeds are painted before the green leaves, so a seed that is moved up too far disappears
 * under them.
 */
const strawberry: Layer[] = [
  ...body(
    path('M50 94 C36 92 12 62 13 42 C14 24 34 21 50 27 C66 21 86 24 87 42 C88 62 64 92 50 94'),
    '#ea5f5c',
    '#c74448',
  ),
  {
    shape: many(
      [
        [28, 46],
        [42, 50],
        [58, 50],
        [72, 46],
        [34, 62],
        [50, 65],
        [66, 62],
        [43, 77],
        [57, 77],
      ],
      (x, y) => ellipse(x, y, 1.8, 2.8),
    ),
    color: '#ffd98a',
  },
  {
    shape: path('M50 27 L38 42 L33 29 L17 30 L31 20 L38 13 L50 19 L62 13 L69 20 L83 30 L67 29 L62 42'),
    color: LEAF,
  },
  { shape: stroke('M50 20 Q50 12 56 7', 4), color: DARK_LEAF },
];

/**
 * The dark opening goes on the pod first and the peas on the opening. The last pea, at index 3,
 * has a radius of 7 instead of 8.5, because the pod narrows towards that end.
 */
const peaPod: Layer[] = [
  ...body(
    path('M8 28 C12 62 46 92 92 84 C86 70 78 70 70 64 C50 56 36 40 26 24 C20 18 12 20 8 28'),
    '#7fb765',
    '#5c9550',
  ),
  { shape: path('M20 34 C28 58 54 78 82 80 C62 72 36 52 24 30'), color: '#4e8546' },
  ...[
    [29, 44],
    [41, 56],
    [55, 67],
    [70, 75],
  ].flatMap(([x, y], index) => [
    ...body(ellipse(x!, y!, index === 3 ? 7 : 8.5), '#b5dc85', '#93c068'),
    shine(x! - 3, y! - 3, 1.8, 2.6, 40),
  ]),
  { shape: stroke('M12 26 Q8 18 12 10', 4), color: DARK_LEAF },
];

const PEACH = path('M50 28 C32 14 10 34 13 58 C16 80 36 92 50 90 C66 92 86 80 87 56 C88 32 66 16 50 28');
/**
 * The blush has an opacity of 0x4d, 77 of 255 or about 30 %. Its ellipse reaches to x 70 + 22 =
 * 92, past the edge of the fruit, and is therefore cut to it.
 */
const peach: Layer[] = [
  ...body(PEACH, '#ffb08c', '#f28d74'),
  {
    shape: ellipse(70, 66, 22, 24),
    color: '#f0746a4d',
    inside: PEACH,
  },
  { shape: stroke('M50 29 Q36 46 46 72', 2.5), color: '#de7562' },
  stem('M50 28 L51 18'),
  ...leaf(51, 22, 30, -16),
  shine(26, 48, 4, 9, 20),
];

/**
 * The leaf comes before the body, which hides its base at 68, 26.
 */
const lemon: Layer[] = [
  ...leaf(68, 26, 26, -30),
  ...body(
    path(
      'M10 72 C8 66 13 63 14 56 C17 34 38 18 58 20 C66 21 70 21 75 17 C80 14 86 18 84 24 C82 29 84 34 84 41 C84 64 62 82 40 81 C32 80 28 80 23 83 C16 86 11 79 10 72',
    ),
    '#ffd75e',
    '#eab341',
  ),
  shine(36, 38, 11, 4, -38),
];

/**
 * An ellipse with a single radius is a circle, here for the fruit and for its pores. The
 * five-pointed star is painted over the body, and the leaf over the star.
 */
const orange: Layer[] = [
  ...body(ellipse(50, 56, 37), '#ffa552', '#ee8238'),
  {
    shape: many(
      [
        [40, 76],
        [56, 80],
        [70, 66],
        [60, 60],
        [74, 50],
        [46, 62],
      ],
      (x, y) => ellipse(x, y, 1.4),
    ),
    color: '#d66c2b',
  },
  { shape: path('M50 18 L54 25 L62 25 L56 30 L58 37 L50 33 L42 37 L44 30 L38 25 L46 25'), color: DARK_LEAF },
  ...leaf(52, 24, 28, -24),
  shine(28, 48, 4, 10, 30),
];

/**
 * Skin, green flesh, pale flesh and stone lie on top of each other from the outside in, with their
 * lowest points at y 94, 87, 81 and 78. Nothing is cut here, so an outline that changes has to
 * stay within the one before it.
 */
const avocado: Layer[] = [
  ...body(
    path('M50 8 C66 8 66 28 74 42 C92 66 78 94 50 94 C22 94 8 66 26 42 C34 28 34 8 50 8'),
    '#5f8a4a',
    '#47703a',
  ),
  {
    shape: path('M50 15 C61 16 60 32 68 46 C82 68 72 87 50 87 C28 87 18 68 32 46 C40 32 39 16 50 15'),
    color: '#dfe6a0',
  },
  {
    shape: path('M50 23 C57 24 56 38 62 49 C73 68 66 81 50 81 C34 81 27 68 38 49 C44 38 43 24 50 23'),
    color: '#f2f0bd',
  },
  ...body(ellipse(50, 64, 14), '#a9683f', '#84492b'),
  shine(45, 58, 3, 4.5, 40),
];

const CARROT = path('M12 92 C6 88 26 52 46 34 C56 24 78 42 68 54 C50 74 18 96 12 92');
/**
 * Three leaves fan out from almost the same point, and the root is painted over them. The grooves
 * are cut to the root, so one that runs past the edge ends there.
 */
const carrot: Layer[] = [
  ...leaf(66, 32, 30, -85),
  ...leaf(68, 34, 30, -8),
  ...leaf(67, 32, 34, -46),
  ...body(CARROT, '#fb9147', '#e0702f'),
  {
    shape: stroke('M46 42 L54 49 M34 55 L40 60 M52 62 L58 66 M26 72 L31 76', 2.5),
    color: '#c95d24',
    inside: CARROT,
  },
];

const bellPepper: Layer[] = [
  ...body(
    path(
      'M50 30 C42 18 14 22 13 46 C12 68 22 92 36 92 C42 92 46 88 50 88 C54 88 58 92 64 92 C78 92 88 68 87 46 C86 22 58 18 50 30',
    ),
    '#7dbb5e',
    '#589a4a',
  ),
  { shape: stroke('M41 33 Q33 58 41 86 M60 33 Q68 58 60 86', 2.5), color: '#4c8a42' },
  { shape: ellipse(50, 30, 13, 5), color: DARK_LEAF },
  { shape: stroke('M50 29 Q49 18 57 11', 6), color: DARK_LEAF },
  shine(24, 46, 3.5, 10, 12),
];

const MANGO = path('M64 18 C86 22 94 48 80 70 C68 90 38 94 20 80 C6 68 12 50 28 40 C42 32 46 15 64 18');
/**
 * Two ellipses of 40 % opacity (0x66 is 102 of 255) make the blush in two steps: where both lie,
 * they cover 1 - 0.6 × 0.6 = 64 %. They reach far beyond the fruit and are cut to it.
 */
const mango: Layer[] = [
  ...body(MANGO, '#ffc04d', '#f29a3c'),
  { shape: ellipse(78, 34, 30, 34, 20), color: '#ee6a5066', inside: MANGO },
  { shape: ellipse(84, 28, 22, 26, 20), color: '#ee6a5066', inside: MANGO },
  stem('M64 20 L68 10'),
  ...leaf(67, 13, 26, 14),
  shine(34, 51, 11, 4, -32),
];

/**
 * The brown tip repeats the first curve of the body, from 74, 10 to 83, 15. Whoever moves one must
 * move the other, or yellow shows beside the tip.
 */
const banana: Layer[] = [
  ...body(
    path(
      'M74 10 C78 8 84 10 83 15 C82 20 84 26 86 34 C92 66 62 94 26 88 C18 87 12 84 12 79 C12 74 18 75 24 74 C50 70 66 52 70 28 C71 20 70 13 74 10',
    ),
    '#ffdc64',
    '#efb93f',
  ),
  { shape: stroke('M77 24 C80 52 58 76 28 81', 2), color: '#dca636' },
  { shape: path('M74 10 C78 8 84 10 83 15 L83 19 L72 18 C72 14 72 11 74 10'), color: WOOD },
  { shape: ellipse(14.5, 79.5, 3, 4.5), color: WOOD },
];

/**
 * The florets get their light without `body`: three groups of circles, each smaller, brighter and
 * further to the upper left than the one below. The first floret goes from 24, 46 to 22, 42 and on
 * to 20, 38.
 */
const broccoli: Layer[] = [
  ...body(path('M38 52 L62 52 L66 70 C68 78 62 92 60 92 L40 92 C38 92 32 78 34 70'), '#b4d382', '#93b968'),
  ...body(path('M24 54 L38 54 L46 74 L38 80'), '#b4d382', '#a2c673'),
  {
    shape: many(
      [
        [24, 46],
        [40, 26],
        [62, 26],
        [78, 44],
        [66, 56],
        [36, 58],
      ],
      (x, y) => ellipse(x, y, 16),
    ),
    color: '#4f8f4b',
  },
  {
    shape: many(
      [
        [22, 42],
        [38, 22],
        [58, 22],
        [74, 40],
        [50, 44],
        [32, 52],
        [62, 50],
      ],
      (x, y) => ellipse(x, y, 12.5),
    ),
    color: '#6dab5c',
  },
  {
    shape: many(
      [
        [20, 38],
        [36, 18],
        [58, 18],
        [46, 36],
        [72, 36],
        [32, 48],
        [60, 46],
      ],
      (x, y) => ellipse(x, y, 2.6),
    ),
    color: '#93c878',
  },
];

/**
 * A hollow has its shadow on the side towards the light, the other way round from `body`. The
 * lighter ellipse at the bottom of it lies lower and further right, which leaves a shadow 8 wide
 * at the top, 5 on the left, 1 on the right and none below. The ellipse that cuts it has to equal
 * the layer before.
 */
const coconut: Layer[] = [
  ...body(ellipse(50, 52, 40), '#a27150', '#7d5239'),
  { shape: stroke('M17 34 L22 38 M12 50 L17 52 M15 68 L21 67 M26 82 L30 77', 2.5), color: '#6b452f' },
  { shape: ellipse(55, 50, 33, 34), color: '#fbf3e6' },
  { shape: ellipse(57, 51, 24, 25), color: '#e7d8c4' },
  { shape: ellipse(59, 55, 21, 21), color: '#f4e9da', inside: ellipse(57, 51, 24, 25) },
];

const eggplant: Layer[] = [
  ...body(
    path('M70 26 C84 38 78 56 68 68 C56 90 26 98 14 82 C4 66 20 48 38 40 C50 34 54 18 70 26'),
    '#8d62ad',
    '#6b4590',
  ),
  {
    shape: path(
      'M82 16 C88 26 86 42 78 50 C76 42 72 42 66 44 C66 38 64 35 58 33 C60 28 56 24 48 24 C56 12 72 8 82 16',
    ),
    color: LEAF,
  },
  { shape: stroke('M76 22 L88 10', 6), color: DARK_LEAF },
  shine(26, 62, 12, 4.5, -42),
];

const COB = path('M50 6 C64 8 70 34 68 58 C67 78 60 88 50 88 C40 88 33 78 32 58 C30 34 36 8 50 6');
/**
 * The lines between the kernels run straight across the sheet and are cut to the cob. The two husk
 * leaves mirror each other at x 50, the darker one away from the light, and come last to cover the
 * lower end of the cob.
 */
const corn: Layer[] = [
  ...body(COB, '#ffd65a', '#eeb33c'),
  {
    shape: stroke(
      'M41 0 L41 95 M50 0 L50 95 M59 0 L59 95 M20 20 L80 20 M20 30 L80 30 M20 40 L80 40 M20 50 L80 50 M20 60 L80 60 M20 70 L80 70',
      1.5,
    ),
    color: '#d99a2f',
    inside: COB,
  },
  { shape: path('M50 96 C28 94 16 70 20 40 C34 50 44 70 50 96'), color: LEAF },
  { shape: path('M50 96 C72 94 84 70 80 40 C66 50 56 70 50 96'), color: DARK_LEAF },
];

const GREENS = path(
  'M50 92 C34 90 30 76 32 66 C14 66 8 48 18 38 C14 24 28 14 38 20 C44 8 58 8 63 20 C74 14 87 25 82 38 C92 48 86 66 68 66 C70 76 66 90 50 92',
);
/**
 * The outermost veins end at x 24 and 76, beyond the pale inner leaf, and so tie it to the outer
 * leaves.
 */
const leafyGreen: Layer[] = [
  ...body(GREENS, '#86c06a', '#5f9e51'),
  {
    shape: path('M50 88 C38 86 38 72 42 62 C32 52 34 36 50 30 C66 36 68 52 58 62 C62 72 62 86 50 88'),
    color: '#a9d684',
  },
  {
    shape: stroke('M50 88 L50 38 M50 66 L39 50 M50 66 L61 50 M47 76 L24 48 M53 76 L76 48', 3),
    color: '#e6f3cd',
  },
];

/**
 * A thick bent stroke serves as the body. It is turned before `body` sees it, so the light still
 * comes from the upper left of the sheet. The stripes take the same -38 degrees to stay in line
 * with it. The cut end is then laid over the lower right.
 */
const cucumber: Layer[] = [
  ...body(turn(stroke('M14 44 Q46 36 82 44', 28), -38), '#74b05c', '#50894a'),
  { shape: turn(stroke('M14 40 Q46 32 76 39 M16 50 Q46 42 78 50', 1.8), -38), color: '#a6d086' },
  { shape: ellipse(66, 74, 19), color: '#5b9650' },
  { shape: ellipse(66, 74, 16), color: '#e0efbc' },
  {
    shape: many(
      [
        [66, 65],
        [74, 70],
        [73, 79],
        [66, 83],
        [59, 79],
        [58, 70],
      ],
      (x, y) => ellipse(x, y, 1.6, 2.6),
    ),
    color: '#a9c97e',
  },
];

const SHELL = path(
  'M66 12 C82 14 92 32 80 46 C72 56 66 54 60 66 C54 82 40 94 24 86 C8 78 8 60 20 50 C32 42 36 40 42 28 C47 18 54 11 66 12',
);
/**
 * The net of lines is drawn loosely across the shell and cut to its outline, which spares fitting
 * each end to the edge.
 */
const peanut: Layer[] = [
  ...body(SHELL, '#e8bd84', '#cd9a60'),
  {
    shape: stroke(
      'M58 18 C50 38 36 46 22 60 M70 20 C66 42 44 54 32 76 M82 28 C70 50 56 56 46 80 M52 26 L74 44 M44 36 L66 54 M28 52 L50 72 M18 62 L40 84',
      1.8,
    ),
    color: '#b98450',
    inside: SHELL,
  },
];

/**
 * Painted from the back to the front: the stem, the outer pair of ribs, the inner pair and the
 * middle one, each brighter than the last. The stem starts at y 34 and the middle rib at 60 - 30 =
 * 30, so its lower end is hidden.
 */
const pumpkin: Layer[] = [
  { shape: stroke('M50 34 Q48 20 58 12', 8), color: DARK_LEAF },
  ...body([...ellipse(26, 58, 19, 26), ...ellipse(74, 58, 19, 26)], '#f08d3c', '#d67330'),
  ...body([...ellipse(38, 59, 18, 29), ...ellipse(62, 59, 18, 29)], '#fb9c47', '#e58036'),
  ...body(ellipse(50, 60, 14, 30), '#ffab58', '#f08f40'),
  shine(22, 48, 3, 8, 12),
];

/**
 * Each `M` lifts the pen, so a single stroke layer holds all five eyes.
 */
const potato: Layer[] = [
  ...body(
    path('M30 22 C48 10 74 18 84 38 C94 60 80 84 58 86 C44 88 36 80 26 74 C8 62 10 36 30 22'),
    '#d6a673',
    '#b98553',
  ),
  {
    shape: stroke(
      'M38 38 Q42 41 46 38 M62 50 Q66 53 70 50 M36 62 Q40 65 44 62 M58 72 Q61 74 64 72 M58 30 Q60 32 62 30',
      2.4,
    ),
    color: '#97683f',
  },
  shine(26, 42, 4, 8, 28),
];

const MELON = ellipse(50, 56, 38, 36);
/**
 * The ribs meet at y 18 and 94, just outside the melon, which reaches from 56 - 36 = 20 to 92. Cut
 * to it, they end exactly at its edge.
 */
const melon: Layer[] = [
  stem('M50 22 Q49 14 56 9', 5),
  ...body(MELON, '#c6d98a', '#a3bd69'),
  {
    shape: stroke(
      'M50 18 C34 36 34 76 50 94 M50 18 C14 36 14 76 50 94 M50 18 C66 36 66 76 50 94 M50 18 C86 36 86 76 50 94 M50 18 L50 94',
      2,
    ),
    color: '#86a352',
    inside: MELON,
  },
  {
    shape: stroke('M10 44 Q50 34 90 44 M10 58 Q50 50 90 58 M10 72 Q50 66 90 72', 1.3),
    color: '#eef2cf',
    inside: MELON,
  },
  shine(25, 46, 3.5, 8, 25),
];

const PINEAPPLE = ellipse(50, 64, 26, 31);
/**
 * The crown is painted first, the dark leaves behind the light ones. Its lower points at y 38 and
 * 40 vanish under the fruit, which starts at 64 - 31 = 33.
 */
const pineapple: Layer[] = [
  {
    shape: path(
      'M50 38 C34 34 26 24 22 12 C34 14 40 20 42 24 C42 14 46 8 50 3 C54 8 58 14 58 24 C60 20 66 14 78 12 C74 24 66 34 50 38',
    ),
    color: DARK_LEAF,
  },
  {
    shape: path('M50 40 C40 34 34 30 30 20 C40 22 46 28 50 14 C54 28 60 22 70 20 C66 30 60 34 50 40'),
    color: LEAF,
  },
  ...body(PINEAPPLE, '#ffc653', '#eda23a'),
  {
    shape: stroke(
      'M10 50 L60 100 M10 34 L76 100 M20 28 L90 98 M36 28 L90 82 M90 50 L40 100 M90 34 L24 100 M80 28 L10 98 M64 28 L10 82',
      1.8,
    ),
    color: '#c97f2b',
    inside: PINEAPPLE,
  },
];

const SLICE = path('M8 34 L92 34 C92 62 74 84 50 84 C26 84 8 62 8 34');
/**
 * All three outlines begin at the cut edge, y 34, and shrink inwards: on that edge the green rind
 * runs from x 8 to 14, the pale one to 18, and the red flesh begins there. Only the flesh gets a
 * shaded rim, so that the rind keeps clean bands.
 */
const watermelon: Layer[] = [
  { shape: SLICE, color: '#5a9c53' },
  { shape: path('M14 34 L86 34 C86 59 70 78 50 78 C30 78 14 59 14 34'), color: '#e7f2c4' },
  ...body(path('M18 34 L82 34 C82 56 68 73 50 73 C32 73 18 56 18 34'), '#f5716c', '#dd5459'),
  {
    shape: many(
      [
        [32, 44],
        [50, 44],
        [68, 44],
        [41, 56],
        [59, 56],
        [50, 66],
      ],
      (x, y) => ellipse(x, y, 2, 3.2),
    ),
    color: '#5e3a34',
  },
];

/** By the symbol that stands for the same thing in the domain's table of sizes. */
export const SIZE_DRAWINGS: Record<string, Layer[]> = {
  '🌫️': mist,
  '🌰': chestnut,
  '🍎': apple('#ec6460', '#c94a4c'),
  '🫘': bean,
  '🫐': blueberry,
  '🫒': olive,
  '🍇': grapes,
  '🍓': strawberry,
  '🫛': peaPod,
  '🍑': peach,
  '🍋': lemon,
  '🍊': orange,
  '🍏': apple('#a5cf62', '#80b04b'),
  '🥑': avocado,
  '🥕': carrot,
  '🫑': bellPepper,
  '🥭': mango,
  '🍌': banana,
  '🥦': broccoli,
  '🥥': coconut,
  '🍆': eggplant,
  '🌽': corn,
  '🥬': leafyGreen,
  '🥒': cucumber,
  '🥜': peanut,
  '🎃': pumpkin,
  '🥔': potato,
  '🍈': melon,
  '🍍': pineapple,
  '🍉': watermelon,
};
