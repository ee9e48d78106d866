import { useEndPregnancy } from '@ambrel/api-client';
import type { PregnancyOutcome } from '@ambrel/domain';
import { useState } from 'react';

import { useSave } from '@/ui';

export function useEndPregnancySheet({ onClose }: { onClose: () => void }) {
  const [selectedOutcome, setSelectedOutcome] = useState<PregnancyOutcome | null>(null);
  const endPregnancy = useEndPregnancy();
  const { save, isSaving } = useSave();

  /** Answers whether it has ended. */
  const handleConfirm = async () => {
    if (!selectedOutcome) return false;
    const hasEnded = await save(() => endPregnancy.mutateAsync({ outcome: selectedOutcome }));
    if (hasEnded) onClose();
    return hasEnded;
  };

  return { selectedOutcome, setSelectedOutcome, handleConfirm, isSubmitting: isSaving };
}
