import { blendColors, withOpacity } from './colors';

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
