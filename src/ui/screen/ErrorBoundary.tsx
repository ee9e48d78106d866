import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { crashReporter } from '@/platform/crashReporter';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Stands in for what failed, without a way to try again. */
  fallback?: ReactNode;
}

/** Keeps a fault while rendering to the part that it guards, reports it and offers another try. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    try {
      crashReporter.captureError(error, { tags: { feature: 'error-boundary' }, extra: { componentStack } });
    } catch {
      // she still gets her screen back
    }
  }

  resetError = () => this.setState({ hasError: false });

  override render() {
    if (!this.state.hasError) return this.props.children;
    return this.props.fallback ?? <ErrorFallback onRetry={this.resetError} />;
  }
}

function ErrorFallback({ onRetry }: { onRetry: () => void }) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;

  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <Text variant="heading" align="center" style={styles.title}>
        {t('error.somethingWentWrong')}
      </Text>
      <Text color="textSecondary" align="center" style={styles.message}>
        {t('error.unexpectedError')}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('a11y.retryAction')}
        onPress={onRetry}
        style={[styles.button, { backgroundColor: colors.primary, borderRadius: borderRadius.full }]}>
        <Text variant="label" color="background">
          {t('common.retry')}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { marginBottom: 8 },
  message: { marginBottom: 24 },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 12 },
});
