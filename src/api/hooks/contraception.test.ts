import {
  ApiProvider,
  apiClient,
  queryClient,
  useActiveContraceptionMethod,
  useContraceptionMethods,
  useCreateContraceptionMethod,
  useCurrentPrediction,
  useDailyLog,
  useRecordIntake,
  useTodayIntake,
  useUpsertDailyLog,
  type CyclePrediction,
} from '@ambrel/api-client';
import { addToDay, ContraceptionMethodType, formatDate, Gender } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { useEmergencyCooldown, useLogEmergency } from './emergencyContraception';

const service = startLocalService();
const today = formatDate(new Date());

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

it("shows the same answer about today's pill in the tracker and in the day's log, whichever she answers in", async () => {
  await signIn('period@example.com');
  const day = render(() => ({
    pill: useTodayIntake(),
    log: useDailyLog(today),
    answer: useRecordIntake(),
    save: useUpsertDailyLog(),
  }));
  await waitFor(() => expect(day.current.pill.data).toMatchObject({ hasRecord: false }));
  await waitFor(() => expect(day.current.log.data).toBeNull()); // a hook renders again only for what was read of it

  act(() => day.current.answer.mutate({ date: today, taken: true }));
  await waitFor(() => expect(day.current.pill.data).toMatchObject({ hasRecord: true, taken: true }));
  await waitFor(() => expect(day.current.log.data?.contraceptionIntake?.taken).toBe(true));

  await act(() => day.current.save.mutateAsync({ date: today, contraceptionIntake: { taken: false } }));
  await waitFor(() =>
    expect(day.current.pill.data).toEqual({ hasRecord: true, taken: false, takenAt: null }),
  );
});

it('puts a new method in the place of the old one, and fetches the prediction again', async () => {
  await signIn('tracking@example.com');
  const prediction = renderHook(useCurrentPrediction, { wrapper: ApiProvider });
  await waitFor(() => expect(prediction.result.current.data?.fertileStart).toBeTruthy());
  prediction.unmount();

  const screen = render(() => ({
    methods: useContraceptionMethods(),
    active: useActiveContraceptionMethod(),
    create: useCreateContraceptionMethod(),
  }));
  await waitFor(() => expect(screen.current.active.data).toBeNull());
  const start = (type: ContraceptionMethodType, startDate: string) =>
    act(() => screen.current.create.mutateAsync({ type, startDate, expiryDate: '2099-01-01' }));
  await start(ContraceptionMethodType.IUD_COPPER, addToDay(today, -90));
  await start(ContraceptionMethodType.IMPLANT, today);

  await waitFor(() =>
    expect(screen.current.methods.data).toMatchObject([
      { type: 'IMPLANT', isActive: true, endDate: null, expiryInfo: { isExpiringSoon: false } },
      { type: 'IUD_COPPER', isActive: false, endDate: addToDay(today, -1) },
    ]),
  );
  await waitFor(() => expect(screen.current.active.data?.type).toBe('IMPLANT'));
  await waitFor(() =>
    expect(queryClient.getQueryData<CyclePrediction>(['predictions', 'current'])?.fertileStart).toBeNull(),
  );
});

it('shows an emergency dose for 72 hours, wherever it was recorded', async () => {
  await signIn('tracking@example.com');
  const emergency = render(() => ({ cooldown: useEmergencyCooldown(), log: useLogEmergency() }));
  await waitFor(() => expect(emergency.current.cooldown.data?.onCooldown).toBe(false));

  await act(() => emergency.current.log.mutateAsync({ type: 'Levonorgestrel' }));
  await waitFor(() => expect(emergency.current.cooldown.data?.onCooldown).toBe(true));

  const inTheLog = async () => (await apiClient.get('/medications/emergency-contraception')).data.onCooldown;
  expect(await inTheLog()).toBe(true);
  service.test.clockOffset = 73 * 3_600_000;
  await signIn('tracking@example.com'); // the token has run out meanwhile
  expect(await inTheLog()).toBe(false);
});

it('begins with the method that she named when she joined', async () => {
  await signIn('new@example.com');
  const answers = { gender: Gender.FEMALE, currentContraception: ContraceptionMethodType.POP };
  await apiClient.post('/onboarding/complete', answers);

  const method = render(useActiveContraceptionMethod);
  await waitFor(() => expect(method.current.data).toMatchObject({ type: 'POP', startDate: today }));
});
