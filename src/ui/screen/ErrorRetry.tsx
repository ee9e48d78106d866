import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { EmptyState } from '../components/EmptyState';

interface ErrorRetryProps {
  message?: string | null;
  onRetry: () => void;
}

/** Stands in for a screen whose records could not be loaded. */
export function ErrorRetry({ message, onRetry }: ErrorRetryProps) {
  const { t } = useI18nContext();
  return (
    <View style={styles.screen}>
      <EmptyState
        icon="cloud-offline-outline"
        title={message ?? t('error.somethingWentWrong')}
        actionLabel={t('common.retry')}
        onAction={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, justifyContent: 'center' } });
