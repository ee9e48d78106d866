import { apiClient, type Medication } from '@ambrel/api-client';
import {
  addToDay,
  formatDate,
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  ScheduleType,
} from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { MedicationDetailScreen } from './detail/MedicationDetailScreen';
import { MedicationReminders } from './reminders/MedicationReminders';

const service = startLocalService();
const today = formatDate(new Date());
const addIron = async (fields = {}) => {
  const medication = {
    name: 'Iron',
    category: MedicationCategory.MEDICATION,
    subcategory: MedicationSubcategory.OTHER_MEDICATION,
    schedule: { type: ScheduleType.DAILY },
    startDate: addToDay(today, -9),
    ...fields,
  };
  return (await apiClient.post<Medication>('/medications', medication)).data;
};
const log = ({ id }: Medication, status: IntakeStatus) =>
  apiClient.post(`/medications/${id}/intakes`, { date: today, status });

beforeEach(() => signIn('fresh@example.com'));

it('asks for no dose while it cannot know what she has taken', async () => {
  const { id } = await addIron();
  service.test.fail({ method: 'GET', path: `/medications/${id}/intakes`, status: 500, times: 3 });
  renderApp(<MedicationReminders />);
  expect(await screen.findByText('Try Again')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /as taken$/ })).toBeNull();
});

it('counts a dose as soon as it is written down, though the list comes late, and none that she missed', async () => {
  const iron = await addIron({ schedule: { type: ScheduleType.X_PER_DAY, count: 2 } });
  await log(iron, IntakeStatus.MISSED);
  const { user } = renderApp(<MedicationReminders />);
  const take = await screen.findByRole('button', { name: 'Mark Iron as taken' });
  expect(screen.getByText('0/2')).toBeOnTheScreen();
  const reading = { method: 'GET', path: `/medications/${iron.id}/intakes` };
  service.test.fail(reading); // what a press stands on comes at once
  service.test.hold(reading);
  await user.press(take);
  await waitFor(() => expect(screen.getByText('1/2')).toBeOnTheScreen());
});

it('takes up again a course that has ended, and keeps it running', async () => {
  const iron = await addIron({ endDate: addToDay(today, -1) });
  await apiClient.delete(`/medications/${iron.id}`);
  const { user } = renderApp(<MedicationDetailScreen />, `/?id=${iron.id}`);
  await user.press(await screen.findByText('Reactivate'));
  await user.press((await screen.findAllByText('Reactivate')).at(-1)!);
  await waitFor(async () => expect((await apiClient.get('/medications/active')).data).toHaveLength(1));
});

it('fills forgotten days with what she says about them', async () => {
  const iron = await addIron();
  const { user } = renderApp(<MedicationDetailScreen />, `/?id=${iron.id}`);
  await user.press(await screen.findByText('Backfill past intakes'));
  await user.press((await screen.findAllByText('Missed')).at(-1)!);
  await user.press(screen.getByRole('button', { name: 'Backfill' }));
  expect(await screen.findByRole('button', { name: /^Update intake: .*, Missed$/ })).toBeOnTheScreen();
});
