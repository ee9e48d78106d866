import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, DatePickerField, Skeleton, Text, useTheme } from '@/ui';
import { usePregnancyEditSheet } from './usePregnancyEditSheet';

interface PregnancyEditSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Corrects the due date, or removes a pregnancy that should never have been entered. */
export function PregnancyEditSheet({ visible, onClose }: PregnancyEditSheetProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const sheet = usePregnancyEditSheet({ onClose });
  const { canSave, isSubmitting } = sheet;

  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <View style={{ gap: spacing.lg }}>
        <View style={{ gap: spacing.sm }}>
          <Text variant="heading" accessibilityRole="header" style={styles.centred}>
            {t('pregnancy.edit.title')}
          </Text>
          <Text color="textSecondary" style={styles.centred}>
            {t('pregnancy.edit.editHint')}
          </Text>
        </View>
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
      </View>
    </BottomSheet>
  );
}

function DueDateField(sheet: ReturnType<typeof usePregnancyEditSheet>) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  if (sheet.isLoading)
    return (
      <View style={{ gap: spacing.xs }}>
        <Skeleton height={14} width={80} />
        <Skeleton height={48} />
      </View>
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

const styles = StyleSheet.create({ centred: { textAlign: 'center' } });
