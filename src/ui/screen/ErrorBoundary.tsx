/*
 * Catches errors that its children throw while rendering and shows a substitute in their place. A
 * caught error first switches the state, then gets reported. The retry in `ErrorFallback` loads
 * the records anew and only then has the boundary render its children again. Errors in event
 * handlers or in async code don't arrive here.
 */
import { useFreshRecords } from '@ambrel/api-client';
import { Component, useState, type ErrorInfo, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { crashReporter } from '@/platform/crashReporter';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { ScreenContainer } from './ScreenContainer';
import { ScreenHeader } from './ScreenHeader';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Stands in for what failed, without a way to try again. */
  fallback?: ReactNode;
  /** For a screen that was opened over the tabs. */
  hasWayBack?: boolean;
}

/** Keeps a fault while rendering to the part that it guards, reports it and offers another try. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  /**
   * Runs while React is still rendering, so it may only return state. Side effects such as the
   * report belong in `componentDidCatch`, which runs after the commit.
   */
  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    // An error thrown in here would go on to the next boundary above and take down more of the app
    // than the first one did.
    try {
      crashReporter.captureError(error, { tags: { feature: 'error-boundary' }, extra: { componentStack } });
    } catch {
      // she still gets her screen back
    }
  }

  /**
   * An arrow function, so that `this` still holds when it is passed on as `onRetry`. The children
   * were unmounted with the fault and start with fresh state.
   */
  resetError = () => this.setState({ hasError: false });

  override render() {
    if (!this.state.hasError) return this.props.children;
    const { fallback, hasWayBack } = this.props;
    // A fallback of null counts as none and gives the view with the retry button.
    return fallback ?? <ErrorFallback hasWayBack={hasWayBack} onRetry={this.resetError} />;
  }
}

function ErrorFallback({ hasWayBack, onRetry }: { hasWayBack?: boolean; onRetry: () => void }) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const fetchAnew = useFreshRecords();
  const [isTrying, setIsTrying] = useState(false);

  const retry = async () => {
    setIsTrying(true);
    // Has to finish before `onRetry`: children rendered from the same cached records would just
    // throw again.
    await fetchAnew();
    onRetry();
    setIsTrying(false); // this view stays when the screen breaks again
  };

  const title = t('error.somethingWentWrong');
  const offer = (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      {!hasWayBack && (
        <Text variant="heading" align="center" style={styles.title}>
          {title}
        </Text>
      )}
      <Text color="textSecondary" align="center" style={styles.message}>
        {t('error.unexpectedError')}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('a11y.retryAction')}
        accessibilityState={{ busy: isTrying }}
        disabled={isTrying}
        onPress={retry}
        style={[styles.button, { backgroundColor: colors.primary, borderRadius: borderRadius.full }]}>
        {isTrying ? (
          <ActivityIndicator color={colors.background} />
        ) : (
          <Text variant="label" color="background">
            {t('common.retry')}
          </Text>
        )}
      </Pressable>
    </View>
  );
  // With a way back the title stands in the header, which is why `offer` leaves its own heading
  // out.
  if (!hasWayBack) return offer;
  return (
    <ScreenContainer scroll={false} header={<ScreenHeader title={title} />}>
      {offer}
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { marginBottom: 8 },
  message: { marginBottom: 24 },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 12 },
});
