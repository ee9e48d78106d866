/*
 * Puts the current method on one card: a summary that opens its details, the question about
 * today's pill where the type calls for it, and the buttons to edit or stop it. The card takes its
 * state and handlers from the management object of the screen and adds only the id of the active
 * method. MethodSummary and ExpiryLine turn the record into lines of text.
 */
import type { ContraceptionMethod } from '@ambrel/api-client';
import { formatDisplayDate } from '@ambrel/domain';
import { Pressable, StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Button, Card, ForwardChevron, Row, Stack, Text, useTheme } from '@/ui';
import { IntakeTracker } from '../intake/IntakeTracker';
import type { useContraceptionManagement } from './useContraceptionManagement';

interface ActiveMethodCardProps {
  active: ContraceptionMethod;
  /**
   * The result of the hook that the screen has already called, passed down so that the card and
   * the screen work from the same state.
   */
  management: ReturnType<typeof useContraceptionManagement>;
}

/** The method that she uses, and the pill of today. */
export function ActiveMethodCard({ active, management }: ActiveMethodCardProps) {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { spacing } = theme;
  const { showIntakeTracker, todayIntake, isRecordingIntake } = management;
  // Spreading todayIntake supplies hasRecord and taken, so its field names have to match the props
  // of the tracker. Recording a pill and stopping the method have separate flags: saving an answer
  // disables the two answers, but doesn't make the stop button load.
  return (
    <Card style={{ gap: spacing.md }}>
      <Stack gap="xs">
        <Text variant="caption">{t('contraception.manage.activeTitle')}</Text>
        <MethodSummary method={active} onPress={() => management.handleOpenDetail(active.id)} />
      </Stack>
      {showIntakeTracker && (
        <IntakeTracker
          {...todayIntake}
          onPillTaken={management.handlePillTaken}
          onPillMissed={management.handlePillMissed}
          isPending={isRecordingIntake}
          theme={theme}
        />
      )}
      <Row gap="sm" align="stretch">
        <Button
          title={t('contraception.manage.edit')}
          variant="outline"
          onPress={() => management.handleEdit(active.id)}
          style={styles.half}
        />
        <Button
          title={t('contraception.manage.deactivate')}
          variant="danger"
          loading={management.isStopping}
          onPress={() => management.handleDeactivate(active.id)}
          style={styles.half}
        />
      </Row>
    </Card>
  );
}

/**
 * The whole block is one button, with the chevron as a sign that it leads on. Product, reminder
 * and expiry are optional, and each line is left out when its value is null.
 */
function MethodSummary({ method, onPress }: { method: ContraceptionMethod; onPress: () => void }) {
  const { t, locale } = useI18nContext();
  const { te } = useEnumTranslation();
  const { type, product, startDate, reminderTime, expiryInfo } = method;
  const inWords = (day: string) => formatDisplayDate({ dateStr: day, locale });
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, styles.summary, pressed && styles.pressed]}>
      <Stack gap="xs" style={styles.half}>
        <Text variant="heading">{te(`contraception.${type}`)}</Text>
        {product && <Text color="textSecondary">{product}</Text>}
        <Text variant="caption">{t('contraception.manage.since', { date: inWords(startDate) })}</Text>
        {reminderTime && (
          <Text variant="caption">{t('contraception.manage.reminderAt', { time: reminderTime })}</Text>
        )}
        {expiryInfo && <ExpiryLine {...expiryInfo} />}
      </Stack>
      <ForwardChevron />
    </Pressable>
  );
}

/** Counts the days once there are few left. After the last one the day itself says how long ago it was. */
function ExpiryLine({
  expiryDate,
  isExpiringSoon,
  daysUntilExpiry,
}: NonNullable<ContraceptionMethod['expiryInfo']>) {
  const { t, locale } = useI18nContext();
  // Day 0 still counts. When the expiry is marked as soon, 5 days left gives the count and -3
  // gives the date, both in the warning colour. With 200 days left and no mark, the date appears
  // in the secondary colour.
  const isCounted = isExpiringSoon && daysUntilExpiry >= 0;
  return (
    <Text variant="caption" color={isExpiringSoon ? 'warning' : 'textSecondary'}>
      {isCounted
        ? t('contraception.manage.expiringSoon', { days: daysUntilExpiry })
        : t('contraception.manage.expiresOn', { date: formatDisplayDate({ dateStr: expiryDate, locale }) })}
    </Text>
  );
}

/**
 * The style half splits the row between the two buttons. In the summary the same flex gives the
 * text all the width that the chevron leaves, which keeps the chevron at the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  summary: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
});
