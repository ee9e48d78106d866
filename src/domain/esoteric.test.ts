import {
  addDays,
  calcBiorhythms,
  getBiorhythmForMonth,
  getDailyNumber,
  getLifePathNumber,
  getPersonalDayNumber,
  getZodiacSign,
} from '@ambrel/domain';

/** As the service stores it: midnight UTC of the day. */
const born = (day: string) => new Date(`${day}T00:00:00.000Z`);

test.each([
  ['1990-01-01', 'capricorn'],
  ['1990-01-19', 'capricorn'],
  ['1990-01-20', 'aquarius'],
  ['1992-02-29', 'pisces'],
  ['1990-03-20', 'pisces'],
  ['1990-03-21', 'aries'],
  ['1990-12-21', 'sagittarius'],
  ['1990-12-22', 'capricorn'],
])('who is born on %s is a %s', (day, sign) => {
  expect(getZodiacSign(born(day))).toBe(sign);
});

test.each([
  ['1990-05-15', 3],
  ['1992-11-29', 7], // the parts 11, 11 and 3 stay until they are added
  ['1998-09-04', 22],
])('the life path of %s is %d', (day, number) => {
  expect(getLifePathNumber(born(day))).toBe(number);
});

test('the number of a day keeps master numbers, the personal one does not', () => {
  expect(getDailyNumber(new Date(2024, 2, 9, 23))).toBe(2);
  expect(getDailyNumber(new Date(2024, 11, 29, 1))).toBe(22);
  expect(getPersonalDayNumber(born('1990-05-15'), new Date(2024, 2, 9, 23))).toBe(4);
  expect(getPersonalDayNumber(born('1990-01-01'), new Date(2023, 0, 1))).toBe(2); // by way of 11
});

test.each([
  [0, 0, 0, 0],
  [6, 100, 97, 91],
  [7, 94, 100, 97],
  [14, -63, 0, 46],
  [23, 0, -90, -95], // the sine is a hair below zero here and must not come out as minus zero
])('%d days after the birth the biorhythms are %d, %d and %d', (age, physical, emotional, intellectual) => {
  const evening = addDays(new Date(2024, 1, 20, 22), age);
  expect(calcBiorhythms(born('2024-02-20'), evening)).toEqual({ physical, emotional, intellectual });
});

test('a month of biorhythms has every day, dated locally', () => {
  const month = getBiorhythmForMonth(born('2024-02-01'), 2024, 2);
  expect(month).toHaveLength(29);
  expect(month[0]).toEqual({ date: '2024-02-01', physical: 0, emotional: 0, intellectual: 0 });
});
