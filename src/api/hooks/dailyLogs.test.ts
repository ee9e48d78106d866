import {
  ApiProvider,
  apiClient,
  queryClient,
  useConfirmPeriod,
  useCurrentPrediction,
  useDailyLog,
  useDeleteDailyLog,
  useUploadTestPhoto,
  useUpsertDailyLog,
  type DailyLog,
  type DailyLogChange,
} from '@ambrel/api-client';
import { BleedingIntensity, formatDate, TestPhotoType } from '@ambrel/domain';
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

  const save = (change: Partial<DailyLogChange>) =>
    act(() => day.current.save.mutateAsync({ date: today, ...change }));
  await save({ noBleedingConfirmed: true });
  expect(day.current.log.data).toEqual({ ...before, noBleedingConfirmed: true });

  await save({ temperature: null, moods: [] });
  expect(day.current.log.data).toEqual({
    ...before,
    noBleedingConfirmed: true,
    temperature: null,
    moods: [],
  });
});

it.each([
  ['writes a medium flow', {}, true, { bleedingIntensity: 'MEDIUM', isPeriodStart: true }],
  [
    'marks the start of a known flow',
    { bleedingIntensity: 'HEAVY' },
    true,
    { bleedingIntensity: 'HEAVY', isPeriodStart: true },
  ],
  [
    'takes no start back',
    { bleedingIntensity: 'LIGHT', isPeriodStart: true },
    false,
    { bleedingIntensity: 'LIGHT', isPeriodStart: true },
  ],
])('a period that she confirms %s', async (_, stored, isPeriodStart, expected) => {
  await signIn('fresh@example.com');
  await apiClient.put(`/daily-logs/${today}`, { stressLevel: 2, ...stored });
  const confirm = render(useConfirmPeriod);
  await act(() => confirm.current.mutateAsync({ date: today, isPeriodStart }));
  expect((await apiClient.get(`/daily-logs/${today}`)).data).toMatchObject(expected);
});

it('fetches the prediction again after a save, even when no screen shows it', async () => {
  await signIn('tracking@example.com');
  const prediction = renderHook(useCurrentPrediction, { wrapper: ApiProvider });
  await waitFor(() => expect(prediction.result.current.data).toBeTruthy());
  const before = prediction.result.current.data!;
  prediction.unmount();

  const save = render(useUpsertDailyLog);
  act(() =>
    save.current.mutate({ date: today, bleedingIntensity: BleedingIntensity.MEDIUM, isPeriodStart: true }),
  );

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
  expect(stored).toMatchObject({ testType: 'OVULATION', lineIntensity: 0, notes: null });

  const { data: log } = await apiClient.get<DailyLog>(`/daily-logs/${today}`);
  const [{ imageUrl }] = log.testPhotos as [DailyLog['testPhotos'][number]];
  const picture = await service.app.request(imageUrl);
  expect(picture.headers.get('Content-Type')).toBe('image/png');
  expect((await picture.arrayBuffer()).byteLength).toBe(8);

  service.test.clockOffset = 61 * 60_000;
  expect((await service.app.request(imageUrl)).status).toBe(403);
});
