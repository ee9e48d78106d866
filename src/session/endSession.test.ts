import { queryClient } from '@ambrel/api-client';
import * as Notifications from 'expo-notifications';

import { crashReporter } from '@/platform/crashReporter';
import * as files from '@/platform/temporaryFile';
import { signIn, startLocalService } from '@/testing/localService';
import { useAuthStore } from './authStore';
import { endSession } from './endSession';
import { useOnboardingStore } from './onboardingStore';

startLocalService();

it('leaves the next person on this phone nothing of hers', async () => {
  const shown = jest.spyOn(Notifications, 'dismissAllNotificationsAsync');
  const snoozed = jest.spyOn(Notifications, 'cancelAllScheduledNotificationsAsync');
  const exported = jest.spyOn(files, 'deleteAllTemporaryFiles').mockImplementation(() => {});
  const reports = jest.spyOn(crashReporter, 'allowReports');
  await signIn('tracking@example.com');
  useOnboardingStore.getState().setField('bleedingDays', ['2026-03-01']);

  await endSession();

  for (const cleared of [shown, snoozed, exported]) expect(cleared).toHaveBeenCalledTimes(1);
  expect(reports).toHaveBeenLastCalledWith(false);
  expect(useOnboardingStore.getState().data).toEqual({});
});

it('lets no one go on with what she was reading, to save it in the next session', async () => {
  await signIn('tracking@example.com');
  const read = (answer: Promise<string>) =>
    queryClient.fetchQuery({ queryKey: ['her day'], queryFn: () => answer, staleTime: 0 });
  await read(Promise.resolve('as it was'));
  const reading = read(new Promise(() => {}));
  useAuthStore.getState().clearAuth();
  await expect(reading).rejects.toThrow();
});
