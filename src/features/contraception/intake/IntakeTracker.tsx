import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Badge, type Theme } from '@/ui';
import { AnswerButton } from './AnswerButton';

export interface IntakeTrackerProps {
  /** She has answered for this day. */
  hasRecord: boolean;
  taken: boolean;
  onPillTaken: () => void;
  onPillMissed: () => void;
  isPending: boolean;
  theme: Theme;
}

/** Whether the pill of a day was taken: two buttons, then what she answered. */
export function IntakeTracker({
  hasRecord,
  taken,
  onPillTaken,
  onPillMissed,
  isPending,
  theme,
}: IntakeTrackerProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = theme;
  if (hasRecord) {
    return (
      <Badge
        variant={taken ? 'success' : 'error'}
        label={t(taken ? 'contraception.markedTaken' : 'contraception.markedMissed')}
        style={styles.centred}
      />
    );
  }
  return (
    <View style={[styles.row, { gap: spacing.xs }]}>
      <AnswerButton
        icon="checkmark-circle"
        label={t('calendar.pillTaken')}
        tint={colors.success}
        disabled={isPending}
        onPress={onPillTaken}
      />
      <AnswerButton
        icon="close-circle"
        label={t('calendar.pillMissed')}
        tint={colors.error}
        textColor="error"
        disabled={isPending}
        onPress={onPillMissed}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, centred: { alignSelf: 'center' } });
