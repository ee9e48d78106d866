import {
  useActiveMedications,
  useCreateMedication,
  useDeactivateMedication,
  type MedicationSchedule,
} from '@ambrel/api-client';
import {
  ContraceptionMethodType,
  MedicationCategory,
  ScheduleType,
  Weekday,
  type MedicationSubcategory,
} from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { useSave } from '@/ui';
import { useNextStep } from '../flow/useNextStep';
import { remindOfMethod } from './notificationPresets';

const { COC, POP, PATCH, RING, IUD_HORMONAL, IUD_COPPER, IMPLANT, INJECTION } = ContraceptionMethodType;
const PRODUCT_METHOD_TYPES: ContraceptionMethodType[] = [COC, POP, PATCH, RING];

const WORKING_DAYS = [Weekday.MON, Weekday.TUE, Weekday.WED, Weekday.THU, Weekday.FRI];

/** The rhythm in which a method is taken. The others need no reminder. */
const SCHEDULES: Partial<Record<ContraceptionMethodType, MedicationSchedule>> = {
  [COC]: { type: ScheduleType.DAILY },
  [POP]: { type: ScheduleType.DAILY },
  [PATCH]: { type: ScheduleType.WEEKDAYS, days: WORKING_DAYS },
  [RING]: { type: ScheduleType.CYCLE_BASED, daysOn: 21, daysOff: 7 },
  [IUD_HORMONAL]: { type: ScheduleType.AS_NEEDED },
  [IUD_COPPER]: { type: ScheduleType.AS_NEEDED },
  [IMPLANT]: { type: ScheduleType.AS_NEEDED },
  [INJECTION]: { type: ScheduleType.AS_NEEDED },
};

export function useContraceptionOnboardingScreen() {
  const { t } = useI18nContext();
  const { data, setField, contraceptionMedicationCreatedFor, setContraceptionMedicationCreatedFor } =
    useOnboardingStore();
  const { refetch: askMedications } = useActiveMedications({ enabled: false });
  const { mutateAsync: createMedication } = useCreateMedication();
  const { mutateAsync: archive } = useDeactivateMedication();
  const { save, isSaving } = useSave();
  const goOn = useNextStep();
  const [selected, setSelected] = useState(data.currentContraception ?? null);
  const [product, setProduct] = useState(data.hormonalProduct ?? '');
  const showProduct = selected !== null && PRODUCT_METHOD_TYPES.includes(selected);

  const handleNext = async () => {
    if (selected) {
      // a pill's name must not stay with the coil that she chose after it
      const hormonalProduct = (showProduct && product.trim()) || undefined;
      // she may have switched its reminder off before she named one
      if (data.mutedNotificationTypes && selected !== data.currentContraception)
        setField('mutedNotificationTypes', remindOfMethod(data.mutedNotificationTypes, selected));
      setField('currentContraception', selected);
      setField('hormonalProduct', hormonalProduct);
      await remind(selected, hormonalProduct);
    }
    goOn('/(onboarding)/notifications');
  };

  /** Reminds her of this method alone: she may have named another one before, also before a restart. */
  const remind = async (method: ContraceptionMethodType, hormonalProduct?: string) => {
    if (method === contraceptionMedicationCreatedFor) return;
    const subcategory = method as string as MedicationSubcategory; // both lists name a method alike
    const schedule = SCHEDULES[method];
    const isReminded = await save(
      async () => {
        const { data: medications = [] } = await askMedications({ throwOnError: true });
        const methods = medications.filter(({ category }) => category === MedicationCategory.CONTRACEPTION);
        for (const other of methods) if (other.subcategory !== subcategory) await archive(other.id);
        if (!schedule || methods.some((named) => named.subcategory === subcategory)) return;
        await createMedication({
          name: method,
          category: MedicationCategory.CONTRACEPTION,
          subcategory,
          schedule,
          ...(hormonalProduct && { product: hormonalProduct }),
        });
      },
      { failure: t('error.generic') },
    );
    if (isReminded) setContraceptionMedicationCreatedFor(method);
  };

  return {
    selected,
    setSelected,
    product,
    setProduct,
    showProduct,
    isSaving,
    handleNext,
    handleSkip: () => goOn('/(onboarding)/notifications'),
  };
}
