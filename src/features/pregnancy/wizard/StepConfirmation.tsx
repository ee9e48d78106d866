/*
 * Sums up the week, the trimester and the due date, and begins the pregnancy through the wizard's
 * handleConfirm. While the request runs a spinner replaces the slide, so it can't be slid a second
 * time; after a failure the slide comes back. The state comes in from the wizard, and none is kept
 * here.
 */
import { formatDisplayDate } from '@ambrel/domain';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { SlideToConfirm, Stack, Text, useTheme, type ReaderFocus } from '@/ui';
import type { usePregnancyWizard } from './usePregnancyWizard';

type StepConfirmationProps = ReturnType<typeof usePregnancyWizard> & { focus: ReaderFocus };

/** Shows her once more what she has entered, and begins the pregnancy with a slide. */
export function StepConfirmation({ focus, ...wizard }: StepConfirmationProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  // Without a due date there is no week. The check also narrows the type, which is why weekInfo is
  // passed to Summary once more by itself.
  if (!wizard.weekInfo) return null;
  return (
    <Stack gap="lg">
      <Text {...focus} variant="subheading" accessibilityRole="header" align="center">
        {t('pregnancy.wizard.confirmTitle')}
      </Text>
      <Summary {...wizard} weekInfo={wizard.weekInfo} />
      {wizard.isSubmitting ? (
        <View style={styles.busy}>
          <ActivityIndicator color={colors.primary} />
        </View>
      ) : (
        <SlideToConfirm
          label={t('pregnancy.wizard.slideToStart')}
          question={t('pregnancy.wizard.confirmTitle')}
          onConfirm={wizard.handleConfirm}
        />
      )}
    </Stack>
  );
}

interface SummaryProps {
  computedDueDate: string;
  weekInfo: { currentWeek: number; trimester: number };
}

/**
 * Shows the due date even when she entered her last period, which the hook has turned into one.
 */
function Summary({ computedDueDate, weekInfo }: SummaryProps) {
  const { t, locale } = useI18nContext();
  // The endings put on primary below are opacity in hex, 40 about a quarter and 14 about 8 %, so
  // the colour has to be a six-digit hex.
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  const date = formatDisplayDate({ dateStr: computedDueDate, locale });
  return (
    <Stack
      gap="xs"
      style={[
        styles.summary,
        {
          padding: spacing.lg,
          borderRadius: borderRadius.md,
          borderColor: `${colors.primary}40`,
          backgroundColor: `${colors.primary}14`,
        },
      ]}>
      <Text variant="heading" color="primary" style={{ fontSize: typography.sizes.xl + 8 }}>
        {t('today.pregnancyWeek', { week: weekInfo.currentWeek })}
      </Text>
      <Text align="center">
        {t('today.trimester', { n: weekInfo.trimester })} · {t('pregnancy.wizard.dueDate', { date })}
      </Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  busy: { height: 56, justifyContent: 'center' }, // that of the slide
  summary: { alignItems: 'center', borderWidth: 1 },
});
