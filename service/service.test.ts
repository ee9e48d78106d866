import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { apiClient, type Cycle } from '@ambrel/api-client';
import { addDays, addToDay, daysFrom, UserGoal } from '@ambrel/domain';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { findAccountByEmail } from './accounts/accounts';
import { historyOf } from './cycles/cycleRecords';
import { lastDayOfStories } from './seeds/storyDays';
import { LocalService } from './service';

const service = startLocalService();

/** A change whose body arrives only once `finish` is called. */
function slowChange(method: string, path: string, change: object) {
  const text = JSON.stringify(change);
  let finish = () => {};
  const body = new ReadableStream({
    start: (stream) => {
      finish = () => {
        stream.enqueue(new TextEncoder().encode(text));
        stream.close();
      };
    },
  });
  const headers = {
    Authorization: `Bearer ${useAuthStore.getState().accessToken}`,
    'Content-Length': String(text.length),
  };
  const init = { method, headers, body, duplex: 'half' } as RequestInit;
  const answer = service.app.fetch(new Request(`http://localhost/api/v1${path}`, init));
  return { finish, answer };
}

const aMoment = () => new Promise((resolve) => setTimeout(resolve, 20));

it('keeps what she changed while a slow change was on its way', async () => {
  await signIn('tracking@example.com');
  const slow = slowChange('PATCH', '/users/profile', { displayName: 'Maria' });
  await aMoment();
  await apiClient.patch('/users/me/goal', { goal: UserGoal.PREGNANCY });
  slow.finish();
  await slow.answer;
  expect((await apiClient.get('/auth/me')).data).toMatchObject({
    displayName: 'Maria',
    goal: UserGoal.PREGNANCY,
  });
});

it('lets no slow change bring a deleted account back', async () => {
  await signIn('tracking@example.com');
  const { id } = (await apiClient.get('/auth/me')).data;
  const slow = slowChange('PUT', '/daily-logs/2026-01-01', { notes: 'late' });
  await aMoment();
  await apiClient.delete('/users/me');
  slow.finish();
  expect((await slow.answer).status).toBe(401);
  expect(service.store.everythingOf(id)).toEqual({});
});

it('refuses a body without end', async () => {
  const notes = 'x'.repeat(3_000_000);
  await expect(apiClient.post('/auth/login', { notes })).rejects.toMatchObject({ response: { status: 413 } });
});

it('finds the demo accounts on their day when it starts again later', () => {
  const folder = mkdtempSync(join(tmpdir(), 'ambrel-'));
  const dayOfCycle = (running: LocalService) => {
    const { id } = findAccountByEmail(running, 'tracking@example.com')!;
    const today = lastDayOfStories(running);
    const cycles: Cycle[] = historyOf({ service: running, owner: id, today }).cycles;
    return { today, day: daysFrom(cycles.at(-1)!.startDate, today) + 1 };
  };
  const first = dayOfCycle(new LocalService({ folder }));

  const inFortyDays = addDays(new Date(), 40); // by the calendar: the clocks may change until then
  jest.spyOn(Date, 'now').mockReturnValue(inFortyDays.getTime());
  const later = dayOfCycle(new LocalService({ folder }));
  jest.restoreAllMocks();
  expect(first.day).toBe(12);
  expect(later).toEqual({ today: addToDay(first.today, 40), day: 12 });
});
