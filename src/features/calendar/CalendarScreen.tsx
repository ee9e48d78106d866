/*
 * Puts together the calendar: whose it is, the month, the chosen day and its log. The partner
 * selector's choice feeds the calendar hook, whose days and selection are then shared by the grid,
 * the day detail and the log pane. On a wide tablet the log gets a pane of its own; elsewhere the
 * month fills the screen. A long press on a day opens quick actions, with a state separate from
 * the selection.
 */
import { usePreferences, useRefreshAll } from '@ambrel/api-client';
import { addToDay } from '@ambrel/domain';
import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LogFormBody } from '@/features/log';
import { AstrologyCard, BiorhythmsCard, NumerologyCard } from '@/features/personality';
import { useI18nContext } from '@/i18n';
import { getDeviceFirstDayOfWeek } from '@/platform/deviceLocale';
import { useLastTime } from '@/platform/lastTime';
import { useRole } from '@/session';
import {
  AnimatedSection,
  Card,
  Glyph,
  haptics,
  MonthHeader,
  Place,
  Row,
  ScreenContainer,
  Text,
  useIsWideTablet,
  useTheme,
} from '@/ui';
import { DayDetail } from './day/DayDetail';
import { Legend } from './month/Legend';
import { MonthGrid } from './month/MonthGrid';
import { useCalendar } from './month/useCalendar';
import { canQuickLogDay } from './quick-actions/canQuickLogDay';
import { DayQuickActions } from './quick-actions/DayQuickActions';
import { PartnerSelector } from './whose/PartnerSelector';
import { usePartnerSelector } from './whose/usePartnerSelector';

/** A month at a glance, with the chosen day below it. On a tablet held sideways its log stands beside it. */
export function CalendarScreen() {
  const isSplit = useIsWideTablet();
  const selector = usePartnerSelector();
  const firstDayOfWeek = useFirstDayOfWeek();
  // The selector has to run first, because its choice decides whose days are asked for.
  const calendar = useCalendar({
    partnerId: selector.choice.partnerId,
    isVirtualPartner: selector.choice.isVirtual,
    firstDayOfWeek,
    isOpen: selector.isOpen,
  });
  const { refetch } = calendar;
  // Fetches again each time the screen gains focus. The callback must be memoised, or the effect
  // would run on every render, and void keeps the promise from being taken for a cleanup function.
  useFocusEffect(useCallback(() => void refetch(), [refetch]));

  const month = (
    <MonthAndDay calendar={calendar} selector={selector} firstDayOfWeek={firstDayOfWeek} isSplit={isSplit} />
  );
  if (!isSplit) return month;
  // With no day selected the log falls back to today, so the pane isn't left empty.
  return (
    <Row align="stretch" style={styles.panes}>
      <View style={styles.pane}>{month}</View>
      <LogPane day={calendar.selectedDate ?? calendar.todayStr} today={calendar.todayStr} />
    </Row>
  );
}

function useFirstDayOfWeek(): number {
  const { locale } = useI18nContext();
  const { data: preferences } = usePreferences();
  const ofDevice = useMemo(() => getDeviceFirstDayOfWeek(locale), [locale]); // which takes its time to answer
  // The value from the preferences, now or as last remembered, goes before the device's own.
  // Because of ??, a 0 counts as an answer and isn't replaced.
  return useLastTime('first day of the week', preferences?.firstDayOfWeek) ?? ofDevice;
}

/**
 * Both types are taken from the hooks, so a change in what those return shows up here at compile
 * time.
 */
interface MonthAndDayProps {
  calendar: ReturnType<typeof useCalendar>;
  selector: ReturnType<typeof usePartnerSelector>;
  firstDayOfWeek: number;
  isSplit: boolean;
}

