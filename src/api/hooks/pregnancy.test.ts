/*
 * Follows a pregnancy through the hooks and the local service: its start, its end or removal, and
 * the weight, checklist and photos that hang on it. Hooks are rendered together where a mutation
 * must show in a query. Plain requests through `answer` look at what the service itself holds,
 * past the query cache. The checklist test also steers the service, holding back one request and
 * failing others, to catch the state between a tap and its answer.
 */
import {
  ApiProvider,
  apiClient,
  queryClient,
  useBumpPhotos,
  useCompleteChecklistItem,
  useCreatePregnancy,
  useEndPregnancy,
  usePregnancyChecklist,
  usePregnancyWeekInfo,
  useUpdateGoal,
  useUploadBumpPhoto,
  useUpsertDailyLog,
  useWeightCorridor,
  type BumpPhoto,
  type CalendarDay,
  type PregnancyChecklist,
} from '@ambrel/api-client';
import { addToDay, formatDate, PregnancyOutcome, UserGoal } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

/**
 * Kept for its two handles: `app.request` opens picture links directly, and `test` holds or fails
 * chosen routes.
 */
const service = startLocalService();
const inDays = (days: number) => addToDay(formatDate(new Date()), days);

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;
const answer = async <Answer>(url: string) => (await apiClient.get<Answer>(url)).data;
const goal = async () => (await answer<{ goal: UserGoal }>('/auth/me')).goal;
/**
 * Asks for a range of one day, so the first entry is today.
 */
const calendarToday = async () =>
  (await answer<CalendarDay[]>(`/calendar?startDate=${inDays(0)}&endDate=${inDays(0)}`))[0]!;

it.each([
  [PregnancyOutcome.LOSS, UserGoal.TRACKING],
  [PregnancyOutcome.BIRTH, UserGoal.POSTPARTUM],
])('counts the weeks of a new pregnancy, until the day of its end: %s', async (outcome, nextGoal) => {
  await signIn('trying@example.com');
  const pregnancy = render(() => ({
    week: usePregnancyWeekInfo(),
    create: useCreatePregnancy(),
    end: useEndPregnancy(),
  }));
  await waitFor(() => expect(pregnancy.current.week.data).toBeNull());

  // A pregnancy is counted as 280 days. With 195 left, 85 have passed, which is 12 full weeks and
  // one day, so she is in week 13.
  await act(() => pregnancy.current.create.mutateAsync({ dueDate: inDays(195) }));
  await waitFor(() => expect(pregnancy.current.week.data).toMatchObject({ currentWeek: 13, trimester: 2 }));
  expect(await goal()).toBe(UserGoal.PREGNANT);
  // While she is pregnant the calendar shows the week instead of a cycle phase or fertile days,
  // and there is no prediction either.
  expect(await calendarToday()).toMatchObject({ pregnancyWeek: 13, phase: null, isFertile: false });
  expect(await answer('/predictions/current')).toBeNull();

  await act(() => pregnancy.current.end.mutateAsync({ outcome }));
  await waitFor(() => expect(pregnancy.current.week.data).toBeNull());
  expect(await goal()).toBe(nextGoal);
  // After the end the field is absent from the day, not null as the week info is.
  expect((await calendarToday()).pregnancyWeek).toBeUndefined();
});

// Both ways are plain requests without a hook, so the clearing up has to happen in the service.
it.each([
  ['the record is deleted', () => apiClient.delete('/pregnancy')],
  ['she chooses another goal', () => apiClient.patch('/users/me/goal', { goal: UserGoal.TRACKING })],
])('leaves nothing of a pregnancy when %s', async (_way, leave) => {
  await signIn('pregnant@example.com');
  // The link is taken beforehand, as the list is empty afterwards. That it opens now gives the 404
  // at the end its meaning.
  const [photo] = await answer<BumpPhoto[]>('/pregnancy/bump-photos');
  expect((await service.app.request(photo!.imageUrl)).status).toBe(200);

  await leave();
  expect(await goal()).toBe(UserGoal.TRACKING);
  expect(await answer('/pregnancy')).toBeNull();
  expect(await answer('/pregnancy/bump-photos')).toEqual([]);
  expect(await answer('/pregnancy/kick-counter/sessions')).toEqual([]);
  expect(await answer('/pregnancy/checklist')).toMatchObject({ completedCount: 0 });
  expect(await answer('/notifications')).toEqual({ items: [] }); // nor a word of its weeks
  expect((await service.app.request(photo!.imageUrl)).status).toBe(404);
});

