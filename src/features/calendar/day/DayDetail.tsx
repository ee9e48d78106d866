import type { CalendarDay, CalendarLogSummary } from '@ambrel/api-client';
import { formatDisplayDate, PregnancyRisk } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { IntakeTracker } from '@/features/contraception';
import { useEnumTranslation, useI18nContext, usePhaseName } from '@/i18n';
import { Button, Card, Divider, LabelValueRow, legibleColor, Row, Stack, Text, type Theme } from '@/ui';
import { useDayDetail, type DayOfCalendar } from './useDayDetail';

export interface DayDetailProps extends DayOfCalendar {
  theme: Theme;
  /** The log of the day stands beside the calendar already. */
  hideLogButton?: boolean;
}

/** What is known and expected of the chosen day, and what can be said about it with one press. */
export function DayDetail({ theme, hideLogButton = false, ...day }: DayDetailProps) {
  const { t } = useI18nContext();
  const phaseName = usePhaseName();
  const { calendarDay } = day;
  const detail = useDayDetail(day);
  const { hasLog, log, phase, confidence, pregnancyRisk } = calendarDay;

  return (
    <Card style={{ gap: theme.spacing.sm }}>
      <DayDetailHeader calendarDay={calendarDay} expectations={detail.expectations} />
      {!detail.hideFertileWindow && pregnancyRisk && (
        <RiskIndicator pregnancyRisk={pregnancyRisk} riskLabel={detail.riskLabel} theme={theme} />
      )}
      {phase && <LabelValueRow label={t('calendar.phase')} value={phaseName({ phase, confidence })} />}
      {day.isPartnerView && detail.partnerType && (
        <LabelValueRow label={t('mbti.partnerType')} value={detail.partnerType} color="primary" />
      )}
      {hasLog && log && <LogDetails log={log} {...detail} />}
      {!detail.isFuture && <Actions {...day} detail={detail} theme={theme} hideLogButton={hideLogButton} />}
    </Card>
  );
}

interface DayDetailHeaderProps {
  calendarDay: CalendarDay;
  expectations: string[];
}

function DayDetailHeader({ calendarDay, expectations }: DayDetailHeaderProps) {
  const { t, labelled, locale } = useI18nContext();
  const { date, dayOfCycle, hasLog } = calendarDay;
  const isUnknown = dayOfCycle === null && !hasLog && expectations.length === 0;
  return (
    <Row gap="md" align="stretch" justify="space-between">
      <View style={styles.start}>
        <Text variant="subheading" accessibilityRole="header">
          {formatDisplayDate({ dateStr: date, locale })}
        </Text>
        {dayOfCycle !== null && (
          <Text variant="caption">{labelled(t('calendar.dayOfCycle'), dayOfCycle)}</Text>
        )}
        {isUnknown && <Text variant="caption">{t('calendar.noDataLogged')}</Text>}
      </View>
      {expectations.length > 0 && (
        <Text variant="caption" style={styles.expectations}>
          {expectations.join(' · ')}
        </Text>
      )}
    </Row>
  );
}

interface RiskIndicatorProps {
  pregnancyRisk: PregnancyRisk;
  riskLabel: string;
  theme: Theme;
}

function RiskIndicator({ pregnancyRisk, riskLabel, theme }: RiskIndicatorProps) {
  const { t } = useI18nContext();
  const { colors } = theme;
  const { text, color } = {
    [PregnancyRisk.NONE]: { text: t('calendar.chanceNone'), color: '#9CA3AF' },
    [PregnancyRisk.LOW]: { text: t('calendar.chanceLow'), color: colors.riskLow },
    [PregnancyRisk.MEDIUM]: { text: t('calendar.chanceMedium'), color: colors.riskMedium },
    [PregnancyRisk.HIGH]: { text: t('calendar.chanceHigh'), color: colors.riskHigh },
  }[pregnancyRisk];
  return (
    <Row align="stretch" justify="space-between">
      <Text color="textSecondary">{riskLabel}</Text>
      <Text style={[styles.strong, { color: legibleColor(color, colors) }]}>{text}</Text>
    </Row>
  );
}

