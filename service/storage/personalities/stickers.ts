/*
 * Builds a round portrait for a personality type as layers from back to front. The type picks the
 * palette and the emblem, and the style turns the palette into the colour of each part, so a new
 * style needs only an entry in STYLES and, if wanted, a backdrop. Whatever may reach past the disc
 * is cut off with inside.
 */
import type { Layer } from '../../drawing/draw';
import { ellipse, path, place, stroke, type Shape } from '../../drawing/shapes';
import { EMBLEMS } from './emblems';
import { paletteOf, type Palette } from './palette';

export type StickerStyle = 'dark' | 'real' | 'ethereal';

interface Colors {
  sky: string;
  skin: string;
  cheeks: string;
  hair: string;
  clothes: string;
  lines: string;
  badge: string;
  emblem: string;
}

const STYLES: Record<StickerStyle, (palette: Palette) => Colors> = {
  dark: ({ night, main, deep, accent, light }) => ({
    sky: night,
    skin: light,
    cheeks: `${main}99`,
    hair: deep,
    clothes: main,
    lines: night,
    badge: accent,
    emblem: night,
  }),
  real: ({ light, main, deep }) => ({
    sky: light,
    skin: '#eebf9f',
    cheeks: '#e0806f80',
    hair: '#5c3a2e',
    clothes: main,
    lines: '#4a2d25',
    badge: deep,
    emblem: '#ffffff',
  }),
  // The sky is see-through here, which is why sticker takes just its first seven characters for
  // the rim of the badge: without the b0 the rim is opaque and hides the clothes behind it.
  ethereal: ({ light, main, accent, deep }) => ({
    sky: `${light}b0`,
    skin: '#fdf3f0',
    cheeks: `${main}66`,
    hair: `${main}c0`,
    clothes: `${accent}d0`,
    lines: deep,
    badge: '#ffffff',
    emblem: main,
  }),
};

const DISC = ellipse(50, 50, 47);
const HEAD = ellipse(50, 41, 16, 18);
/**
 * Runs down to 104, past the disc's lower edge at 97, so it has to be drawn inside DISC.
 */
const SHOULDERS = path('M16 104 C16 74 34 68 50 68 C66 68 84 74 84 104');
const NECK = path('M43 54 L57 54 L58 70 Q50 76 42 70 Z');
const SMILE = stroke('M44.5 48 Q50 53 55.5 48', 1.6);

/**
 * Goes behind the shoulders and the head, while the fringe is painted over the forehead later.
 * Short hair needs just the one layer in front.
 */
const LONG_HAIR = path(
  'M50 17 C27 16 25 38 28 52 C29 66 24 72 26 80 C36 84 64 84 74 80 C76 72 71 66 72 52 C75 38 73 16 50 17',
);
const FRINGE = path('M33 42 C32 26 42 20 51 20 C62 20 69 28 67 42 C63 38 60 34 58 29 C52 36 42 38 33 42');
const SHORT_HAIR = path(
  'M32 41 C29 22 40 16 52 17 C66 18 71 28 68 41 C66 36 64 33 62 31 C54 33 44 31 38 30 C35 33 33 37 32 41',
);

/** Someone of this type, with what stands for her or him. */
export function sticker(type: string, style: StickerStyle, isMale: boolean): Layer[] {
  // The palette depends on the last two letters alone, so INTJ and ESTJ share their colours and
  // differ by the emblem.
  const palette = paletteOf(type);
  const colors = STYLES[style](palette);
  return [
    { shape: DISC, color: colors.sky },
    ...backdrop(style, palette),
    ...(isMale ? [] : [{ shape: LONG_HAIR, color: colors.hair, inside: DISC }]),
    { shape: SHOULDERS, color: colors.clothes, inside: DISC },
    { shape: NECK, color: colors.skin },
    { shape: HEAD, color: colors.skin },
    { shape: [...ellipse(40, 46, 3, 2), ...ellipse(60, 46, 3, 2)], color: colors.cheeks },
    { shape: [...ellipse(44, 41, 1.7, 2.2), ...ellipse(56, 41, 1.7, 2.2), ...SMILE], color: colors.lines },
    { shape: isMale ? SHORT_HAIR : FRINGE, color: colors.hair },
    { shape: ellipse(76, 77, 19), color: colors.sky.slice(0, 7) },
    { shape: ellipse(76, 77, 16.5), color: colors.badge },
    { shape: place(EMBLEMS[type]!, [76, 77], 0.2), color: colors.emblem },
  ];
}

function backdrop(style: StickerStyle, { accent, main }: Palette): Layer[] {
  // Each entry is x, y and radius; flatMap joins the circles into one shape, so that they make a
  // single layer.
  const stars: Shape = [
    [22, 30, 1.2],
    [30, 18, 0.8],
    [72, 20, 1.3],
    [82, 36, 0.9],
    [16, 48, 0.8],
    [63, 11, 0.8],
    [84, 52, 1],
  ].flatMap(([x, y, size]) => ellipse(x!, y!, size!));
  if (style === 'dark') return [{ shape: stars, color: accent }];
  if (style === 'ethereal') {
    // Two discs of the same see-through white: each covers about 31 percent, so the inner 32
    // units, where both lie, come to about 53 percent and glow more than the rim.
    return [40, 32].map((radius) => ({ shape: ellipse(50, 42, radius), color: '#ffffff50', inside: DISC }));
  }
  // A mound whose top is at 104 - 40 = 64. It is wider than the disc, which cuts it off.
  return [{ shape: ellipse(50, 104, 52, 40), color: `${main}40`, inside: DISC }];
}
