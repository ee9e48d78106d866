// Birth dates are stored as midnight UTC of the chosen day, so they are read in UTC.

/** The last day of each sign, month first, in the order of the year. */
const SIGN_ENDS = [
  [1, 19, 'capricorn'],
  [2, 18, 'aquarius'],
  [3, 20, 'pisces'],
  [4, 19, 'aries'],
  [5, 20, 'taurus'],
  [6, 20, 'gemini'],
  [7, 22, 'cancer'],
  [8, 22, 'leo'],
  [9, 22, 'virgo'],
  [10, 22, 'libra'],
  [11, 21, 'scorpio'],
  [12, 21, 'sagittarius'],
] as const;

export type ZodiacSign = (typeof SIGN_ENDS)[number][2];
export type ZodiacElement = 'fire' | 'earth' | 'air' | 'water';

export const ZODIAC_SYMBOLS: Readonly<Record<ZodiacSign, string>> = {
  aries: '\u2648',
  taurus: '\u2649',
  gemini: '\u264A',
  cancer: '\u264B',
  leo: '\u264C',
  virgo: '\u264D',
  libra: '\u264E',
  scorpio: '\u264F',
  sagittarius: '\u2650',
  capricorn: '\u2651',
  aquarius: '\u2652',
  pisces: '\u2653',
};

export const ZODIAC_ELEMENTS: Readonly<Record<ZodiacSign, ZodiacElement>> = {
  aries: 'fire',
  taurus: 'earth',
  gemini: 'air',
  cancer: 'water',
  leo: 'fire',
  virgo: 'earth',
  libra: 'air',
  scorpio: 'water',
  sagittarius: 'fire',
  capricorn: 'earth',
  aquarius: 'air',
  pisces: 'water',
};

export function getZodiacSign(birthDate: Date): ZodiacSign {
  const month = birthDate.getUTCMonth() + 1;
  const day = birthDate.getUTCDate();
  const sign = SIGN_ENDS.find(
    ([endMonth, endDay]) => month < endMonth || (month === endMonth && day <= endDay),
  );
  return sign?.[2] ?? 'capricorn'; // the last days of December
}