function MonthAndDay({ calendar, selector, firstDayOfWeek, isSplit }: MonthAndDayProps) {
  const { choice } = selector;
  const { theme } = useTheme();
  const { refresh, refreshing } = useRefreshAll();
  const { isMale } = useRole();
  const { days, daysByDate, selectedDate, selectedDay, todayStr } = calendar;
  // Holds the date and not the day itself, so the open quick actions follow the data when the day
  // is fetched again. If the date is no longer among the loaded days they disappear.
  const [quickDate, setQuickDate] = useState<string | null>(null);
  const quickDay = quickDate === null ? undefined : daysByDate.get(quickDate);

  // Keeps the same identity between renders, so the grid isn't handed a new handler each time.
  const openQuickActions = useCallback((day: string) => {
    haptics.medium();
    setQuickDate(day);
  }, []);
  // A day must be loaded before its quick actions can open, since they are drawn from its data.
  // The role and the partner choice then have their say.
  const canLongPress = (dateStr: string) =>
    daysByDate.has(dateStr) && canQuickLogDay({ ...choice, isMale, dateStr, todayStr });
  // Null when the day before isn't among the loaded ones, as can happen at the edge of the range.
  const dayBefore = (day: string) => daysByDate.get(addToDay(day, -1)) ?? null;
  // The way back to today is offered when another day is selected or today isn't among the days
  // shown, so paging to another month is enough to bring it up.
  const isTodayShown = days.includes(todayStr);

  // The negative margin around the selector cancels the gap that the container adds after it. If
  // that gap is 12, a visible selector has 12 inside its Place and 12 - 12 = 0 after it; with
  // nothing to select both are 0. The month header takes the first day as given, so the list of
  // days must not be empty. The day detail is keyed by date, so another day mounts a new section.
  // Closing the quick actions clears the date only if it is still theirs, so a late close can't
  // dismiss those of another day.
  return (
    <ScreenContainer
      onRefresh={refresh}
      refreshing={refreshing}
      width="month"
      style={{ gap: theme.spacing.md }}>
      <Place
        name="calendar partners"
        isSeldom={!isMale}
        style={{ gap: theme.spacing.md, marginBottom: -theme.spacing.md }}>
        <PartnerSelector {...selector} />
        <View /* keeps the gap below it, and none while there is nothing */ />
      </Place>
      {choice.isVirtual && <VirtualPartnerNotice />}
      <MonthHeader
        monthDay={days[0]!}
        onPrevious={calendar.goToPrevMonth}
        onNext={calendar.goToNextMonth}
        wayToToday={
          (selectedDate !== todayStr || !isTodayShown) && { todayStr, onPress: calendar.resetToToday }
        }
      />
      {!choice.isVirtual && <Legend daysByDate={daysByDate} isPregnant={choice.isPregnant} theme={theme} />}
      <MonthGrid
        calendar={calendar}
        firstDayOfWeek={firstDayOfWeek}
        onLongPress={openQuickActions}
        canLongPress={canLongPress}
        theme={theme}
      />
      {selectedDay && (
        <AnimatedSection key={selectedDay.date}>
          <DayDetail
            calendarDay={selectedDay}
            previousDay={dayBefore(selectedDay.date)}
            isPartnerView={choice.partnerId !== undefined}
            partnershipId={choice.partnerId}
            hideLogButton={isSplit}
            theme={theme}
          />
        </AnimatedSection>
      )}
      {choice.partnerId === undefined && (
        <>
          <AstrologyCard />
          <NumerologyCard />
          <BiorhythmsCard />
        </>
      )}
      {quickDay && (
        <DayQuickActions
          calendarDay={quickDay}
          previousDay={dayBefore(quickDay.date)}
          onClose={() => setQuickDate((held) => (held === quickDay.date ? null : held))}
        />
      )}
    </ScreenContainer>
  );
}

/**
 * Takes the place of the legend, which isn't drawn for a virtual partner.
 */
function VirtualPartnerNotice() {
  const { t } = useI18nContext();
  return (
    <Card>
      <Text color="textSecondary" align="center">
        {t('calendar.virtualPartnerInfo')}
      </Text>
    </Card>
  );
}

/** The diary has no days to come. */
function LogPane({ day, today }: { day: string; today: string }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  // The days are compared as text, which puts them in order only while they are written year first
  // with padded months and days. Today itself can still be logged; a later day gets the locked
  // card. The form keeps at least 12 points free at the bottom, even on a device without an inset
  // there.
  return (
    <View style={[styles.pane, styles.log, { borderColor: colors.border, paddingTop: top + spacing.md }]}>
      {day <= today ? (
        <LogFormBody date={day} bottomInset={Math.max(bottom, 12)} />
      ) : (
        <Card style={[styles.locked, { gap: spacing.sm }]}>
          <Glyph name="lock-closed-outline" size={40} color={colors.secondary} />
          <Text variant="subheading">{t('calendar.futureLogTitle')}</Text>
          <Text color="textSecondary" align="center">
            {t('calendar.futureLogMessage')}
          </Text>
        </Card>
      )}
    </View>
  );
}

/**
 * The dividing line is on the start side, so it stays between the month and the log in
 * right-to-left layouts too.
 */
const styles = StyleSheet.create({
  panes: { flex: 1 },
  pane: { flex: 1 },
  log: { borderStartWidth: StyleSheet.hairlineWidth },
  locked: { maxWidth: 360, margin: 'auto', alignItems: 'center' },
});
