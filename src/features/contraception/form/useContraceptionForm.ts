import {
  useCreateContraceptionMethod,
  useUnmutePushType,
  useUpdateContraceptionMethod,
  type ContraceptionMethod,
} from '@ambrel/api-client';
import { ContraceptionMethodType, DAILY_INTAKE_METHODS, NotificationType } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useGoBack, useSave, useSaveEach } from '@/ui';

const { COC, IUD_HORMONAL, IUD_COPPER, IMPLANT } = ContraceptionMethodType;

/** Devices that have to be replaced one day. */
const EXPIRY_METHOD_TYPES: ContraceptionMethodType[] = [IUD_HORMONAL, IUD_COPPER, IMPLANT];

/** The form of a new method, or of a stored one. What she doesn't change stays as it is stored, also when it comes anew. */
export function useContraceptionForm(stored?: ContraceptionMethod) {
  const { t, labelled } = useI18nContext();
  const goBack = useGoBack();
  const [firstDay] = useState(useToday());
  const opened = {
    type: stored?.type ?? COC,
    startDate: stored?.startDate ?? firstDay,
    product: stored?.product ?? '',
    reminderTime: stored?.reminderTime ?? '',
    expiryDate: stored?.expiryInfo?.expiryDate ?? '',
    notes: stored?.notes ?? '',
  };
  const [changes, setChanges] = useState<Partial<typeof opened>>({});
  const values = { ...opened, ...changes };
  const { mutateAsync: create } = useCreateContraceptionMethod();
  const { mutateAsync: update } = useUpdateContraceptionMethod();
  const { mutateAsync: unmute } = useUnmutePushType();
  const { save, isSaving } = useSave();
  const saveEach = useSaveEach();

  const { type, startDate, product, reminderTime, expiryDate, notes } = values;
  const isDailyIntake = DAILY_INTAKE_METHODS.includes(type);
  const isExpiryMethod = EXPIRY_METHOD_TYPES.includes(type);

  const handleSubmit = async () => {
    // what she filled in for another type stays in the form, and out of the record
    const input = {
      product: product.trim() || null,
      reminderTime: (isDailyIntake && reminderTime) || null,
      expiryDate: (isExpiryMethod && expiryDate) || null,
      notes: notes.trim() || null,
    };
    const isSaved = await save(() =>
      stored ? update({ id: stored.id, input }) : create({ type, startDate, ...input }),
    );
    if (!isSaved) return;
    // her goal may have muted it, and a time that she sets must not stay without effect
    if (input.reminderTime && changes.reminderTime) {
      const failure = labelled(
        t('notifications.settings.contraceptionReminder'),
        t('alert.preferencesError'),
      );
      void saveEach(() => unmute(NotificationType.CONTRACEPTION_REMINDER), { failure });
    }
    goBack();
  };

  return {
    values,
    set: (change: Partial<typeof opened>) => setChanges((held) => ({ ...held, ...change })),
    isDailyIntake,
    isExpiryMethod,
    handleSubmit,
    isSubmitting: isSaving,
  };
}
