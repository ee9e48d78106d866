import { addToDay, formatDate } from '@ambrel/domain';
import { renderHook, waitFor } from '@testing-library/react-native';

import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { useHealthImport } from './useHealthImport';

startLocalService();

it('finds her last period on her own phone, and offers it to nobody who signs up there later', async () => {
  const lastPeriodStart = addToDay(formatDate(new Date()), -9);
  const records = { MenstruationFlow: [{ time: `${lastPeriodStart}T20:00:00Z`, flow: 2 }] };
  fillHealthStore({ granted: ['MenstruationFlow'], records });
  const read = async () => {
    const { result } = renderHook(useHealthImport);
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    return result.current.healthData;
  };
  await signIn('fresh@example.com');
  expect(await read()).toMatchObject({ lastPeriodStart });
  await signIn('new@example.com');
  expect(await read()).toBeNull();
});
