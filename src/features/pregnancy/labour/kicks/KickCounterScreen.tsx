/*
 * Decides by the week of pregnancy whether she gets the kick counter or a notice that it is too
 * early, under an introduction that both share. The week comes from a query, and the counter with
 * its own requests is mounted only when it is shown.
 */
import { usePregnancyWeekInfo } from '@ambrel/api-client';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Glyph, ScreenContainer, ScreenHeader, Stack, Text, useTheme } from '@/ui';
import { KickCounter } from './KickCounter';

/** Before it, a count says little. A baby that moves less than usual is a reason to call in any week. */
const FIRST_WEEK = 28;

export function KickCounterScreen() {
  const { t } = useI18nContext();
  // 0 stands for a week not known, while loading or after a failure. The counter is then shown, so
  // a missing answer never locks her out; weeks 1 to 27 show the notice, 28 the counter.
  const week = usePregnancyWeekInfo().data?.currentWeek ?? 0;
  return (
    <ScreenContainer header={<ScreenHeader title={t('kickCounter.title')} />}>
      <Stack gap="xl">
        <Text align="center">{t('checklist.kickCountingStart.description')}</Text>
        {week > 0 && week < FIRST_WEEK ? <TooEarly /> : <KickCounter />}
      </Stack>
    </ScreenContainer>
  );
}

function TooEarly() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={[styles.notice, { gap: spacing.sm }]}>
      <Glyph name="information-circle-outline" size={40} color={colors.primary} />
      <Text align="center">{t('kickCounter.tooEarly', { week: FIRST_WEEK })}</Text>
      <Text variant="caption" align="center">
        {t('kickCounter.tooEarlyHint')}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center' },
});
