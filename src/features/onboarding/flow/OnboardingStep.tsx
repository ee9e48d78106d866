import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { ProgressBar, ScreenContainer, Text, useTheme } from '@/ui';

const STEPS = 12;

interface OnboardingStepProps {
  /** Its own number, whatever way has led here. */
  step: number;
  title: string;
  subtitle?: string;
  explanation?: string;
  children: ReactNode;
  scrollViewRef?: RefObject<ScrollView | null>;
}

/** The frame of a question: how far she is, what is asked and why. */
export function OnboardingStep(props: OnboardingStepProps) {
  const { step, title, subtitle, explanation, children, scrollViewRef } = props;
  const { spacing } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  return (
    <ScreenContainer scrollViewRef={scrollViewRef} style={{ paddingBottom: bottom + spacing.lg }}>
      <OnboardingProgress step={step} />
      <View style={[styles.middle, { gap: spacing.md }]}>
        <View style={{ gap: spacing.sm, marginBottom: spacing.sm }}>
          <Text variant="heading" accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {subtitle && (
            <Text variant="subheading" color="textSecondary" style={styles.centred}>
              {subtitle}
            </Text>
          )}
          {explanation && (
            <Text color="textSecondary" style={styles.centred}>
              {explanation}
            </Text>
          )}
        </View>
        {children}
      </View>
    </ScreenContainer>
  );
}

export function OnboardingProgress({ step }: { step: number }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.xs, marginBottom: spacing.lg }}>
      <Text variant="caption" style={styles.end}>
        {t('onboarding.progress.step', { current: step, total: STEPS })}
      </Text>
      <ProgressBar progress={step / STEPS} height={3} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center' },
  title: { fontSize: 24, lineHeight: 30, textAlign: 'center' },
  centred: { textAlign: 'center' },
  end: { alignSelf: 'flex-end' },
});
