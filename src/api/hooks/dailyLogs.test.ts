/*
 * Exercises the daily log hooks against a local service: partial saves, changes worked out from
 * the stored day, deletion, and tests with a picture. Some cases go past the hooks, with apiClient
 * or the service itself, to play another device or to see what is really stored. Others watch the
 * query cache, through mounted hooks or directly, because a change has to show up there without a
 * new mount.
 */
import {
  ApiProvider,
  apiClient,
  queryClient,
  useAnswerBleeding,
  useChangeDay,
  useCurrentPrediction,
  useDailyLog,
  untilChangesEnd,
  useDeleteDailyLog,
  useUploadTestPhoto,
  useUpsertDailyLog,
  type DailyLog,
  type DayChange,
} from '@ambrel/api-client';
import { BleedingIntensity, flowOf, formatDate, hasPeriod, TestPhotoType } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const today = formatDate(new Date());
const PIXEL = 'data:image/png;base64,iVBORw0KGgo=';

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

it('changes only what a save names', async () => {
  await signIn('tracking@example.com');
  const day = render(() => ({ log: useDailyLog(today), save: useUpsertDailyLog() }));
  await waitFor(() => expect(day.current.log.data?.moods).toHaveLength(1));
  const before = day.current.log.data!;

  const save = (change: DayChange) => act(() => day.current.save.mutateAsync({ date: today, ...change }));
  await save({ stressLevel: 5 });
  await waitFor(() => expect(day.current.log.data).toEqual({ ...before, stressLevel: 5 }));

  // Null clears one value and the empty list replaces the stored moods, while stressLevel, which
  // is not named here, must still be 5 from the save before.
  await save({ temperature: null, moods: [] });
  await waitFor(() =>
    expect(day.current.log.data).toEqual({ ...before, stressLevel: 5, temperature: null, moods: [] }),
  );
});

it('is stored before she is signed out, though the day is read first', async () => {
  await signIn('tracking@example.com');
  const day = render(useChangeDay);
  // useChangeDay sends a GET and then a PUT. With a delay of 50 ms on both, untilChangesEnd has to
  // last through the two of them. It is the only thing to wait for, as mutate returns no promise.
  for (const method of ['GET', 'PUT'])
    service.test.fail({ method, path: `/daily-logs/${today}`, delayMs: 50 });
  await act(async () => {
    day.current.mutate({ date: today, change: () => ({ notes: 'Tired' }) });
    await untilChangesEnd();
  });
  expect((await apiClient.get<DailyLog>(`/daily-logs/${today}`)).data.notes).toBe('Tired');
});

it('works out what she answers about her bleeding from the day as another device has left it', async () => {
  await signIn('fresh@example.com');
  const day = render(() => ({ log: useDailyLog(today), answer: useAnswerBleeding() }));
  await waitFor(() => expect(day.current.log.data).toBeNull());
  // Written past the hooks, so the cached log is still null. The answer has to be worked out from
  // HEAVY, which changeDay learns only by reading the day again.
  await apiClient.put(`/daily-logs/${today}`, { bleedingIntensity: 'HEAVY' });
  await act(() => day.current.answer.mutateAsync({ date: today, answer: hasPeriod(true) }));
  await waitFor(() =>
    expect(day.current.log.data).toMatchObject({ bleedingIntensity: 'HEAVY', isPeriodStart: true }),
  );
});

it('fetches the prediction again after a save, even when no screen shows it', async () => {
  await signIn('tracking@example.com');
  const prediction = renderHook(useCurrentPrediction, { wrapper: ApiProvider });
  await waitFor(() => expect(prediction.result.current.data).toBeTruthy());
  const before = prediction.result.current.data!;
  // Without its hook the prediction has no observer, and by default TanStack Query refetches only
  // active queries on an invalidation. The new value is therefore looked up in the cache itself.
  prediction.unmount();

  const save = render(useUpsertDailyLog);
  act(() => save.current.mutate({ date: today, ...flowOf(BleedingIntensity.MEDIUM, true) }));

  await waitFor(() =>
    expect(queryClient.getQueryData<typeof before>(['predictions', 'current'])?.predictedStart).not.toBe(
      before.predictedStart,
    ),
  );
});

it('shows a deleted day as empty where it is still on screen', async () => {
  await signIn('tracking@example.com');
  const day = render(() => ({ log: useDailyLog(today), remove: useDeleteDailyLog() }));
  await waitFor(() => expect(day.current.log.data).toBeTruthy());

  act(() => day.current.remove.mutate(today));
  await waitFor(() => expect(day.current.log.data).toBeNull());
});

it('keeps a test with its picture, and shows the picture for an hour', async () => {
  await signIn('trying@example.com');
  const upload = render(useUploadTestPhoto);
  // The name ends in .jpg while the type says PNG, so the Content-Type expected below shows that
  // the ending does not decide it.
  const photo = { uri: PIXEL, type: 'image/png', name: 'test-photo-1.jpg' };
  const stored = await act(() =>
    upload.current.mutateAsync({
      date: today,
      photo,
      testType: TestPhotoType.OVULATION,
      lineIntensity: 0,
      notes: '',
    }),
  );
  // Zero is a reading and must survive: the upload leaves the intensity out only for null, so 0
  // goes out as '0'. Empty notes are falsy, are not sent, and come back as null.
  expect(stored).toMatchObject({ testType: 'OVULATION', lineIntensity: 0, notes: null });

  const { data: log } = await apiClient.get<DailyLog>(`/daily-logs/${today}`);
  const [{ imageUrl }] = log.testPhotos as [DailyLog['testPhotos'][number]];
  const picture = await service.app.request(imageUrl);
  expect(picture.headers.get('Content-Type')).toBe('image/png');
  // Twelve base64 characters with one padding sign hold 12 / 4 * 3 - 1 = 8 bytes, the full length
  // of PIXEL.
  expect((await picture.arrayBuffer()).byteLength).toBe(8);

  // 61 * 60_000 is 3,660,000 ms, one minute past the hour for which the picture can be fetched.
  service.test.clockOffset = 61 * 60_000;
  expect((await service.app.request(imageUrl)).status).toBe(403);
});
