import {
  useCreateContraceptionMethod,
  useUnmutePushType,
  useUpdateContraceptionMethod,
  type ContraceptionMethod,
} from '@ambrel/api-client';
import { ContraceptionMethodType, DAILY_INTAKE_METHODS, NotificationType } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';
import { changedFields, useGoBack, useSave } from '@/ui';

const { COC, IUD_HORMONAL, IUD_COPPER, IMPLANT } = ContraceptionMethodType;

/** Devices that have to be replaced one day. */
const EXPIRY_METHOD_TYPES: ContraceptionMethodType[] = [IUD_HORMONAL, IUD_COPPER, IMPLANT];

/** The form of a new method, or of a stored one. */
export function useContraceptionForm(stored?: ContraceptionMethod) {
  const goBack = useGoBack();
  const today = useToday();
  const [opened] = useState({
    type: stored?.type ?? COC,
    startDate: stored?.startDate ?? today,
    product: stored?.product ?? '',
    reminderTime: stored?.reminderTime ?? '',
    expiryDate: stored?.expiryInfo?.expiryDate ?? '',
    notes: stored?.notes ?? '',
  });
  const [values, setValues] = useState(opened);
  const { mutateAsync: create } = useCreateContraceptionMethod();
  const { mutateAsync: update } = useUpdateContraceptionMethod();
  const { mutateAsync: unmute } = useUnmutePushType();
  const { save, isSaving } = useSave();

  const { type, startDate } = values;
  const isDailyIntake = DAILY_INTAKE_METHODS.includes(type);
  const isExpiryMethod = EXPIRY_METHOD_TYPES.includes(type);

  // what she filled in for another type stays in the form, and out of the record
  const inputOf = ({ product, reminderTime, expiryDate, notes }: typeof values) => ({
    product: product.trim() || null,
    reminderTime: (isDailyIntake && reminderTime) || null,
    expiryDate: (isExpiryMethod && expiryDate) || null,
    notes: notes.trim() || null,
  });

  const handleSubmit = async () => {
    const input = inputOf(values);
    const changes = changedFields(input, inputOf(opened));
    const isSaved = await save(async () => {
      // her goal may have muted it, and a time that she sets must not stay without effect
      if (changes.reminderTime) await unmute(NotificationType.CONTRACEPTION_REMINDER);
      await (stored ? update({ id: stored.id, input: changes }) : create({ type, startDate, ...input }));
    });
    if (isSaved) goBack();
  };

  return {
    values,
    set: (changes: Partial<typeof values>) => setValues((held) => ({ ...held, ...changes })),
    isDailyIntake,
    isExpiryMethod,
    handleSubmit,
    isSubmitting: isSaving,
  };
}
