import type { ReactNode, RefObject } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { ProgressBar, ScreenContainer, Stack, Text, useTheme } from '@/ui';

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
      <Stack gap="md" style={styles.middle}>
        <Stack gap="sm" style={{ marginBottom: spacing.sm }}>
          <Text variant="heading" accessibilityRole="header" align="center" style={styles.title}>
            {title}
          </Text>
          {subtitle && (
            <Text variant="subheading" color="textSecondary" align="center">
              {subtitle}
            </Text>
          )}
          {explanation && (
            <Text color="textSecondary" align="center">
              {explanation}
            </Text>
          )}
        </Stack>
        {children}
      </Stack>
    </ScreenContainer>
  );
}

export function OnboardingProgress({ step }: { step: number }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Stack gap="xs" style={{ marginBottom: spacing.lg }}>
      <Text variant="caption" style={styles.end}>
        {t('onboarding.progress.step', { current: step, total: STEPS })}
      </Text>
      <ProgressBar progress={step / STEPS} height={3} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center' },
  title: { fontSize: 24, lineHeight: 30 },
  end: { alignSelf: 'flex-end' },
});
