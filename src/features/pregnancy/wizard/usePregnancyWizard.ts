import { useCreatePregnancy, useCurrentCycle, useCycles } from '@ambrel/api-client';
import { addToDay, daysFrom, PREGNANCY_DAYS, pregnancyProgress } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';
import { useSave } from '@/ui';

/** Whether she knows her last period or the due date. */
export type PregnancyDateMode = 'lmp' | 'dueDate';

/** What she has entered outlives the closing of the sheet: she may want to look something up. */
export function usePregnancyWizard({ onClose }: { onClose: () => void }) {
  const today = useToday();
  const [step, setStep] = useState<1 | 2 | 3>(1);
  const [dateMode, setDateMode] = useState<PregnancyDateMode>('lmp');
  const [typedLmpDate, setLmpDate] = useState('');
  const [dueDate, setDueDate] = useState('');

  const preFillLmpDate = useLastPeriod();
  const lmpDate = typedLmpDate || preFillLmpDate;
  const dueDateFromLmp = lmpDate && computeDueDateFromLmp(lmpDate);
  const computedDueDate = dateMode === 'lmp' ? dueDateFromLmp : dueDate;

  const createPregnancy = useCreatePregnancy();
  const { save } = useSave();
  /** Answers whether it has begun. */
  const handleConfirm = async () => {
    if (!computedDueDate) return false;
    const start = { dueDate: computedDueDate, ...(dateMode === 'lmp' && { lmpDate }) };
    const hasBegun = await save(() => createPregnancy.mutateAsync(start));
    if (hasBegun) onClose();
    return hasBegun;
  };

  return {
    step,
    setStep,
    goBack: () => setStep((current) => (current === 3 ? 2 : 1)),
    dateMode,
    setDateMode,
    lmpDate,
    setLmpDate,
    dueDate,
    setDueDate,
    preFillLmpDate,
    computedDueDate,
    weekInfo: computedDueDate ? computeWeekFromDueDate(computedDueDate, today) : null,
    hasDateInput: !!computedDueDate,
    handleConfirm,
    isSubmitting: createPregnancy.isPending,
  };
}

/**
 * The first day of the running cycle, if it began with bleeding. After a birth or a loss the days are counted from that
 * until her period is back, and there is none to offer.
 */
function useLastPeriod(): string {
  const { data: current } = useCurrentCycle();
  const { data: periods } = useCycles();
  const isPeriod = periods?.some(({ startDate }) => startDate === current?.startDate);
  return isPeriod ? current!.startDate.slice(0, 10) : '';
}

export const computeDueDateFromLmp = (lmpDate: string): string => addToDay(lmpDate, PREGNANCY_DAYS);

export function computeWeekFromDueDate(dueDate: string, today: string) {
  const daysUntilDue = daysFrom(today, dueDate);
  return { ...pregnancyProgress(daysUntilDue), daysUntilDue };
}
