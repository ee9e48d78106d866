import { blendColors, contrastRatio, legibleColor, readableOn, withOpacity } from './colors';
import * as themes from './definitions';
import type { ThemeColors } from './types';

it.each([
  ['#BE3F52', 0.5, '#BE3F5280'], // 127.5 goes up
  ['#be3f52', 0.12, '#be3f521F'],
  ['#BE3F52', 1.7, '#BE3F52FF'],
  ['#BE3F52', -1, '#BE3F5200'],
  ['rgba(0,0,0,0.45)', 0.5, 'rgba(0,0,0,0.45)'], // the scrim has an alpha of its own
])('gives %s an opacity of %s', (color, alpha, expected) => {
  expect(withOpacity(color, alpha)).toBe(expected);
});

it.each([
  ['#FFFFFF', '#000000', 0.5, '#808080'],
  ['#ffffff', '#000000', -1, '#FFFFFF'],
  ['#352D3D', '#D2A8C6', 0.06, '#3E3445'], // a selected card in the dark
  ['rgba(0,0,0,0.45)', '#000000', 0.5, 'rgba(0,0,0,0.45)'],
  ['#fff', '#000000', 0.5, '#fff'],
])('blends %s with %s by %s', (base, overlay, ratio, expected) => {
  expect(blendColors({ base, overlay, ratio })).toBe(expected);
});

const looks = Object.values(themes).flatMap(({ name, light, dark }): [string, ThemeColors][] => [
  [`${name}, light`, light],
  [`${name}, dark`, dark],
]);

describe.each(looks)('in %s', (_, { scrim, border, ...colors }) => {
  const { background, surface, surfaceElevated, discoveryBg, text, ...tints } = colors;
  const inks = { text, ...tints };
  const tint = (base: string, overlay: string) => blendColors({ base, overlay, ratio: 0x22 / 0xff });
  const look = { ...colors, scrim, border };

  it('can read every colour as text, on every surface and every tint', () => {
    const plain = [background, surface, surfaceElevated];
    const grounds = [
      discoveryBg,
      ...plain,
      ...plain.flatMap((base) => Object.values(tints).map((over) => tint(base, over))),
    ];
    const pale = Object.entries(inks).flatMap(([ink, color]) =>
      grounds
        .filter((ground) => contrastRatio(legibleColor(color, look), ground) < 4.5)
        .map((ground) => `${ink} on ${ground}`),
    );
    expect(pale).toEqual([]);
  });

  it('can read a counter in a chosen chip, which lies on two tints', () => {
    const pale = Object.entries(tints).filter(([, color]) => {
      const ground = tint(tint(surfaceElevated, color), color);
      return contrastRatio(legibleColor(color, look, color), ground) < 4.5;
    });
    expect(pale).toEqual([]);
  });

  it('can read the text on every fill', () => {
    const pale = Object.entries(inks).filter(([, fill]) => contrastRatio(readableOn(fill), fill) < 4.5);
    expect(pale).toEqual([]);
  });
});
