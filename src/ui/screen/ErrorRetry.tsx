import { useRetryAll } from '@ambrel/api-client';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button } from '../components/Button';
import { EmptyState } from '../components/EmptyState';
import { Glyph } from '../components/Icon';
import { Stack } from '../components/Stack';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';

interface ErrorRetryProps {
  message?: string | null;
  onRetry: () => void;
  /** Stands in for a part of a card alone, and takes no more room than that. */
  compact?: boolean;
}

/**
 * Stands in for records that could not be loaded: those of a whole screen, unless it is `compact`. They mostly fail together,
 * and some parts of a screen then show nothing at all, so another try is one for everything that is shown.
 */
export function ErrorRetry({ message, onRetry, compact = false }: ErrorRetryProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const retryAll = useRetryAll();
  const retry = () => {
    onRetry();
    retryAll();
  };
  const title = message ?? t('error.somethingWentWrong');
  if (compact) {
    return (
      <Stack gap="sm" style={[styles.part, { paddingVertical: spacing.sm }]}>
        <Glyph name="cloud-offline-outline" size={28} color={colors.textSecondary} />
        <Text variant="caption" align="center">
          {title}
        </Text>
        <Button title={t('common.retry')} variant="outline" size="small" onPress={retry} />
      </Stack>
    );
  }
  return (
    <View style={styles.screen}>
      <EmptyState
        icon="cloud-offline-outline"
        title={title}
        actionLabel={t('common.retry')}
        onAction={retry}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center' },
  part: { alignItems: 'center' },
});
