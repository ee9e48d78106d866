/*
 * Shows a sheet in which she picks a first day, a last day and one status, to be written for the
 * whole range. The outer component keeps only visible for itself and hands the rest to the form,
 * whose state and submit come from useBackfillForm. onClose serves twice: the sheet gets it for
 * dismissal, and the hook calls it after a successful save.
 */
import { dateOfDay, IntakeStatus } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, DatePickerField, FormMessage, Row, SelectableTile, Stack, Text } from '@/ui';
import { useBackfillForm, type BackfillFormProps } from './useBackfillForm';

interface BackfillSheetProps extends BackfillFormProps {
  visible: boolean;
}

/** Marks a range of past days at once. The form is a new one each time that the sheet opens. */
export function BackfillSheet({ visible, ...form }: BackfillSheetProps) {
  const { t } = useI18nContext();
  return (
    <BottomSheet visible={visible} onClose={form.onClose} title={t('medications.backfill.title')}>
      <BackfillForm {...form} />
    </BottomSheet>
  );
}

function BackfillForm(props: BackfillFormProps) {
  const { t } = useI18nContext();
  // The end picker can't go below startDate, but a later change of the start doesn't move the end.
  // With an end of 2025-06-05 and a start then set to 2025-06-08, isRangeInvalid turns true, the
  // message appears and the button is disabled.
  const { today, range, setRange, isRangeInvalid, status, setStatus, handleSubmit, isSubmitting } =
    useBackfillForm(props);
  // Both date pickers spread range first, because setRange replaces the whole object and the other
  // end would be lost.
  return (
    <Stack gap="lg">
      <Text color="textSecondary">{t('medications.backfill.description')}</Text>
      <Row gap="md" align="stretch">
        <View style={styles.half}>
          <DatePickerField
            label={t('medications.backfill.startDate')}
            value={range.startDate}
            maximumDate={dateOfDay(today)}
            onChange={(startDate) => setRange({ ...range, startDate })}
          />
        </View>
        <View style={styles.half}>
          <DatePickerField
            label={t('medications.backfill.endDate')}
            value={range.endDate}
            minimumDate={dateOfDay(range.startDate)}
            maximumDate={dateOfDay(today)}
            onChange={(endDate) => setRange({ ...range, endDate })}
          />
        </View>
      </Row>
      <FormMessage text={isRangeInvalid ? t('medications.backfill.rangeError') : ''} />
      <Stack gap="sm">
        <Text variant="caption">{t('medications.backfill.statusLabel')}</Text>
        <Row gap="sm" wrap>
          {Object.values(IntakeStatus).map((choice) => (
            <SelectableTile
              key={choice}
              label={t(`medications.intake.status.${choice}`)}
              selected={choice === status}
              onPress={() => setStatus(choice)}
              style={styles.tile}
            />
          ))}
        </Row>
      </Stack>
      <Button
        title={t('medications.backfill.submit')}
        onPress={handleSubmit}
        loading={isSubmitting}
        disabled={isRangeInvalid}
      />
    </Stack>
  );
}

/**
 * Two tiles of 46% take 92% of the row and leave 8% for the gap, so a third wraps; flexGrow then
 * fills what is left.
 */
const styles = StyleSheet.create({
  half: { flex: 1 },
  tile: { flexGrow: 1, flexBasis: '46%' },
});