interface LogDetailsProps {
  log: CalendarLogSummary;
  hideFemaleFields: boolean;
  /** Undefined on a day without an answer. */
  isPillTaken: boolean | undefined;
}

function LogDetails({ log, hideFemaleFields, isPillTaken }: LogDetailsProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { bleedingIntensity, temperature } = log;
  const marks = [
    log.hasSymptoms && t('calendar.symptoms'),
    log.hasMoods && t('calendar.moods'),
    log.hasSexualActivity && t('log.sexualActivity'),
  ].filter((label) => label !== false);
  return (
    <>
      {!hideFemaleFields && bleedingIntensity && (
        <LabelValueRow label={t('calendar.bleeding')} value={te(`bleeding.${bleedingIntensity}`)} />
      )}
      {!hideFemaleFields && temperature !== null && (
        <LabelValueRow label={t('calendar.temp')} value={`${temperature.toFixed(1)}°C`} />
      )}
      {marks.map((label) => (
        <LabelValueRow key={label} label={label} value={t('common.yes')} />
      ))}
      {isPillTaken !== undefined && (
        <LabelValueRow label={t('log.pillIntake')} value={t(isPillTaken ? 'common.yes' : 'common.no')} />
      )}
    </>
  );
}

interface ActionsProps extends DayDetailProps {
  detail: ReturnType<typeof useDayDetail>;
}

function Actions({ calendarDay, isPartnerView, theme, hideLogButton, detail }: ActionsProps) {
  const { t } = useI18nContext();
  const { spacing } = theme;
  const isOwnLogApart = detail.isMale && isPartnerView && !hideLogButton;
  const partnerViewTitle = t(detail.hasOwnLog ? 'calendar.editYourLog' : 'calendar.logYourDay');
  const ownTitle = t(detail.hasOwnLog ? 'calendar.editLog' : 'calendar.logThisDay');

  return (
    <Stack gap="xs">
      {isOwnLogApart && (
        <>
          <Divider spacing={spacing.xs} />
          <Text variant="subheading">{t('calendar.yourLogSection')}</Text>
        </>
      )}
      {detail.shouldShowPeriodConfirm && <PeriodConfirmActions {...detail} theme={theme} />}
      {detail.hasDailyContraception && !isPartnerView && (
        <IntakeTracker
          hasRecord={detail.intakeData?.hasRecord ?? false}
          taken={detail.intakeData?.taken ?? false}
          onPillTaken={detail.handlePillTaken}
          onPillMissed={detail.handlePillMissed}
          isPending={detail.recordIntakeIsPending}
          theme={theme}
        />
      )}
      {!hideLogButton && (
        <LogButton title={isPartnerView ? partnerViewTitle : ownTitle} date={calendarDay.date} />
      )}
    </Stack>
  );
}

function LogButton({ title, date }: { title: string; date: string }) {
  const router = useRouter();
  return (
    <Button
      title={title}
      variant="outline"
      onPress={() => router.push({ pathname: '/(app)/log', params: { date } })}
    />
  );
}

type PeriodConfirmActionsProps = Pick<
  ReturnType<typeof useDayDetail>,
  'handleConfirmPeriod' | 'handleNoPeriod' | 'upsertLogIsPending'
> & { theme: Theme };

function PeriodConfirmActions({
  handleConfirmPeriod,
  handleNoPeriod,
  upsertLogIsPending,
}: PeriodConfirmActionsProps) {
  const { t } = useI18nContext();
  return (
    <Row gap="xs" align="stretch" justify="space-between">
      <Button
        variant="period"
        size="small"
        icon="checkmark-circle"
        title={t('calendar.confirmPeriod')}
        disabled={upsertLogIsPending}
        onPress={handleConfirmPeriod}
        style={styles.answer}
      />
      <Button
        variant="quiet"
        size="small"
        icon="close-circle"
        title={t('calendar.noPeriod')}
        disabled={upsertLogIsPending}
        onPress={handleNoPeriod}
        style={styles.answer}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  start: { flexShrink: 1 },
  expectations: { flexShrink: 1, maxWidth: '50%' },
  strong: { fontWeight: '700' },
  answer: { flex: 1, minHeight: 48 },
});
