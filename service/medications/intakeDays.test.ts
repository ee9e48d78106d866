/*
 * Logs a dose through the service's HTTP interface as callers in two time zones and expects it to
 * count for today in the quests and in the adherence. The zones are UTC+14 and UTC-12, as the sign
 * in Etc names is reversed, so their calendar dates differ at any moment.
 */
import {
  IntakeStatus,
  medicationDay,
  MedicationCategory,
  MedicationSubcategory,
  ScheduleType,
} from '@ambrel/domain';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();

// At any moment, at least one of them has another day than the one that the dose is kept under.
it.each(['Pacific/Kiritimati', 'Etc/GMT+12'])('a dose taken now counts for today in %s', async (timeZone) => {
  await signIn('fresh@example.com');
  // Needs signIn first, for the token in the store. With something to send it makes a POST,
  // otherwise a GET.
  const ask = async (path: string, sent?: object) => {
    const headers = {
      Authorization: `Bearer ${useAuthStore.getState().accessToken}`,
      'Content-Type': 'application/json',
      'X-Timezone': timeZone,
    };
    const request = sent ? { method: 'POST', headers, body: JSON.stringify(sent) } : { headers };
    return (await service.app.fetch(new Request(`http://localhost/api/v1${path}`, request))).json();
  };
  const { id } = await ask('/medications', {
    name: 'Iron',
    category: MedicationCategory.SUPPLEMENT,
    subcategory: MedicationSubcategory.IRON,
    schedule: { type: ScheduleType.DAILY },
  });
  // The date is the day the dose is kept under; takenAt gives the instant that the caller's own
  // calendar can place.
  const dose = { date: medicationDay(), status: IntakeStatus.TAKEN, takenAt: new Date().toISOString() };
  await ask(`/medications/${id}/intakes`, dose);

  expect(await ask('/gamification/quests')).toContainEqual(
    expect.objectContaining({ medicationName: 'Iron', completed: true }),
  );
  expect(await ask(`/medications/${id}/adherence`)).toMatchObject({ currentStreak: 1, adherence7: 1 });
});