it('shows nothing more of a pregnancy that she left for another goal', async () => {
  await signIn('pregnant@example.com');
  const screen = render(() => ({ photos: useBumpPhotos(), leave: useUpdateGoal() }));
  await waitFor(() => expect(screen.current.photos.data).toHaveLength(4));

  // Changing the goal goes through the user, not the pregnancy, and must still refresh the photos
  // on screen.
  act(() => screen.current.leave.mutate({ goal: UserGoal.TRACKING }));
  await waitFor(() => expect(screen.current.photos.data).toEqual([]));
});

it('knows a weight in the corridor as soon as it is logged', async () => {
  await signIn('pregnant@example.com');
  const screen = render(() => ({ corridor: useWeightCorridor(), save: useUpsertDailyLog() }));
  await waitFor(() => expect(screen.current.corridor.data).toBeTruthy());

  // The weight is saved with the daily log, so that change has to reach the corridor as well. 99
  // kg lies above it for the sample pregnancy.
  act(() => screen.current.save.mutate({ date: inDays(0), weightKg: 99 }));
  await waitFor(() => expect(screen.current.corridor.data).toHaveProperty('status', 'above'));
});

it('ticks a task at once, and takes the tick back when it could not be saved', async () => {
  await signIn('pregnant@example.com');
  const list = render(() => ({ checklist: usePregnancyChecklist(), complete: useCompleteChecklistItem() }));
  // A function, because each render brings a new list; a stored item would stay as it was.
  const item = () => list.current.checklist.data?.items.find(({ id }) => id === 'baby-registry');
  await waitFor(() => expect(item()?.completed).toBe(false));
  const before = list.current.checklist.data!;

  const task = { method: 'POST', path: '/pregnancy/checklist/baby-registry' };
  // The POST stays open until `refuse()` is called and then answers 500, which leaves time to see
  // the tick before the failure.
  const refuse = service.test.hold({ ...task, status: 500 });
  // With the reads failing too, no fresh checklist can hide a missing rollback: the old state can
  // only come from the cache change being undone.
  service.test.fail({ method: 'GET', path: '/pregnancy/checklist', status: 500, times: 9 });
  act(() => list.current.complete.mutate('baby-registry'));
  await waitFor(() => expect(item()?.completed).toBe(true));
  expect(list.current.checklist.data?.completedCount).toBe(before.completedCount + 1);

  refuse();
  await waitFor(() => expect(list.current.complete.isError).toBe(true));
  // Compares the whole checklist, so the count and `completedAt` must be back as well, not just
  // the box.
  expect(queryClient.getQueryData<PregnancyChecklist>(['pregnancy-checklist'])).toEqual(before);
});

it('keeps a bump photo and shows it by its link', async () => {
  await signIn('pregnant@example.com');
  const photos = render(() => ({ list: useBumpPhotos(), upload: useUploadBumpPhoto() }));
  await waitFor(() => expect(photos.current.list.data).toHaveLength(4));

  // The picture travels in the address itself. Its 12 base64 characters, one of them padding,
  // carry 8 bytes, the length expected at the end.
  const file = {
    uri: 'data:image/png;base64,iVBORw0KGgo=',
    type: 'image/png',
    name: 'bump-photo-week-24.png',
  };
  await act(() => photos.current.upload.mutateAsync({ file, week: 24 }));
  await waitFor(() => expect(photos.current.list.data).toHaveLength(5));

  // Photos are listed oldest first, so the new one is last.
  const newest = photos.current.list.data!.at(-1)!;
  expect(newest.week).toBe(24);
  const picture = await service.app.request(newest.imageUrl);
  expect((await picture.arrayBuffer()).byteLength).toBe(8);
});
