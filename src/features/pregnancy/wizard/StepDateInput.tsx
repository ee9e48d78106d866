/*
 * Lets her choose between the last period and the due date, takes the day, and shows the due date,
 * week and trimester that follow. Both ways lead to one computedDueDate in the hook, on which the
 * preview and the continue button depend. The hook holds days as strings, so the limits of the
 * pickers go through dateOfDay first.
 */
import { addToDay, dateOfDay, formatDisplayDate, LONGEST_PREGNANCY_DAYS } from '@ambrel/domain';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Button, ChoiceChips, DatePickerField, Notice, Stack, Text, useTheme, type ReaderFocus } from '@/ui';
import type { usePregnancyWizard } from './usePregnancyWizard';

/**
 * The wizard's state with the two things that belong to this step alone; they are split off again
 * before the rest is handed down.
 */
type StepDateInputProps = ReturnType<typeof usePregnancyWizard> & {
  focus: ReaderFocus;
  onContinue: () => void;
};

/** Takes the day from which the weeks are counted, and shows what follows from it. */
export function StepDateInput({ focus, onContinue, ...wizard }: StepDateInputProps) {
  const { t } = useI18nContext();
  return (
    <Stack gap="lg">
      <Text {...focus} variant="subheading" accessibilityRole="header">
        {t('pregnancy.wizard.dateTitle')}
      </Text>
      <ChoiceChips
        choices={['lmp', 'dueDate'] as const}
        selected={wizard.dateMode}
        labelOf={(mode) =>
          t(mode === 'lmp' ? 'pregnancy.wizard.knowLastPeriod' : 'pregnancy.wizard.knowDueDate')
        }
        onPress={wizard.setDateMode}
      />
      {wizard.dateMode === 'lmp' ? <LastPeriodField {...wizard} /> : <DueDateField {...wizard} />}
      <Preview {...wizard} />
      <Button title={t('pregnancy.wizard.continue')} disabled={!wizard.hasDateInput} onPress={onContinue} />
    </Stack>
  );
}

type Wizard = ReturnType<typeof usePregnancyWizard>;

/**
 * What arrives as lmpDate is the typed day or, failing that, the prefilled one, so the field shows
 * the suggestion without storing it.
 */
function LastPeriodField({ preFillLmpDate, lmpDate, setLmpDate }: Wizard) {
  const { t, locale } = useI18nContext();
  // Both limits move with the day: the earliest last period is LONGEST_PREGNANCY_DAYS back, and
  // the latest is today.
  const today = useToday();
  return (
    <>
      {!!preFillLmpDate && (
        <Notice
          icon="calendar-outline"
          text={t('pregnancy.wizard.lmpPreFilled', {
            date: formatDisplayDate({ dateStr: preFillLmpDate, locale }),
          })}
        />
      )}
      <DatePickerField
        label={t('pregnancy.wizard.lmpLabel')}
        placeholder={t('pregnancy.wizard.lmpLabel')}
        value={lmpDate}
        onChange={setLmpDate}
        minimumDate={dateOfDay(addToDay(today, -LONGEST_PREGNANCY_DAYS))}
        maximumDate={dateOfDay(today)}
      />
    </>
  );
}

/**
 * The due date has a state of its own beside the last period, so switching the choice and back
 * loses neither day.
 */
function DueDateField({ dueDate, setDueDate }: Wizard) {
  const { t } = useI18nContext();
  const today = useToday();
  return (
    <DatePickerField
      label={t('pregnancy.wizard.dueDateLabel')}
      placeholder={t('pregnancy.wizard.dueDateLabel')}
      value={dueDate}
      onChange={setDueDate}
      minimumDate={dateOfDay(today)}
      maximumDate={dateOfDay(addToDay(today, LONGEST_PREGNANCY_DAYS))}
    />
  );
}

function Preview({ computedDueDate, weekInfo }: Wizard) {
  const { t, locale } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  // Stays away until there is a due date, the same condition that holds back the continue button.
  if (!weekInfo) return null;
  return (
    <Stack
      accessibilityLiveRegion="polite"
      gap="xs"
      style={[
        styles.preview,
        { padding: spacing.md, borderRadius: borderRadius.md, borderColor: colors.border },
      ]}>
      <Text style={styles.date}>
        {t('pregnancy.wizard.dueDate', { date: formatDisplayDate({ dateStr: computedDueDate, locale }) })}
      </Text>
      <Text variant="caption">
        {t('today.pregnancyWeek', { week: weekInfo.currentWeek })} ·{' '}
        {t('today.trimester', { n: weekInfo.trimester })}
      </Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  preview: { borderWidth: 1 },
  date: { fontWeight: '600' },
});
