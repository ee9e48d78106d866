import { IntakeStatus } from '@ambrel/domain';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ErrorRetry, Stack, Text, useReaderStops } from '@/ui';
import { MissedWarningBanner } from './MissedWarningBanner';
import { ReminderCard, type ReminderCardProps } from './ReminderCard';
import { RemindersLoadingSkeleton } from './RemindersLoadingSkeleton';
import { useMedicationReminders } from './useMedicationReminders';

const FADE_MS = 300;

/** What she still has to take today. */
export function MedicationReminders() {
  const { t } = useI18nContext();
  const { reminders, missedYesterday, isLoading, hasFailed, refetch, ...model } = useMedicationReminders();
  const { handleTake, handleMarkYesterday, isTaking } = model;
  const reader = useReaderStops();

  const isAnyShown = useShownUntilFaded(!isLoading && reminders.some(({ isTaken }) => !isTaken));

  if (isLoading) return <RemindersLoadingSkeleton />;
  if (hasFailed) {
    return (
      <Card>
        <ErrorRetry compact onRetry={refetch} />
      </Card>
    );
  }
  if (reminders.length === 0) return null;

  const askAbout = (missed: (typeof missedYesterday)[number]) => {
    const stop = `missed ${missed.medicationId}`;
    const mark = (status: IntakeStatus) =>
      reader.leaving(stop, () => handleMarkYesterday({ medicationId: missed.medicationId, status }));
    return (
      <MissedWarningBanner
        key={missed.medicationId}
        missed={missed}
        focus={reader.at(stop)}
        onMarkTaken={mark(IntakeStatus.LATE)}
        onMarkMissed={mark(IntakeStatus.MISSED)}
        onMarkSkipped={mark(IntakeStatus.SKIPPED)}
        isTaking={isTaking}
      />
    );
  };
  return (
    <Stack gap="sm">
      {missedYesterday.filter(({ isLate }) => !isLate).map(askAbout)}
      {reminders.map((reminder) => (
        <Reminder
          key={reminder.id}
          reminder={reminder}
          focus={reader.at(reminder.id)}
          onTake={reader.leaving(reminder.id, () => handleTake(reminder))}
          isTaking={isTaking}
        />
      ))}
      {missedYesterday.filter(({ isLate }) => isLate).map(askAbout)}
      {!isAnyShown && (
        <Card>
          <Text {...reader.at('none')} color="textSecondary" align="center">
            {t('medications.noRemindersToday')}
          </Text>
        </Card>
      )}
    </Stack>
  );
}

/** Keeps its place until it has faded: the next one must not slide under her thumb while she may tap again. */
function Reminder(props: ReminderCardProps) {
  const { isTaken, isLate } = props.reminder;
  const isLeaving = isTaken && !isLate;
  const opacity = useFade(!isLeaving);
  if (!useShownUntilFaded(!isLeaving)) return null;
  return (
    <Animated.View style={{ opacity, pointerEvents: isLeaving ? 'none' : 'auto' }}>
      <ReminderCard {...props} />
    </Animated.View>
  );
}

function useFade(isShown: boolean): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: true,
    }).start();
  }, [opacity, isShown]);
  return opacity;
}

/** Whether something is there, or has left only just now. */
function useShownUntilFaded(isShown: boolean): boolean {
  const [wasShown, setWasShown] = useState(isShown);
  useEffect(() => {
    const timer = setTimeout(() => setWasShown(isShown), isShown ? 0 : FADE_MS);
    return () => clearTimeout(timer);
  }, [isShown]);
  return isShown || wasShown;
}
