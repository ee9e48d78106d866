import { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, DatePickerField, Skeleton, Stack, Text } from '@/ui';
import { usePregnancyEditSheet } from './usePregnancyEditSheet';

interface PregnancyEditSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Corrects the due date, or removes a pregnancy that should never have been entered. */
export function PregnancyEditSheet({ visible, onClose }: PregnancyEditSheetProps) {
  const { t } = useI18nContext();
  const sheet = usePregnancyEditSheet({ onClose });
  const { canSave, isSubmitting } = sheet;

  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <Stack gap="lg">
        <Stack gap="sm">
          <Text variant="heading" accessibilityRole="header" align="center">
            {t('pregnancy.edit.title')}
          </Text>
          <Text color="textSecondary" align="center">
            {t('pregnancy.edit.editHint')}
          </Text>
        </Stack>
        <DueDateField {...sheet} />
        <View>
          <Button
            title={t('pregnancy.edit.save')}
            disabled={!canSave}
            loading={isSubmitting}
            onPress={sheet.handleSave}
          />
          <Button
            title={t('pregnancy.edit.deleteButton')}
            variant="plainDanger"
            disabled={isSubmitting}
            onPress={sheet.handleDelete}
          />
          <Button title={t('common.cancel')} variant="plain" disabled={isSubmitting} onPress={onClose} />
        </View>
      </Stack>
    </BottomSheet>
  );
}

function DueDateField(sheet: ReturnType<typeof usePregnancyEditSheet>) {
  const { t } = useI18nContext();
  if (sheet.isLoading)
    return (
      <Stack gap="xs">
        <Skeleton height={14} width={80} />
        <Skeleton height={48} />
      </Stack>
    );
  return (
    <DatePickerField
      label={t('pregnancy.edit.dueDateLabel')}
      placeholder={t('pregnancy.edit.dueDateLabel')}
      value={sheet.dueDate}
      onChange={sheet.setDueDate}
      minimumDate={sheet.dueDateMinDate}
      maximumDate={sheet.dueDateMaxDate}
    />
  );
}
