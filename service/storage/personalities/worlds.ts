/*
 * Builds the layers of a round picture of an island, by day or by night, from the four letters of
 * a type. thingsOf chooses what stands on the sixteen fields, and draw turns each thing into
 * layers; block and roof work in fields and heights, which onSheet turns into points on the sheet.
 * What covers what is decided by the order of the layers alone: the ground first, then the fields
 * from back to front.
 */
import type { Layer } from '../../drawing/draw';
import { ellipse, type Point, type Shape } from '../../drawing/shapes';
import { paletteOf, type Palette } from './palette';

// A small island seen from above and the side. Its four by four fields tell of the type: many houses or one, a tower or
// hills, gardens or squares, in rows or as it comes.

type Thing = 'house' | 'tower' | 'tree' | 'pond' | 'flowers' | 'hill' | null;

const SIZE = 4;
/**
 * One field along moves a point 11 * 0.87 = 9.57 sideways and 11 * 0.48 = 5.28 down, and a height
 * of 1 lifts it by 11. Four fields thus reach from 11.72 to 88.28 across.
 */
const FIELD = 11;
/**
 * Serves for rows and columns alike and must match SIZE. The rising order matters, since near
 * fields have to be painted over far ones.
 */
const ROWS = [0, 1, 2, 3];

export function world(type: string, isNight: boolean): Layer[] {
  const palette = paletteOf(type);
  const ground = isNight ? palette.deep : '#a9cf95';
  const things = thingsOf(type, isNight);
  return [
    { shape: ellipse(50, 50, 47), color: isNight ? palette.night : palette.light },
    ...(isNight ? [{ shape: ellipse(74, 20, 7), color: palette.accent }] : []),
    ...block(0, 0, SIZE, -0.7, 0, { top: ground, left: '#8b6b5a', right: '#6f5347' }),
    ...ROWS.flatMap((row) =>
      ROWS.flatMap((column) => draw(things[row * SIZE + column]!, column, row, palette, isNight)),
    ),
  ];
}

function thingsOf(type: string, isNight: boolean): Thing[] {
  const home: Thing = 'house';
  const view: Thing = type[1] === 'N' ? 'tower' : 'hill';
  const garden: Thing = type[2] === 'F' ? 'flowers' : 'pond';
  // This fills two fields, so a type with E has three houses, and any other has one house and two
  // more trees.
  const many = type[0] === 'E' ? home : 'tree';
  // Sixteen entries, four to a row, the back row first. They are read at row * SIZE + column, so
  // one entry more or less would shift those after it.
  const inRows: Thing[] = [
    ...[view, null, 'tree', many],
    ...[null, garden, null, null],
    ...['tree', null, home, many],
    ...[garden, null, null, 'tree'],
  ] as Thing[];
  const asItComes: Thing[] = [
    ...['tree', many, null, view],
    ...[home, null, garden, null],
    ...[null, 'tree', null, many],
    ...['tree', null, garden, null],
  ] as Thing[];
  const things = type[3] === 'J' ? inRows : asItComes;
  // Reversing the list gives the island half a turn: what stood at 0, the back corner, moves to
  // 15, the front one. The fields are still painted in the same order.
  return isNight ? things.toReversed() : things;
}

function draw(
  thing: Thing,
  x: number,
  y: number,
  { main, deep, accent, light }: Palette,
  isNight: boolean,
): Layer[] {
  const [cx, cy] = onSheet(x + 0.5, y + 0.5, 0);
  const leaf = isNight ? '#3f7a63' : '#5d9e5f';
  switch (thing) {
    case 'house':
      // Walls of 0.7 and a roof of 0.8 are both centred on the field, so the eaves stand out by
      // 0.05 on each side. The roof starts at 0.6, where the walls end.
      return [
        ...block(x + 0.15, y + 0.15, 0.7, 0, 0.6, { top: deep, left: light, right: main }),
        ...roof(x + 0.1, y + 0.1, 0.8, 0.6, { left: deep, right: isNight ? accent : '#7a3f4a' }),
      ];
    case 'tower':
      return block(x + 0.25, y + 0.25, 0.5, 0, 1.9, { top: accent, left: light, right: main });
    case 'hill':
      // Two steps: the upper one begins at 0.4, where the lower one ends, and has to come after it
      // to be seen.
      return [
        ...block(x + 0.05, y + 0.05, 0.9, 0, 0.4, { top: '#c9b79a', left: '#a8927a', right: '#8d7864' }),
        ...block(x + 0.25, y + 0.25, 0.5, 0.4, 0.9, { top: '#ffffff', left: '#a8927a', right: '#8d7864' }),
      ];
    case 'tree':
      return [
        { shape: ellipse(cx, cy - 1, 1, 3), color: '#7a5a48' },
        { shape: ellipse(cx, cy - 7, 4.2, 5.2), color: leaf },
        { shape: ellipse(cx - 1.2, cy - 8.5, 1.6, 2), color: '#ffffff40' },
      ];
    case 'pond':
      return [{ shape: ellipse(cx, cy, 7, 3.6), color: isNight ? '#5f8fc4' : '#8cc7e6' }];
    case 'flowers':
      return [
        { shape: spots(cx, cy, 1.4), color: accent },
        { shape: spots(cx + 2, cy + 0.6, 1.1), color: main },
      ];
    default:
      // An empty field adds no layers, and the ground shows.
      return [];
  }
}

const spots = (x: number, y: number, size: number): Shape =>
  [
    [-4, 0],
    [0, -2],
    [3, 1],
    [-1, 2],
  ].flatMap(([dx, dy]) => ellipse(x + dx!, y + dy!, size));

interface Sides {
  top: string;
  left: string;
  right: string;
}

/** A box on the fields, from one height to another. */
function block(
  x: number,
  y: number,
  size: number,
  from: number,
  to: number,
  { top, left, right }: Sides,
): Layer[] {
  const corner = (dx: number, dy: number, height: number) => onSheet(x + dx * size, y + dy * size, height);
  // Just the two sides and the top that face the viewer are drawn; the other faces would be
  // hidden.
  return [
    { shape: [[corner(0, 1, from), corner(1, 1, from), corner(1, 1, to), corner(0, 1, to)]], color: left },
    { shape: [[corner(1, 1, from), corner(1, 0, from), corner(1, 0, to), corner(1, 1, to)]], color: right },
    { shape: [[corner(0, 0, to), corner(1, 0, to), corner(1, 1, to), corner(0, 1, to)]], color: top },
  ];
}

function roof(
  x: number,
  y: number,
  size: number,
  height: number,
  { left, right }: Omit<Sides, 'top'>,
): Layer[] {
  // The tip is 0.7 above the eaves, high enough to hide the two slopes at the back, so two
  // triangles are enough.
  const tip = onSheet(x + size / 2, y + size / 2, height + 0.7);
  const corner = (dx: number, dy: number) => onSheet(x + dx * size, y + dy * size, height);
  return [
    { shape: [[corner(0, 1), corner(1, 1), tip]], color: left },
    { shape: [[corner(1, 1), corner(1, 0), tip]], color: right },
  ];
}

/** Where a place on the island is seen. */
const onSheet = (x: number, y: number, height: number): Point => [
  50 + (x - y) * FIELD * 0.87,
  34 + (x + y) * FIELD * 0.48 - height * FIELD,
];
