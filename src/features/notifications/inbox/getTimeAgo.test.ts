import { t, type TextKey, type TextParams } from '@ambrel/domain';

import { getTimeAgo } from './getTimeAgo';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const english = (key: TextKey, params?: TextParams) => t('en', key, params);

it.each([
  [-MINUTE, 'just now'], // her clock is slow
  [59_000, 'just now'],
  [59 * MINUTE, '59m ago'],
  [HOUR, '1h ago'],
  [DAY, '1d ago'],
  [7 * DAY - MINUTE, '6d ago'],
  [7 * DAY, new Date(Date.now() - 7 * DAY).toLocaleDateString()],
])('says of something %i ms old: %s', (age, text) => {
  expect(getTimeAgo(new Date(Date.now() - age).toISOString(), english)).toBe(text);
});
