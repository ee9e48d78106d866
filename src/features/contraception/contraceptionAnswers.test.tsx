import { apiClient, queryClient } from '@ambrel/api-client';
import { addToDay, dateOfDay, formatDate, NotificationType } from '@ambrel/domain';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ContraceptionMethodDetailScreen } from './detail/ContraceptionMethodDetailScreen';
import { ContraceptionEditScreen } from './form/ContraceptionEditScreen';
import { ContraceptionManagementScreen } from './management/ContraceptionManagementScreen';

const service = startLocalService();
const today = formatDate(new Date());
const get = async (url: string) => (await apiClient.get(url)).data;

/** She picks a day or a time in the phone's own dialog, which the last press has opened. */
const pick = (date: Date) =>
  act(async () => {
    const { onChange } = jest.mocked(DateTimePickerAndroid.open).mock.calls.at(-1)![0];
    onChange?.({ type: 'set', nativeEvent: { timestamp: date.getTime(), utcOffset: 0 } }, date);
  });

it('writes a missed pill down as missed', async () => {
  await signIn('period@example.com');
  const { user } = renderApp(<ContraceptionManagementScreen />);
  await user.press(await screen.findByRole('button', { name: 'Missed pill' }));
  await waitFor(async () =>
    expect((await get(`/daily-logs/${today}`)).contraceptionIntake).toMatchObject({ taken: false }),
  );
});

it('never takes answers that could not be loaded for none', async () => {
  await signIn('period@example.com');
  const { id } = await get('/contraception/methods/active');
  service.test.fail({ method: 'GET', path: '/contraception/intake', status: 500, times: 3 });
  const { user } = renderApp(<ContraceptionMethodDetailScreen />, `/?id=${id}`);
  await user.press(await screen.findByRole('button', { name: 'Try Again' }));
  expect(await screen.findByText(/days taken$/)).toBeOnTheScreen();
});

it('begins a pill on the day and with the reminder that she chose', async () => {
  await signIn('fresh@example.com');
  const muted = [NotificationType.CONTRACEPTION_REMINDER]; // as who only tracks her cycle has it from the start
  await apiClient.patch('/preferences', { mutedTypes: muted, mutedPushTypes: muted, mutedEmailTypes: muted });
  const startDate = addToDay(today, -3);
  const { user } = renderApp(<ContraceptionEditScreen />);
  await user.press(await screen.findByRole('button', { name: /^Start date/ }));
  await pick(dateOfDay(startDate));
  await user.press(await screen.findByRole('button', { name: /^Daily reminder time/ }));
  await pick(new Date(2026, 2, 1, 8, 30));
  await user.press(screen.getByRole('button', { name: 'Save' }));
  await waitFor(async () =>
    expect(await get('/contraception/methods/active')).toMatchObject({
      type: 'COC',
      startDate,
      reminderTime: '08:30',
    }),
  );
  expect(await get('/preferences')).toMatchObject({ mutedTypes: [], mutedPushTypes: [] });
});

it('has saved the method also when its reminder stays muted', async () => {
  await signIn('period@example.com');
  const { id } = await get('/contraception/methods/active');
  const { user, getPathname } = renderApp(<ContraceptionEditScreen />, '/elsewhere');
  act(() => router.push({ pathname: '/', params: { id } }));
  await user.press(await screen.findByRole('button', { name: /^Daily reminder time/ }));
  await pick(new Date(2026, 2, 1, 6, 45));
  service.test.fail({ method: 'POST', path: '/notifications/unmute-push-type', status: 500 });
  await user.press(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(getPathname()).toBe('/elsewhere'));
  expect(await get('/contraception/methods/active')).toMatchObject({ reminderTime: '06:45' });
});

it('lets the reminder through that she has set, also when the answer to the first attempt was lost', async () => {
  await signIn('period@example.com');
  const { id } = await get('/contraception/methods/active');
  await apiClient.patch('/preferences', { mutedPushTypes: [NotificationType.CONTRACEPTION_REMINDER] });
  const { user } = renderApp(<ContraceptionEditScreen />, `/?id=${id}`);
  await user.press(await screen.findByRole('button', { name: /^Daily reminder time/ }));
  await pick(new Date(2026, 2, 1, 6, 45));
  service.test.fail({ method: 'PUT', path: `/contraception/methods/${id}`, loseAnswer: true });
  await user.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Something went wrong');
  await waitFor(() => expect(queryClient.isFetching()).toBe(0)); // the form knows by now what is stored
  await user.press(screen.getByRole('button', { name: 'Save' }));
  await waitFor(async () => expect(await get('/preferences')).toMatchObject({ mutedPushTypes: [] }));
});
