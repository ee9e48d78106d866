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
/** The strongest tint that text stands on: a colour with "22" behind it. */
const STRONGEST_TINT = 0x22 / 0xff;

const SURFACES = ['background', 'surface', 'surfaceElevated'] as const;
const NEVER_A_TINT = [...SURFACES, 'discoveryBg', 'border', 'text', 'scrim'];

/**
 * A colour of the theme as text. A text doesn't know what it stands on, so its colour is deepened (in the dark: lit up)
 * until it can be read on every surface of the theme, under a tint of any colour. A tint on a tint, as of a counter in a
 * chosen chip, is named.
 */
export function legibleColor(color: string, colors: ThemeColors, secondTint = ''): string {
  const shades = shadesOf(colors);
  const name = color + secondTint;
  const shade = shades.get(name) ?? shadeFor(color, hardestGround(colors, secondTint));
  shades.set(name, shade);
  return shade;
}

/** Nearly every text asks, each time that it renders. */
const shadesOf = perTheme(() => new Map<string, string>());

const groundsOf = perTheme((colors) => {
  const tints = Object.entries(colors).filter(([token]) => !NEVER_A_TINT.includes(token));
  return SURFACES.flatMap((surface) => tints.map(([, tint]) => tinted(colors[surface], tint)));
});

function perTheme<Value>(make: (colors: ThemeColors) => Value) {
  const made = new WeakMap<ThemeColors, Value>();
  return (colors: ThemeColors): Value => {
    const value = made.get(colors) ?? make(colors);
    made.set(colors, value);
    return value;
  };
}

function hardestGround(colors: ThemeColors, secondTint: string): string {
  const grounds = groundsOf(colors).map((ground) => tinted(ground, secondTint));
  const contrasts = grounds.map((ground) => contrastRatio(ground, colors.text));
  return grounds[contrasts.indexOf(Math.min(...contrasts))]!;
}

const tinted = (ground: string, tint: string): string =>
  blendColors({ base: ground, overlay: tint, ratio: STRONGEST_TINT });

/** The nearest one that can be read on the ground, of the same hue. */
function shadeFor(color: string, ground: string): string {
  const end = relativeLuminance(ground) > 0.18 ? depthOf(color) : '#FFFFFF';
  for (let ratio = 0; ratio < 1; ratio += 0.02) {
    const shade = ratio === 0 ? color : blendColors({ base: color, overlay: end, ratio });
    if (contrastRatio(shade, ground) >= LEGIBLE_CONTRAST) return shade;
  }
  return readableOn(ground);
}

/** A pale colour, darkened alone, would turn brown or grey: it loses its own grey too. */
function depthOf(color: string): string {
  const channels = hexToRgb(color) ?? [];
  const grey = Math.min(...channels);
  return `#${channels.map((channel) => hexDigits(Math.round((channel - grey) / 2))).join('')}`;
}

const DARK_TEXT = '#1B1B1B';
const LIGHT_TEXT = '#F0F0F0';

/**
 * The wanted text colour if it can be read on the fill. Else dark text on a light one and light text on a dark one: pure
 * black or white where nothing softer will do.
 */
export function readableOn(fill: string, wanted?: string): string {
  const choices = relativeLuminance(fill) > 0.18 ? [DARK_TEXT, '#000000'] : [LIGHT_TEXT, '#FFFFFF'];
  if (wanted) choices.unshift(wanted);
  return choices.find((text) => contrastRatio(text, fill) >= LEGIBLE_CONTRAST) ?? choices.at(-1)!;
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
