/*
 * Checks through the assistant's answer to a fertility question when a contraceptive method counts
 * as reliable and when it is doubted.
 */
import { apiClient } from '@ambrel/api-client';
import { addToDay, ContraceptionMethodType, formatDate } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();
/**
 * A negative count lies ahead: daysAgo(-1) is tomorrow.
 */
const daysAgo = (days: number) => addToDay(formatDate(new Date()), -days);
const { COC, POP, IMPLANT, INJECTION } = ContraceptionMethodType;

// The injection is 98 days old, more than the 91 allowed. Pills missed 8 and 9 days ago no longer
// count, as the last is over 7 days back.
it.each([
  ['an implant', { type: IMPLANT, expiryDate: daysAgo(-1) }, [], 'no fertile days to foretell'],
  ['an expired implant', { type: IMPLANT, expiryDate: daysAgo(1) }, [], 'has expired'],
  ['an injection of 14 weeks ago', { type: INJECTION, startDate: daysAgo(98) }, [], 'is overdue'],
  ['one missed pill', { type: COC }, [3], 'no fertile days to foretell'],
  ['two of them', { type: COC }, [3, 4], 'You have missed'],
  ['two of them, and a week of pills since', { type: COC }, [8, 9], 'no fertile days to foretell'],
  ['a missed mini pill', { type: POP }, [2], 'You have missed'],
])('promises protection only where it can be relied on: with %s', async (_what, method, missed, answer) => {
  await signIn('tracking@example.com');
  // A case's own startDate replaces the 50 days, because the method is spread last.
  await apiClient.post('/contraception/methods', { startDate: daysAgo(50), ...method });
  for (const days of missed)
    await apiClient.post('/contraception/intake', { date: daysAgo(days), taken: false });
  const { data } = await apiClient.post('/ai/smart-log/message/sync', { content: 'When am I fertile?' });
  expect(data.text).toContain(answer);
});
