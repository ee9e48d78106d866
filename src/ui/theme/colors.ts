import type { ThemeColors } from './types';

const HEX_COLOR = /^#[\da-f]{6}$/i;

interface Blend {
  base: string;
  overlay: string;
  /** 0 gives the base, 1 the overlay. */
  ratio: number;
}

/** Mixes two colours into an opaque one. What is not a plain hex colour can't be mixed and leaves the base as it is. */
export function blendColors({ base, overlay, ratio }: Blend): string {
  if (!HEX_COLOR.test(base) || !HEX_COLOR.test(overlay)) return base;

  const share = clampToShare(ratio);
  const over = hexToRgb(overlay)!;
  const mixed = hexToRgb(base)!.map((channel, i) => Math.round(channel * (1 - share) + over[i]! * share));
  return `#${mixed.map(hexDigits).join('')}`;
}

/** The colour with two digits of alpha behind it. What is not a plain hex colour comes back as it is. */
export function withOpacity(color: string, alpha: number): string {
  return HEX_COLOR.test(color) ? color + hexDigits(Math.round(clampToShare(alpha) * 255)) : color;
}

const LEGIBLE_CONTRAST = 4.5;

/** A theme's light colours mark areas and icons. As text on a card they need some of the text's own colour. */
export function legibleColor(color: string, { text, surfaceElevated }: ThemeColors): string {
  const shades = [0, 0.2, 0.4, 0.6, 0.8].map((ratio) => blendColors({ base: color, overlay: text, ratio }));
  return shades.find((shade) => contrastRatio(shade, surfaceElevated) >= LEGIBLE_CONTRAST) ?? text;
}

/** Dark text on a light fill, light text on a dark one. */
export function readableOn(fill: string): string {
  return relativeLuminance(fill) > 0.18 ? '#1B1B1B' : '#F0F0F0';
}

/** How well one colour can be told from the other: from 1 for equal ones to 21 for black on white. */
export function contrastRatio(a: string, b: string): number {
  const [darker = 0, lighter = 0] = [relativeLuminance(a), relativeLuminance(b)].sort((x, y) => x - y);
  return (lighter + 0.05) / (darker + 0.05);
}

/** How bright a colour looks, from 0 for black (and what is no hex colour) to 1 for white. */
export function relativeLuminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = (hexToRgb(color) ?? []).map((channel) => {
    const share = channel / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Red, green and blue of "#RRGGBB" or "#RGB", from 0 to 255. */
export function hexToRgb(color: string): number[] | null {
  const digits = color.replace('#', '');
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  if (!/^[\da-f]{6}$/i.test(full)) return null;
  return [0, 2, 4].map((start) => parseInt(full.slice(start, start + 2), 16));
}

const clampToShare = (value: number): number => Math.min(Math.max(value, 0), 1);

const hexDigits = (channel: number): string => channel.toString(16).padStart(2, '0').toUpperCase();
