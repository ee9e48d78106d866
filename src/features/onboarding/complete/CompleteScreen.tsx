import { dateInWords, dateOfDay, Gender, type TextKey } from '@ambrel/domain';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import type { OnboardingAnswers } from '@/session';
import { Button, Divider, LabelValueRow, ScreenContainer, Text, useSnackbarClearance, useTheme } from '@/ui';
import { CONDITION_KEYS, GOAL_KEYS, METHOD_KEYS } from './summaryLabels';
import { useCompleteScreen } from './useCompleteScreen';

/** What she has told, to be looked over once, and the way into the app. */
export function CompleteScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { data, handleComplete, isPending } = useCompleteScreen();
  const { bottom } = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  useSnackbarClearance(bottom + footerHeight);
  return (
    <ScreenContainer scroll={false}>
      <ScrollView contentContainerStyle={[styles.content, { gap: spacing.md, padding: spacing.lg }]}>
        <Text variant="heading" accessibilityRole="header" align="center">
          {t('onboarding.allSet')}
        </Text>
        <Text variant="subheading" color="textSecondary" align="center">
          {t('onboarding.summaryTitle')}
        </Text>
        <Summary data={data} />
        <Text variant="caption" align="center">
          {t('disclaimer.medical')}
        </Text>
      </ScrollView>
      <View
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        style={{ padding: spacing.lg }}>
        <Button title={t('onboarding.completeSetup')} loading={isPending} onPress={handleComplete} />
      </View>
    </ScreenContainer>
  );
}

function Summary({ data }: { data: OnboardingAnswers }) {
  const { spacing } = useTheme().theme;
  const rows = useSummary(data);
  return (
    <View>
      {rows.map(({ label, value }) => (
        <View key={label}>
          <LabelValueRow label={label} value={value} />
          <Divider spacing={spacing.sm} />
        </View>
      ))}
    </View>
  );
}

function useSummary(data: OnboardingAnswers) {
  const { t, locale } = useI18nContext();
  const isFemale = data.gender === Gender.FEMALE;
  const labelFor = (value: string, key?: TextKey) => (key ? t(key) : value);
  const formatDay = (day: string) =>
    dateInWords(dateOfDay(day), locale, { day: 'numeric', month: 'long', year: 'numeric' });

  const { goal, lastPeriodStart, typicalCycleLength, currentContraception, medicalConditions } = data;
  const hers = isFemale && [
    goal && { label: t('onboarding.summary.goal'), value: labelFor(goal, GOAL_KEYS[goal]) },
    lastPeriodStart && { label: t('onboarding.summary.lastPeriod'), value: formatDay(lastPeriodStart) },
    typicalCycleLength && {
      label: t('onboarding.summary.cycleLength'),
      value: t('onboarding.summary.cycleLengthDays', { count: typicalCycleLength }),
    },
    currentContraception && {
      label: t('onboarding.summary.contraception'),
      value: labelFor(currentContraception, METHOD_KEYS[currentContraception]),
    },
    medicalConditions?.length && {
      label: t('onboarding.summary.conditions'),
      value: medicalConditions.map((condition) => t(CONDITION_KEYS[condition])).join(', '),
    },
  ];
  return [
    {
      label: t('onboarding.summary.gender'),
      value: t(isFemale ? 'onboarding.female' : 'onboarding.male'),
    },
    ...(hers || []),
    data.birthDate && { label: t('personalization.birthDate'), value: formatDay(data.birthDate) },
  ].filter((row) => typeof row === 'object');
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center' },
});
