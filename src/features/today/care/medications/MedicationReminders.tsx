/*
 * Turns what useMedicationReminders returns into banners and cards and keeps no state of its own.
 * Loading is looked at first and answered with a skeleton. In the list, the banners about
 * yesterday stand before the reminders of today, and each press goes back to the hook, which does
 * the writing.
 */
import { IntakeStatus } from '@ambrel/domain';
import { View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { useI18nContext } from '@/i18n';
import { Card, Text, useTheme } from '@/ui';
import { MissedWarningBanner } from './MissedWarningBanner';
import { ReminderCard } from './ReminderCard';
import { RemindersLoadingSkeleton } from './RemindersLoadingSkeleton';
import { useMedicationReminders } from './useMedicationReminders';

/**
 * In milliseconds, as Reanimated takes it.
 */
const FADE_MS = 300;

/** What she still has to take today. */
export function MedicationReminders() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { reminders, missedYesterday, handleTake, handleMarkYesterday, isLoading, isTaking, hasReminders } =
    useMedicationReminders();

  if (isLoading) return <RemindersLoadingSkeleton />;
  if (!hasReminders) return null;

  return (
    <View style={{ gap: spacing.sm }}>
      {missedYesterday.map((missed) => {
        // Takes the status while rendering and returns the handler for the press, so nothing is
        // written before she answers. The three answers of a banner differ in nothing but this
        // status.
        const mark = (status: IntakeStatus) => () =>
          handleMarkYesterday({ medicationId: missed.medicationId, status });
        // The hook has a single pending state for its writes, so one answer under way is passed to
        // all banners and cards, not just to the one pressed.
        return (
          <MissedWarningBanner
            key={missed.medicationId}
            missed={missed}
            onMarkTaken={mark(IntakeStatus.LATE)}
            onMarkMissed={mark(IntakeStatus.MISSED)}
            onMarkSkipped={mark(IntakeStatus.SKIPPED)}
            isTaking={isTaking}
          />
        );
      })}
      {reminders.map((reminder) => (
        <Animated.View key={reminder.id} exiting={FadeOut.duration(FADE_MS)}>
          <ReminderCard reminder={reminder} onTake={() => handleTake(reminder)} isTaking={isTaking} />
        </Animated.View>
      ))}
      {reminders.length === 0 && (
        <Card>
          <Text color="textSecondary" style={{ textAlign: 'center' }}>
            {t('medications.noRemindersToday')}
          </Text>
        </Card>
      )}
    </View>
  );
}
