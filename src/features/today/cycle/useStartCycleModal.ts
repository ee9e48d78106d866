/*
 * Holds the choices for a new cycle and saves them in two steps, first the cycle and then the
 * bleeding of its first day. The steps can fail separately, so the hook remembers which start date
 * has already been created.
 */
import { useAnswerBleeding, useCreateCycle } from '@ambrel/api-client';
import { addToDay, type BleedingIntensity, flowOf } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';
import { useSave } from '@/ui';

const DAYS_OFFERED = 7;
// These have no text in the catalogs.
const START_MESSAGES = { success: 'Cycle started', failure: 'Failed to start cycle' };

export function useStartCycleModal({ onClose }: { onClose: () => void }) {
  const { save, isSaving } = useSave();
  const { mutateAsync: createCycle } = useCreateCycle();
  const { mutateAsync: answerBleeding } = useAnswerBleeding();

  const today = useToday();
  // Today comes first, then the six days before it.
  const dateOptions = Array.from({ length: DAYS_OFFERED }, (_, age) => addToDay(today, -age));
  // Null means that she has not chosen, and the selection then follows today.
  const [chosenDate, setSelectedDate] = useState<string | null>(null);
  const [bleedingIntensity, setBleedingIntensity] = useState<BleedingIntensity | null>(null);
  const [startedOn, setStartedOn] = useState<string | null>(null); // the cycle exists, though its log may not
  const selectedDate = chosenDate ?? today;

  const start = async () => {
    // If only the log failed, a second press on the same date skips the cycle and does not create
    // it twice.
    if (startedOn !== selectedDate) {
      await createCycle({ startDate: selectedDate });
      setStartedOn(selectedDate);
    }
    if (bleedingIntensity) {
      await answerBleeding({ date: selectedDate, answer: () => flowOf(bleedingIntensity, true) });
    }
  };
  const handleStart = async () => {
    if (await save(start, START_MESSAGES)) onClose();
  };

  return {
    today,
    selectedDate,
    setSelectedDate,
    bleedingIntensity,
    setBleedingIntensity,
    dateOptions,
    handleStart,
    isLoading: isSaving,
  };
}
