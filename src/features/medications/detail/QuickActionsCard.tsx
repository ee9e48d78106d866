/*
 * Picks the button that fits the kind of medication and reports the press through onMarkTaken. The
 * order of the checks is the rule: patch and ring return before takenToday is read, so a change
 * today doesn't block another, while pills and injections get a disabled button once it is true.
 * Long-acting kinds get a line of text and no button.
 */
import { MedicationSubcategory } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { Button, Card, Text, useTheme } from '@/ui';
import { SUBCATEGORY_FORM_VARIANT } from '../schedule/formVariants';

interface QuickActionsCardProps {
  subcategory: MedicationSubcategory;
  takenToday: boolean;
  isMarkingTaken: boolean;
  onMarkTaken: () => void;
}

/** The one thing that she does with a medication of this kind. A patch or a ring can be changed twice a day. */
export function QuickActionsCard(props: QuickActionsCardProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { subcategory, takenToday, isMarkingTaken, onMarkTaken } = props;
  // Shared by the buttons that can be pressed, so both ring buttons show the load together and
  // call the same handler.
  const action = { loading: isMarkingTaken, onPress: onMarkTaken };

  const renderActions = () => {
    if (subcategory === MedicationSubcategory.PATCH)
      return <Button title={t('medications.action.patchChanged')} {...action} />;
    if (subcategory === MedicationSubcategory.RING) {
      return (
        <>
          <Button title={t('medications.action.ringInserted')} {...action} />
          <Button title={t('medications.action.ringRemoved')} variant="outline" {...action} />
        </>
      );
    }
    const variant = SUBCATEGORY_FORM_VARIANT[subcategory];
    // Has to come before takenToday, or a device with an intake today would get the button for a
    // dose taken.
    if (variant === 'long_acting')
      return <Text variant="caption">{t('medications.action.noActionNeeded')}</Text>;
    if (takenToday)
      return (
        <Button title={t('medications.action.takenToday')} variant="secondary" icon="checkmark" disabled />
      );
    const isInjection = variant === 'injection';
    return (
      <Button
        title={t(isInjection ? 'medications.action.injectionDone' : 'medications.action.markTaken')}
        {...action}
      />
    );
  };

  return <Card style={{ gap: spacing.sm }}>{renderActions()}</Card>;
}
