/*
 * Holds the range and the status for marking past days, and writes them in one call. Both ends
 * start at today and the status at taken, so an untouched form covers one day.
 */
import { useBackfillIntakes } from '@ambrel/api-client';
import { IntakeStatus } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';
import { useSave } from '@/ui';

export interface BackfillFormProps {
  medicationId: string;
  onClose: () => void;
  /** Told how many intakes were written. */
  onSuccess: (count: number) => void;
}

export function useBackfillForm({ medicationId, onClose, onSuccess }: BackfillFormProps) {
  const today = useToday();
  const [range, setRange] = useState({ startDate: today, endDate: today });
  const [status, setStatus] = useState<IntakeStatus>(IntakeStatus.TAKEN);
  const { mutateAsync: backfill } = useBackfillIntakes();
  const { save, isSaving } = useSave();

  // onSuccess and onClose come after the await, so a failed write reports no count and doesn't
  // close the form.
  const handleSubmit = () =>
    save(async () => {
      const { count } = await backfill({ id: medicationId, input: { ...range, status } });
      onSuccess(count);
      onClose();
    });

  // handleSubmit doesn't look at the range itself; the caller has to hold it back while
  // isRangeInvalid is true.
  return {
    today,
    range,
    setRange,
    isRangeInvalid: range.startDate > range.endDate,
    status,
    setStatus,
    handleSubmit,
    isSubmitting: isSaving,
  };
}
