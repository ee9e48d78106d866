// The birth date is read in UTC, where it is stored as midnight of the chosen day; the current day is the local one.

const MASTER_NUMBERS = [11, 22, 33];

export function getLifePathNumber(birthDate: Date): number {
  const parts = [birthDate.getUTCDate(), birthDate.getUTCMonth() + 1, birthDate.getUTCFullYear()];
  return reduce(sum(parts.map(reduce)));
}

export function getDailyNumber(day: Date): number {
  return reduce(localDigits(day));
}

export function getPersonalDayNumber(birthDate: Date, day: Date): number {
  const birthDigits = digitSum(birthDate.getUTCMonth() + 1) + digitSum(birthDate.getUTCDate());
  return reduceFully(birthDigits + localDigits(day));
}

function localDigits(day: Date): number {
  return sum([day.getFullYear(), day.getMonth() + 1, day.getDate()].map(digitSum));
}

/** Digit sums down to one digit, stopping at a master number. */
function reduce(value: number): number {
  return value <= 9 || MASTER_NUMBERS.includes(value) ? value : reduce(digitSum(value));
}

function reduceFully(value: number): number {
  return value <= 9 ? value : reduceFully(digitSum(value));
}

function digitSum(value: number): number {
  return sum([...String(value)].map(Number));
}

function sum(values: number[]): number {
  return values.reduce((total, value) => total + value, 0);
}
