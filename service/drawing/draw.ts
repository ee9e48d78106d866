import { toPng } from './png';
import type { Shape } from './shapes';

/** One flat colour of a picture. Later layers cover earlier ones. */
export interface Layer {
  shape: Shape;
  /** "#rrggbb", or "#rrggbbaa" to let what is below shine through. */
  color: string;
  /** Leaves out what lies outside of this shape. */
  inside?: Shape;
}

const SHEET = 100;
const PIXELS = 384;
const LINES_A_PIXEL = 4;

/** A picture with a clear background. PNG, because the phone's own image view shows no vector pictures. */
export function draw(layers: Layer[]): Buffer {
  const pixels = new Uint8ClampedArray(PIXELS * PIXELS * 4);
  for (const { shape, color, inside } of layers) {
    const cover = coverage(shape);
    const mask = inside && coverage(inside);
    paint(pixels, mask ? cover.map((part, index) => part * mask[index]!) : cover, color);
  }
  return toPng(pixels, PIXELS);
}

function paint(pixels: Uint8ClampedArray, cover: Float32Array, color: string): void {
  const [red, green, blue, alpha = 255] = Buffer.from(color.slice(1), 'hex');
  const channels = [red!, green!, blue!];
  // plain loops: this runs for every pixel of every layer
  for (let index = 0; index < cover.length; index += 1) {
    if (cover[index] === 0) continue;
    const at = index * 4;
    const above = Math.min(cover[index]!, 1) * (alpha / 255);
    const below = (pixels[at + 3]! / 255) * (1 - above);
    for (let channel = 0; channel < 3; channel += 1) {
      const mixed = channels[channel]! * above + pixels[at + channel]! * below;
      pixels[at + channel] = mixed / (above + below);
    }
    pixels[at + 3] = (above + below) * 255;
  }
}

interface Crossing {
  x: number;
  direction: 1 | -1;
}

/** How much of each pixel the shape covers, from 0 to 1. */
function coverage(shape: Shape): Float32Array {
  const cover = new Float32Array(PIXELS * PIXELS);
  scanLines(shape).forEach((crossings, line) => {
    const row = Math.floor(line / LINES_A_PIXEL) * PIXELS;
    let winding = 0;
    let start = 0;
    for (const { x, direction } of crossings.sort((a, b) => a.x - b.x)) {
      if (winding === 0) start = x;
      winding += direction;
      if (winding === 0) fillSpan(cover, row, start, x);
    }
  });
  return cover;
}

/** Where the outlines cross each line of the picture, on their way down (1) or up (-1). */
function scanLines(shape: Shape): Crossing[][] {
  const scale = PIXELS / SHEET;
  const lines = Array.from({ length: PIXELS * LINES_A_PIXEL }, (): Crossing[] => []);
  const lineBelow = (y: number) => Math.max(Math.ceil(y * scale * LINES_A_PIXEL - 0.5), 0);

  for (const outline of shape) {
    outline.forEach((end, index) => {
      const start = outline.at(index - 1)!;
      const [[topX, topY], [bottomX, bottomY]] = start[1] < end[1] ? [start, end] : [end, start];
      const last = Math.min(lineBelow(bottomY), lines.length);
      for (let line = lineBelow(topY); line < last; line += 1) {
        const part = ((line + 0.5) / LINES_A_PIXEL / scale - topY) / (bottomY - topY);
        const x = (topX + (bottomX - topX) * part) * scale;
        lines[line]!.push({ x, direction: start[1] < end[1] ? 1 : -1 });
      }
    });
  }
  return lines;
}

function fillSpan(cover: Float32Array, row: number, start: number, end: number): void {
  const [from, to] = [Math.max(start, 0), Math.min(end, PIXELS)];
  for (let x = Math.floor(from); x < to; x += 1) {
    cover[row + x]! += (Math.min(to, x + 1) - Math.max(from, x)) / LINES_A_PIXEL;
  }
}
