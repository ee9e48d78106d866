// The outlines that pictures are made of, on a sheet of 100 by 100.

export type Point = readonly [x: number, y: number];

/** One or more closed lines. What any of them encloses belongs to the shape. */
export type Shape = Point[][];

const STEPS = 24;

/** Reads the path notation of SVG, as far as our pictures need it: M, L, Q, C and Z with absolute positions. */
export function path(notation: string): Shape {
  const shape: Shape = [];
  for (const [, command, rest] of notation.matchAll(/([MLQC])([^MLQCZ]*)/g)) {
    const numbers = rest!.match(/-?[\d.]+/g)!.map(Number);
    const points = numbers.flatMap((x, at): Point[] => (at % 2 ? [] : [[x, numbers[at + 1]!]]));
    if (command === 'M') shape.push([points[0]!]);
    else if (command === 'L') shape.at(-1)!.push(...points);
    else for (const curve of inGroups(points, command === 'Q' ? 2 : 3)) bend(shape.at(-1)!, curve);
  }
  return shape;
}

export function ellipse(x: number, y: number, width: number, height = width, degrees = 0): Shape {
  const outline = Array.from({ length: STEPS * 4 }, (_, step): Point => {
    const angle = (step / STEPS / 2) * Math.PI;
    return [x + width * Math.cos(angle), y + height * Math.sin(angle)];
  });
  return turn([outline], degrees, [x, y]);
}

/** A line of some width with round ends. */
export function stroke(notation: string, width: number): Shape {
  const half = width / 2;
  return path(notation).flatMap((line) =>
    line.flatMap((to, index) => {
      const dot = ellipse(...to, half);
      const from = line[index - 1];
      if (!from) return dot;
      const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
      const [dx, dy] = [((to[1] - from[1]) / length) * half, ((from[0] - to[0]) / length) * half];
      const [[ax, ay], [bx, by]] = [from, to];
      const bar: Point[] = [
        [ax + dx, ay + dy],
        [bx + dx, by + dy],
        [bx - dx, by - dy],
        [ax - dx, ay - dy],
      ];
      return [...dot, bar];
    }),
  );
}

export const move = (shape: Shape, dx: number, dy: number): Shape =>
  shape.map((line) => line.map(([x, y]): Point => [x + dx, y + dy]));

export function turn(shape: Shape, degrees: number, [cx, cy]: Point = [50, 50]): Shape {
  const [sin, cos] = [Math.sin((degrees / 180) * Math.PI), Math.cos((degrees / 180) * Math.PI)];
  return shape.map((line) =>
    line.map(([x, y]): Point => [cx + (x - cx) * cos - (y - cy) * sin, cy + (x - cx) * sin + (y - cy) * cos]),
  );
}

/** Makes a picture of the whole sheet smaller and puts its middle at a point. */
export const place = (shape: Shape, [x, y]: Point, size: number): Shape =>
  shape.map((line) => line.map(([px, py]): Point => [x + (px - 50) * size, y + (py - 50) * size]));

function bend(line: Point[], controls: Point[]): void {
  const curve = [line.at(-1)!, ...controls];
  for (let step = 1; step <= STEPS; step += 1) line.push(pointOn(curve, step / STEPS));
}

/** Halves its way down from the control points to the one point of the curve. */
function pointOn(curve: Point[], part: number): Point {
  if (curve.length === 1) return curve[0]!;
  const between = curve
    .slice(1)
    .map(([x, y], index): Point => [
      curve[index]![0] + (x - curve[index]![0]) * part,
      curve[index]![1] + (y - curve[index]![1]) * part,
    ]);
  return pointOn(between, part);
}

const inGroups = <Item>(items: Item[], size: number): Item[][] =>
  Array.from({ length: items.length / size }, (_, index) => items.slice(index * size, (index + 1) * size));
