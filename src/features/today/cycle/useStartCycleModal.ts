import { useCreateCycle, useUpsertDailyLog } from '@ambrel/api-client';
import { addToDay, type BleedingIntensity } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';
import { haptics, useSnackbar } from '@/ui';

const DAYS_OFFERED = 7;

export function useStartCycleModal({ onClose }: { onClose: () => void }) {
  const snackbar = useSnackbar();
  const createCycle = useCreateCycle();
  const upsertLog = useUpsertDailyLog();

  const today = useToday();
  const dateOptions = Array.from({ length: DAYS_OFFERED }, (_, age) => addToDay(today, -age));
  const [chosenDate, setSelectedDate] = useState<string | null>(null);
  const [bleedingIntensity, setBleedingIntensity] = useState<BleedingIntensity | null>(null);
  const [startedOn, setStartedOn] = useState<string | null>(null); // the cycle exists, though its log may not
  const selectedDate = chosenDate ?? today;

  const handleStart = async () => {
    try {
      if (startedOn !== selectedDate) {
        await createCycle.mutateAsync({ startDate: selectedDate });
        setStartedOn(selectedDate);
      }
      if (bleedingIntensity)
        await upsertLog.mutateAsync({ date: selectedDate, bleedingIntensity, isPeriodStart: true });
    } catch {
      snackbar.show({ type: 'error', message: 'Failed to start cycle' });
      return;
    }
    haptics.success();
    snackbar.show({ type: 'success', message: 'Cycle started' });
    onClose();
  };

  return {
    today,
    selectedDate,
    setSelectedDate,
    bleedingIntensity,
    setBleedingIntensity,
    dateOptions,
    handleStart,
    isLoading: createCycle.isPending || upsertLog.isPending,
  };
}
