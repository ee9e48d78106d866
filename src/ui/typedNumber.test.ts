import { parseTypedNumber } from '@/ui';

test.each([
  ['49,5', 49.5],
  ['49.5', 49.5],
  [' 36, ', 36], // she is still typing
  ['-0,4', -0.4],
  ['٣٦٫٦', 36.6],
  ['۱۲۰', 120],
  ['५९.५', 59.5],
  ['', null],
  ['1.234,5', null],
  ['36,6 °C', null],
])('"%s" is the number %s', (text, number) => {
  expect(parseTypedNumber(text)).toBe(number);
});
