import { usePregnancyWeekInfo } from '@ambrel/api-client';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ScreenContainer, ScreenHeader, Text, useTheme } from '@/ui';
import { KickCounter } from './KickCounter';

/** Before it, a quiet day says nothing about how her baby is. */
const FIRST_WEEK = 28;

export function KickCounterScreen() {
  const { t } = useI18nContext();
  const week = usePregnancyWeekInfo().data?.currentWeek ?? 0;
  return (
    <ScreenContainer header={<ScreenHeader title={t('kickCounter.title')} />}>
      {week > 0 && week < FIRST_WEEK ? <TooEarly /> : <KickCounter />}
    </ScreenContainer>
  );
}

function TooEarly() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={[styles.notice, { gap: spacing.sm }]}>
      <Ionicons name="information-circle-outline" size={40} color={colors.primary} />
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
