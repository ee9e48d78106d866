import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, Text } from '@/ui';

/** Stands in for a screen that isn't built yet. */
export function PlaceholderScreen() {
  const { t } = useI18nContext();
  const router = useRouter();
  return (
    <ScreenContainer>
      <View style={styles.middle}>
        <Text variant="subheading">{t('common.comingSoon')}</Text>
        <Text color="textSecondary" style={styles.centered}>
          {t('common.comingSoonMessage')}
        </Text>
        {router.canGoBack() && (
          <Button title={t('common.back')} variant="outline" onPress={() => router.back()} />
        )}
      </View>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
