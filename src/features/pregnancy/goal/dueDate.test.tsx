import { apiClient } from '@ambrel/api-client';
import { addToDay, dateOfDay, formatDate } from '@ambrel/domain';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { GoalSection } from './GoalSection';

const service = startLocalService();
const dueDate = addToDay(formatDate(new Date()), 90);

/** She picks a day in the phone's own dialog, which the last press has opened. */
const pick = (day: string) =>
  act(async () => {
    const { onChange } = jest.mocked(DateTimePickerAndroid.open).mock.calls.at(-1)![0];
    onChange?.({ type: 'set', nativeEvent: { timestamp: 0, utcOffset: 0 } }, dateOfDay(day));
  });

it('begins a pregnancy with the due date alone, where that is what she knows', async () => {
  await signIn('tracking@example.com');
  const { user } = renderApp(<GoalSection />);
  const press = async (name: string | RegExp) => user.press(await screen.findByRole('button', { name }));
  await press('Pregnant');
  await press('Continue');
  await press('I know my due date');
  await press(/^Due date/i);
  await pick(dueDate);
  await press('Continue');
  await press('Slide to start pregnancy mode');
  await afterDoubleTap();
  await press('Confirm');
  await screen.findByRole('button', { name: 'End Pregnancy' });
  expect(
    service.test.requests.find(({ method, path }) => method === 'POST' && path === '/pregnancy')?.body,
  ).toEqual({ dueDate });
});

it('keeps a due date that she corrects', async () => {
  await signIn('pregnant@example.com');
  const { user } = renderApp(<GoalSection />);
  const press = async (name: string | RegExp) => user.press(await screen.findByRole('button', { name }));
  await press('Edit pregnancy');
  await press(/^Due date/i);
  await pick(dueDate);
  await press('Save changes');
  await waitFor(async () => expect((await apiClient.get('/pregnancy')).data).toMatchObject({ dueDate }));
});
