import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type LayoutChangeEvent, type ScrollView } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Button,
  Card,
  LabelValueRow,
  Notice,
  Row,
  Stack,
  Text,
  TextInput,
  TextLink,
  useRouteParams,
  useTheme,
} from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { MonthBlock } from './MonthBlock';
import { useCycleHistoryScreen } from './useCycleHistoryScreen';
import { useHealthImport } from './useHealthImport';

/** She taps the days of her past periods, and sees at once what follows from them. */
export function CycleHistoryScreen() {
  const { t, locale } = useI18nContext();
  const { healthGranted } = useRouteParams<'healthGranted'>();
  const { isLoading, healthData } = useHealthImport({ permissionsAlreadyGranted: healthGranted === '1' });
  const model = useCycleHistoryScreen({ healthData, locale });
  const scrollView = useRef<ScrollView>(null);
  const showThisMonth = () =>
    requestAnimationFrame(() => scrollView.current?.scrollToEnd({ animated: false }));

  return (
    <OnboardingStep
      step={6}
      title={t('onboarding.cycleCalendar.title')}
      explanation={t('onboarding.cycleCalendar.description')}
      scrollViewRef={scrollView}>
      {isLoading && <Importing />}
      {!isLoading && model.isFromHealthImport && healthData && (
        <Notice
          tone="success"
          icon="heart-circle-outline"
          text={t('onboarding.cycleCalendar.importBanner', { source: healthData.source })}
        />
      )}
      <Months {...model} onResize={showThisMonth} />
      <Detected {...model} />
      <Button title={t('common.continue')} onPress={model.handleNext} />
      <TextLink title={t('common.skip')} color="textSecondary" onPress={model.handleSkip} />
    </OnboardingStep>
  );
}

interface MonthsProps extends ReturnType<typeof useCycleHistoryScreen> {
  onResize: () => void;
}

function Months({ months, firstDayOfWeek, todayStr, bleedingDays, toggleDay, onResize }: MonthsProps) {
  const filled = useFilledMonths(months.length);
  const width = useRef(0);
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // not for its height, which may change a little while the months fill: she may have scrolled to one of them
    if (layout.width !== width.current) onResize();
    width.current = layout.width;
  };

  const marks = new Set(bleedingDays);
  return (
    <Stack onLayout={handleLayout} gap="md">
      {months.map((month, index) => (
        <MonthBlock
          key={month.days[0]}
          month={month}
          firstDayOfWeek={firstDayOfWeek}
          todayStr={todayStr}
          marked={[...month.leadingDates, ...month.days, ...month.trailingDates]
            .filter((day) => marks.has(day))
            .join()}
          onToggle={toggleDay}
          hasDays={index >= months.length - filled}
        />
      ))}
    </Stack>
  );
}

/**
 * Until the days of the second month and of the third: two are in view on a tall phone, and the others can wait until the
 * screen has slid in.
 */
const FIRST_WAITS_MS = [0, 400];
const WAIT_MS = 50;

/** How many months have their days, from the newest on. They come one by one, so that a tap waits for one month at most. */
function useFilledMonths(total: number): number {
  const [filled, setFilled] = useState(1);
  useEffect(() => {
    if (filled >= total) return;
    const timer = setTimeout(() => setFilled(filled + 1), FIRST_WAITS_MS[filled - 1] ?? WAIT_MS);
    return () => clearTimeout(timer);
  }, [filled, total]);
  return filled;
}

function Importing() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <Row gap="sm" align="stretch" justify="center">
      <ActivityIndicator size="small" color={colors.primary} />
      <Text variant="caption">{t('onboarding.healthImporting')}</Text>
    </Row>
  );
}

function Detected(model: ReturnType<typeof useCycleHistoryScreen>) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Text style={{ fontWeight: '700' }}>{t('onboarding.cycleCalendar.autoDetected')}</Text>
      <TextInput
        label={t('onboarding.cycleCalendar.cycleLength')}
        placeholder="28"
        keyboardType="number-pad"
        value={model.cycleLength}
        onChangeText={model.setCycleLength}
        error={model.cycleLengthError}
      />
      <TextInput
        label={t('onboarding.cycleCalendar.periodLength')}
        placeholder="5"
        keyboardType="number-pad"
        value={model.periodLength}
        onChangeText={model.setPeriodLength}
        error={model.periodLengthError}
      />
      <LabelValueRow
        label={t('onboarding.cycleCalendar.periodsMarked')}
        value={String(model.periodsMarked)}
      />
    </Card>
  );
}
