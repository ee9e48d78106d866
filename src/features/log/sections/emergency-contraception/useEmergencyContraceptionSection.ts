import {
  couldNotLoad,
  useEmergencyContraceptionStatus,
  useLogEmergencyContraception,
} from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { haptics, useConfirm, useSave } from '@/ui';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

export function useEmergencyContraceptionSection() {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { save, isSaving: isLogging } = useSave();
  const asked = useEmergencyContraceptionStatus();
  const status = asked.data;
  const { mutateAsync: log } = useLogEmergencyContraception();

  const handleLog = () => {
    haptics.warning();
    confirm({
      title: t('medications.emergency.title'),
      message: t('medications.emergency.confirm'),
      icon: 'medkit-outline',
      actions: [
        { label: t('common.confirm'), variant: 'danger', onPress: () => save(() => log()) },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });
  };

  return {
    isLoading: asked.isLoading,
    /** A dose that she has taken may be recent, and must not be offered again. */
    hasFailed: couldNotLoad(asked),
    refetch: () => void asked.refetch(),
    cooldownRemaining: status?.onCooldown ? timeUntil(status.cooldownEndsAt) : null,
    takenAgoLabel: status?.takenAt ? ageOf(status.takenAt) : null,
    handleLog,
    isLogging,
  };
}

function timeUntil(end: string | null | undefined) {
  const left = end ? Date.parse(end) - Date.now() : 0;
  if (left <= 0) return null;
  const minutes = Math.ceil(left / MINUTE);
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60 };
}

function ageOf(moment: string): string {
  const age = Date.now() - Date.parse(moment);
  return age < HOUR ? `${Math.floor(age / MINUTE)}m` : `${Math.floor(age / HOUR)}h`;
}
