/*
 * Lays out the first screen: a pull-to-refresh container with the update banner, a greeting and
 * the day's content, and the log button above it. useRefreshAll supplies both the refresh action
 * and its running state to the container. SmartLogFab is a later sibling of the container, so it
 * is drawn over the content, and the style from useSmartLogRoom goes to the container underneath.
 */
import { useRefreshAll } from '@ambrel/api-client';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useUser } from '@/session';
import { UpdateBanner } from '@/shell';
import { ScreenContainer, Stack, Text, useTheme } from '@/ui';
import { SmartLogFab, useSmartLogRoom } from './SmartLogFab';
import { TodayContent } from './TodayContent';

/** The first screen of the app, on phones and on tablets. */
export function TodayScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // Without a user, or with an empty name, the greeting falls back to the text without a name.
  const name = useUser()?.displayName;
  const { refresh, refreshing } = useRefreshAll();
  const smartLogRoom = useSmartLogRoom();

  return (
    <View style={styles.screen}>
      <ScreenContainer onRefresh={refresh} refreshing={refreshing} width="cards" style={smartLogRoom}>
        <UpdateBanner />
        <Stack gap="sm" style={{ marginBottom: spacing.xl }}>
          <Text variant="heading" accessibilityRole="header">
            {name ? t('today.helloNamed', { name }) : t('today.hello')}
          </Text>
          <Text variant="caption">{t('today.dailyOverview')}</Text>
        </Stack>
        <TodayContent />
      </ScreenContainer>
      <SmartLogFab />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
