/*
 * Checks the limit of a backfill and the order of the intake list through the API, in one test
 * whose steps build on each other.
 */
import { apiClient } from '@ambrel/api-client';
import { IntakeStatus, MedicationCategory, MedicationSubcategory, ScheduleType } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('refuses a backfill that would fill the memory, and tells of the newest doses first', async () => {
  await signIn('fresh@example.com');
  // With two billion doses a day, a backfill that wrote before it counted would not come to an
  // end.
  const { data: medication } = await apiClient.post('/medications', {
    name: 'Iron',
    category: MedicationCategory.SUPPLEMENT,
    subcategory: MedicationSubcategory.IRON,
    schedule: { type: ScheduleType.X_PER_DAY, count: 2_000_000_000 },
    startDate: '2026-01-01',
  });
  const backfill = (endDate: string) =>
    apiClient.post(`/medications/${medication.id}/backfill`, {
      startDate: '2026-01-01',
      endDate,
      status: IntakeStatus.TAKEN,
    });
  const adherence = async () => (await apiClient.get(`/medications/${medication.id}/adherence`)).data;
  expect(await adherence()).toMatchObject({ adherence7: null, adherence30: null });
  // These are 335 days. The list at the end, with three intakes, also shows that the refused
  // request left nothing behind.
  await expect(backfill('2026-12-01')).rejects.toMatchObject({ response: { status: 400 } });

  // Back to one dose a day, so that three days make three intakes.
  const schedule = { type: ScheduleType.DAILY };
  await apiClient.patch(`/medications/${medication.id}`, { schedule });
  await backfill('2026-01-03');
  const range = { from: '2026-01-01', to: '2026-01-31' };
  const { data: intakes } = await apiClient.get<{ date: string }[]>(`/medications/${medication.id}/intakes`, {
    params: range,
  });
  // The backfill writes from the first day on, so the list has to turn the order round.
  expect(intakes.map(({ date }) => date)).toEqual(['2026-01-03', '2026-01-02', '2026-01-01']);
});
