/*
 * Lists the intakes that it is given as pressable rows with a day and a coloured badge, under a
 * heading with a button for filling in past days. It doesn't fetch, filter or sort: the order of
 * the rows is the caller's, and day must already be set on each intake. Presses go back to the
 * caller through onBackfill and onEditIntake.
 */
import { IntakeStatus } from '@ambrel/domain';
import { StyleSheet } from 'react-native';

import { formatShortDay, useI18nContext } from '@/i18n';
import { Badge, Button, Card, ErrorRetry, ListGroup, ListRow, Row, Stack, Text, type BadgeProps } from '@/ui';
import type { DayIntake } from './useMedicationDetail';

/**
 * The Record type makes a new IntakeStatus a type error here until it gets a variant.
 */
const BADGES: Record<IntakeStatus, BadgeProps['variant']> = {
  [IntakeStatus.TAKEN]: 'success',
  [IntakeStatus.MISSED]: 'error',
  [IntakeStatus.LATE]: 'warning',
  [IntakeStatus.SKIPPED]: 'default',
};

interface IntakeHistorySectionProps {
  intakes: DayIntake[];
  /** They could not be loaded. */
  onRetry?: () => void;
  onBackfill: () => void;
  onEditIntake: (intake: DayIntake) => void;
}

/** What she wrote down for each day. A press on a day corrects it. */
export function IntakeHistorySection({
  intakes,
  onRetry,
  onBackfill,
  onEditIntake,
}: IntakeHistorySectionProps) {
  const { t, labelled, locale } = useI18nContext();
  // onRetry matters only while the list is empty: it then separates a failed load from days with
  // nothing written down.
  return (
    <Stack gap="md">
      <Row gap="sm" align="center" justify="space-between" wrap>
        <Text variant="subheading" accessibilityRole="header">
          {t('medications.detail.intakeHistory')}
        </Text>
        <Button
          title={t('medications.backfill.button')}
          variant="outline"
          size="small"
          onPress={onBackfill}
        />
      </Row>
      {intakes.length === 0 && (
        <Card>
          {onRetry ? (
            <ErrorRetry compact onRetry={onRetry} />
          ) : (
            <Text color="textSecondary">{t('medications.detail.noIntakes')}</Text>
          )}
        </Card>
      )}
      <ListGroup>
        {intakes.map((intake) => {
          const day = formatShortDay({ day: intake.day, locale });
          // Used twice, on the badge and in the spoken label, which reads like "Update intake: Jun
          // 1, Missed".
          const status = t(`medications.intake.status.${intake.status}`);
          return (
            <ListRow
              key={intake.id}
              title={day}
              trailing={<Badge variant={BADGES[intake.status]} label={status} style={styles.badge} />}
              accessibilityLabel={labelled(t('medications.intake.editTitle'), `${day}, ${status}`)}
              onPress={() => onEditIntake(intake)}
            />
          );
        })}
      </ListGroup>
    </Stack>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'center' },
});
