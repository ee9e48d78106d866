/*
 * Shows the quiet hours as one row, which a press turns into a small form with a start and an end
 * time. `useQuietHours` keeps the state: the pickers write into its drafts, and nothing is sent
 * until save or clear is pressed. Both of these close the form.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Row, Text, TimePickerField, useReaderFocus } from '@/ui';
import { SettingsSection } from '../SettingsSection';
import { PrefRow } from './PrefRow';
import { useQuietHours } from './useQuietHours';

/** When she wants no notifications. */
export function QuietHours(props: Parameters<typeof useQuietHours>[0]) {
  const { t } = useI18nContext();
  const hours = useQuietHours(props);
  // The same props go to the row and to the heading of the form, as one takes the place of the
  // other when the flag changes.
  const focus = useReaderFocus(hours.showQuietHoursEdit);
  // Without quiet hours the label itself invites her to set them. The value is then '', which
  // `PrefRow` leaves out of the row.
  if (!hours.showQuietHoursEdit) {
    return (
      <PrefRow
        {...focus}
        label={t(hours.quietHours ? 'profile.quietHours' : 'profile.setQuietHours')}
        value={hours.quietHours ?? ''}
        onPress={hours.handleEditQuietHours}
      />
    );
  }
  return (
    <SettingsSection bare>
      <Text {...focus} accessibilityRole="header">
        {t('profile.quietHours')}
      </Text>
      <Row gap="md" align="stretch">
        <View style={styles.half}>
          <TimePickerField
            label={t('profile.quietHoursStart')}
            value={hours.start}
            onChange={hours.setStart}
          />
        </View>
        <View style={styles.half}>
          <TimePickerField label={t('profile.quietHoursEnd')} value={hours.end} onChange={hours.setEnd} />
        </View>
      </Row>
      <Button title={t('profile.quietHoursSave')} onPress={hours.handleSaveQuietHours} />
      <Button title={t('profile.quietHoursClear')} variant="ghost" onPress={hours.handleClearQuietHours} />
    </SettingsSection>
  );
}

/**
 * Equal flex gives both pickers the same width, whatever the length of their labels.
 */
const styles = StyleSheet.create({ half: { flex: 1 } });
