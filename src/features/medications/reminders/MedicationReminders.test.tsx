import { apiClient, takeDose, type Medication, type MedicationIntake } from '@ambrel/api-client';
import {
  addToDay,
  formatDate,
  MedicationCategory,
  medicationDay,
  MedicationSubcategory,
  ScheduleType,
} from '@ambrel/domain';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { MedicationReminders } from './MedicationReminders';

const service = startLocalService();
const today = formatDate(new Date());
const yesterday = addToDay(today, -1);

beforeEach(() => signIn('fresh@example.com'));

it('writes a dose down when she has taken it, and asks again when that failed', async () => {
  const moveReader = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  const iron = await addMedication({ name: 'Iron', startDate: today });
  const { user } = renderApp(<MedicationReminders />);
  const take = () => screen.findByRole('button', { name: 'Mark Iron as taken', disabled: false });

  service.test.fail({ method: 'POST', path: `/medications/${iron.id}/intakes`, status: 500 });
  await user.press(await take());
  expect(await screen.findByText('Failed to log medication')).toBeOnTheScreen();
  expect(await intakesOf(iron)).toEqual([]);
  expect(moveReader).not.toHaveBeenCalled();

  await user.press(await take());
  const allTaken = 'All medications taken for today.';
  expect(await screen.findByText(allTaken)).toBeOnTheScreen();
  await waitFor(() => expect(moveReader).toHaveBeenCalledTimes(1));
  expect(moveReader.mock.lastCall![0]).toHaveProperty('props.children', allTaken);
  expect(await intakesOf(iron)).toMatchObject([{ date: medicationDay(), status: 'TAKEN' }]);
  expect(screen.queryByText(/^Yesterday missed/)).toBeNull(); // it began today
});

it('asks for every dose of a day, and writes a double press down once', async () => {
  const iron = await addMedication({
    name: 'Iron',
    schedule: { type: ScheduleType.X_PER_DAY, count: 2 },
    startDate: today,
  });
  renderApp(<MedicationReminders />);

  const button = await screen.findByRole('button', { name: 'Mark Iron as taken' });
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button); // on a busy phone, before the button is seen to sleep
  });
  expect(await screen.findByText('1/2')).toBeOnTheScreen();
  expect(await intakesOf(iron)).toHaveLength(1);
});

it('writes the next dose down once it shows the one whose answer was lost', async () => {
  const schedule = { type: ScheduleType.X_PER_DAY, count: 4 } as const;
  const paracetamol = await addMedication({ name: 'Paracetamol', schedule, startDate: today });
  const path = `/medications/${paracetamol.id}`;
  service.test.fail({ method: 'GET', path }); // read before
  service.test.fail({ method: 'GET', path, drop: true, times: 2 });
  service.test.fail({ method: 'POST', path: `${path}/intakes`, loseAnswer: true });
  const { user } = renderApp(<MedicationReminders />);
  const take = () => screen.findByRole('button', { name: 'Mark Paracetamol as taken', disabled: false });

  await user.press(await take());
  expect(await screen.findByText('Failed to log medication')).toBeOnTheScreen();
  expect(await screen.findByText('1/4')).toBeOnTheScreen();
  await user.press(await take());
  expect(await screen.findByText('2/4')).toBeOnTheScreen();
});

it('writes a dose down once that she ticks off here and on its notification', async () => {
  const iron = await addMedication({ name: 'Iron', startDate: today });
  const { user } = renderApp(<MedicationReminders />);
  const take = await screen.findByRole('button', { name: 'Mark Iron as taken' });
  await Promise.all([takeDose({ id: iron.id }), user.press(take)]);
  expect(await screen.findByText('All medications taken for today.')).toBeOnTheScreen();
  expect(await intakesOf(iron)).toHaveLength(1);
});

it('keeps what she says about yesterday', async () => {
  const iron = await addMedication({ name: 'Iron', startDate: yesterday });
  const { user } = renderApp(<MedicationReminders />);

  await user.press(await screen.findByRole('button', { name: 'Mark Iron as taken late' }));
  await waitFor(() => expect(screen.queryByText('Yesterday missed: Iron')).toBeNull());
  expect(await intakesOf(iron)).toMatchObject([{ date: yesterday, status: 'LATE' }]);
  expect(screen.getByText('Tap if taken')).toBeOnTheScreen(); // today's dose is another one
});

it('asks again only for the medication whose answer was lost, and shows the others', async () => {
  const iron = await addMedication({ name: 'Iron', startDate: today });
  await addMedication({ name: 'Zinc', startDate: today });
  service.test.fail({ method: 'GET', path: `/medications/${iron.id}/intakes`, status: 500, times: 3 });
  const { user } = renderApp(<MedicationReminders />);
  expect(await screen.findByRole('button', { name: 'Mark Zinc as taken' })).toBeOnTheScreen();
  expect(screen.getByText('Iron')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Mark Iron as taken' })).toBeNull();

  await user.press(await screen.findByRole('button', { name: 'Try Again' }));
  expect(await screen.findByRole('button', { name: 'Mark Iron as taken' })).toBeOnTheScreen();
});

async function addMedication(fields: Partial<Medication>): Promise<Medication> {
  const medication = {
    category: MedicationCategory.SUPPLEMENT,
    subcategory: MedicationSubcategory.IRON,
    schedule: { type: ScheduleType.DAILY },
    ...fields,
  };
  return (await apiClient.post<Medication>('/medications', medication)).data;
}

async function intakesOf({ id }: Medication): Promise<MedicationIntake[]> {
  const params = { from: '2000-01-01', to: '2999-12-31' };
  return (await apiClient.get<MedicationIntake[]>(`/medications/${id}/intakes`, { params })).data;
}
