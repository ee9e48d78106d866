/*
 * Shows the dialog with the quick answers for one day and hands each press on. The component
 * decides nothing about the data itself: useDayQuickActions supplies state and handlers in one
 * object, which is spread into the rows. The period, pregnancy and pill rows appear only when that
 * object says so, while sex and the way to the full log are there at all times. While a write is
 * pending every button is disabled, so a second press cannot start another.
 */
import type { CalendarDay } from '@ambrel/api-client';
import { dateInWords, dateOfDay, FetalMovement, Nausea } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { useI18nContext } from '@/i18n';
import { Chip, Dialog, Row, Stack, Text, useTheme } from '@/ui';
import { QuickButton } from './QuickButton';
import { SexQuickKind } from './sexEntries';
import { PeriodAnswer, useDayQuickActions } from './useDayQuickActions';

interface DayQuickActionsProps {
  calendarDay: CalendarDay;
  /**
   * Null counts as a day without bleeding.
   */
  previousDay: CalendarDay | null;
  /**
   * The dialog is rendered with visible fixed, so it goes away only when the parent stops
   * rendering this component in answer to this call.
   */
  onClose: () => void;
}

/** Opened by a long press: logs the common things of a day without its form. */
export function DayQuickActions({ calendarDay, previousDay, onClose }: DayQuickActionsProps) {
  const { t, locale } = useI18nContext();
  const { colors } = useTheme().theme;
  const router = useRouter();
  const { date } = calendarDay;
  // onClose doubles as onDone, so a finished action closes the dialog in the same way as
  // dismissing it.
  const actions = useDayQuickActions({ calendarDay, previousDay, onDone: onClose });

  const title = dateInWords(dateOfDay(date), locale, {
    weekday: 'short',
    day: 'numeric',
    month: 'long',
  });
  const openFullLog = () => {
    // Closed first, so that the dialog does not lie over the form that opens. Nothing is written
    // on this path.
    onClose();
    router.push({ pathname: '/(app)/log', params: { date } });
  };
  return (
    <Dialog visible onClose={onClose} title={title}>
      <Stack gap="md">
        {actions.showPeriodRow && <PeriodRow {...actions} />}
        {actions.showPregnancyRows && <PregnancyRows {...actions} />}
        <SexRow {...actions} />
        {actions.hasDailyContraception && <PillRow {...actions} />}
        <QuickButton
          icon="create-outline"
          label={t('calendar.quick.openLog')}
          color={colors.text}
          disabled={actions.isPending}
          onPress={openFullLog}
        />
      </Stack>
    </Dialog>
  );
}

/**
 * Taken from the hook itself, so a field that is renamed or removed there breaks the rows at
 * compile time.
 */
type Actions = ReturnType<typeof useDayQuickActions>;

/**
 * Marks the stored answer. With periodAnswer null neither button is active, which differs from a
 * stored no. Pressing the active button writes nothing and just closes the dialog.
 */
function PeriodRow({ periodAnswer, isPending, periodYes, periodNo }: Actions) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <ActionRow title={t('calendar.quick.periodQuestion')}>
      <QuickButton
        flex
        icon="water"
        label={t('common.yes')}
        color={colors.period}
        active={periodAnswer === PeriodAnswer.YES}
        disabled={isPending}
        onPress={periodYes}
      />
      <QuickButton
        flex
        icon="close-circle-outline"
        label={t('common.no')}
        color={colors.textSecondary}
        active={periodAnswer === PeriodAnswer.NO}
        disabled={isPending}
        onPress={periodNo}
      />
    </ActionRow>
  );
}

/**
 * Draws a chip for each value of the enums, so a new value appears by itself but needs a text
 * under its key. Nothing is selected while the stored value is null. Pressing the selected chip
 * closes the dialog and does not clear the value.
 */
function PregnancyRows({ fetalMovement, nausea, isPending, setFetalMovement, setNausea }: Actions) {
  const { t } = useI18nContext();
  return (
    <>
      <ActionRow title={t('log.fetalMovement')}>
        {Object.values(FetalMovement).map((value) => (
          <Chip
            key={value}
            label={t(`log.fetalMovement.${value}`)}
            selected={value === fetalMovement}
            disabled={isPending}
            onPress={() => setFetalMovement(value)}
          />
        ))}
      </ActionRow>
      <ActionRow title={t('log.nausea')}>
        {Object.values(Nausea).map((value) => (
          <Chip
            key={value}
            label={t(`log.nausea.${value}`)}
            selected={value === nausea}
            disabled={isPending}
            onPress={() => setNausea(value)}
          />
        ))}
      </ActionRow>
    </>
  );
}

/**
 * The order here is the order on screen. The const assertion keeps icon and label as literal
 * types, where a plain array would widen them to string.
 */
const SEX_CHIPS = [
  { kind: SexQuickKind.PROTECTED, icon: 'shield-checkmark-outline', label: 'calendar.quick.sexProtected' },
  { kind: SexQuickKind.UNPROTECTED, icon: 'alert-circle-outline', label: 'calendar.quick.sexUnprotected' },
  { kind: SexQuickKind.SOLO, icon: 'hand-left-outline', label: 'calendar.quick.sexSolo' },
] as const;

/**
 * Several chips can be selected at once, as a day may hold entries of several kinds. They also
 * wait for isSexKnown: before the log has loaded the set is empty, so a press would count as
 * adding even where such an entry is stored.
 */
function SexRow({ selectedSexKinds, isSexKnown, isPending, toggleSex }: Actions) {
  const { t } = useI18nContext();
  return (
    <ActionRow title={t('calendar.quick.sex')}>
      {SEX_CHIPS.map(({ kind, icon, label }) => (
        <Chip
          key={kind}
          icon={icon}
          label={t(label)}
          selected={selectedSexKinds.has(kind)}
          disabled={isPending || !isSexKnown}
          onPress={() => toggleSex(kind)}
        />
      ))}
    </ActionRow>
  );
}

/**
 * Taken and missed are both recorded, as true and false. Neither button gets an active state, so
 * this row does not show what is stored.
 */
function PillRow({ isPending, recordPill }: Actions) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <ActionRow>
      <QuickButton
        flex
        icon="checkmark-circle-outline"
        label={t('calendar.pillTaken')}
        color={colors.primary}
        disabled={isPending}
        onPress={() => recordPill(true)}
      />
      <QuickButton
        flex
        icon="close-circle-outline"
        label={t('calendar.pillMissed')}
        color={colors.textSecondary}
        disabled={isPending}
        onPress={() => recordPill(false)}
      />
    </ActionRow>
  );
}

/**
 * Buttons that do not fit move on to a further line. Without a title the label is left out, as for
 * the pill, whose buttons say what they are about.
 */
function ActionRow({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Stack gap="xs">
      {title && (
        <Text variant="label" color="textSecondary">
          {title}
        </Text>
      )}
      <Row gap="sm" wrap>
        {children}
      </Row>
    </Stack>
  );
}
