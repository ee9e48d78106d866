/*
 * Asks for an answer about one day's pill, or shows the one already given. It keeps no state: a
 * press only calls back, and the badge replaces the buttons once the caller passes hasRecord as
 * true.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Badge, Row, type Theme } from '@/ui';
import { AnswerButton } from './AnswerButton';

export interface IntakeTrackerProps {
  /** She has answered for this day. */
  hasRecord: boolean;
  /**
   * Counts only together with hasRecord. False alone doesn't mean a missed pill, as it is also the
   * value of a day without an answer.
   */
  taken: boolean;
  onPillTaken: () => void;
  onPillMissed: () => void;
  /**
   * An answer is on its way. Both buttons are disabled meanwhile, so she can't send the opposite
   * one before the first is settled.
   */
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
  const { colors } = theme;
  // Once there is an answer this component offers no way to change it.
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
    <Row gap="xs" align="stretch">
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
    </Row>
  );
}

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });
