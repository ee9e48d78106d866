/*
 * Renders the whole screen against a local service, with the pill and its intakes written through
 * the API client beforehand. The first two tests hang on an intake half an hour before today
 * begins, where a wrong day would show: it must count for yesterday, leave today's dose open and
 * keep its day when its status changes. The last test checks which request pausing and archiving
 * send.
 */
import { apiClient, type Medication } from '@ambrel/api-client';
import {
  addToDay,
  dateOfDay,
  formatDate,
  IntakeStatus,
  MedicationCategory,
  medicationDay,
  MedicationSubcategory,
  ScheduleType,
} from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { MedicationDetailScreen } from './MedicationDetailScreen';

const service = startLocalService();
const today = formatDate(new Date());

beforeEach(() => signIn('fresh@example.com'));

it("knows last evening's pill from today's, wherever she is", async () => {
  const pill = await addPill();
  await takeAt(pill, new Date(dateOfDay(today).getTime() - 30 * 60_000));
  const { user } = renderApp(<MedicationDetailScreen />, `/?id=${pill.id}`);

  expect(await screen.findByText('Taken')).toBeOnTheScreen();
  // Still offered, since yesterday's dose doesn't count for takenToday.
  await user.press(screen.getByRole('button', { name: 'Mark as taken' }));
  expect(await screen.findByRole('button', { name: 'Taken today' })).toBeDisabled();
  // One row is yesterday's, the other is the dose just marked.
  expect(screen.getAllByRole('button', { name: /^Update intake/ })).toHaveLength(2);
});

it('leaves an intake on its day when she corrects it', async () => {
  const pill = await addPill();
  await takeAt(pill, new Date(dateOfDay(today).getTime() - 30 * 60_000));
  const { user } = renderApp(<MedicationDetailScreen />, `/?id=${pill.id}`);

  await user.press(await screen.findByRole('button', { name: /^Update intake/ }));
  await user.press(await screen.findByRole('button', { name: 'Missed' }));
  // Written in the same form as the day in the row, so that the full name proves both the old day
  // and the new status.
  const yesterday = dateOfDay(addToDay(today, -1)).toLocaleDateString('en', {
    month: 'short',
    day: 'numeric',
  });
  expect(
    await screen.findByRole('button', { name: `Update intake: ${yesterday}, Missed` }),
  ).toBeOnTheScreen();
});

it.each([
  ['Pause', 'PATCH'],
  ['Archive', 'DELETE'], // what is only paused isn't in the archive
])('"%s" sends a %s', async (action, method) => {
  const { id } = await addPill();
  const { user } = renderApp(<MedicationDetailScreen />, `/?id=${id}`);
  await user.press(await screen.findByRole('button', { name: action }));
  // The button on the page and the action in the question bear the same label. The question is
  // rendered later, so its match is the last one.
  await user.press(screen.getAllByText(action).at(-1)!);
  await waitFor(() =>
    expect(service.test.requests).toContainEqual(
      expect.objectContaining({ method, path: `/medications/${id}` }),
    ),
  );
});

async function addPill(): Promise<Medication> {
  const medication = {
    name: 'Mini',
    category: MedicationCategory.CONTRACEPTION,
    subcategory: MedicationSubcategory.POP,
    schedule: { type: ScheduleType.DAILY },
  };
  return (await apiClient.post<Medication>('/medications', medication)).data;
}

/**
 * The day and the exact moment are sent separately. The day comes from medicationDay and isn't cut
 * from the UTC text of takenAt, which can fall on another date.
 */
const takeAt = ({ id }: Medication, moment: Date) =>
  apiClient.post(`/medications/${id}/intakes`, {
    date: medicationDay(moment),
    status: IntakeStatus.TAKEN,
    takenAt: moment.toISOString(),
  });
