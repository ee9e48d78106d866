/*
 * Decides what an opened invite link shows: a loading screen while the session is being read, the
 * register route for someone signed out, and otherwise the card that follows the invite. The card
 * draws itself from the status of useInviteScreen, which asks the question on mount and sends the
 * answer. Errors bring a button to try again, and every finished status brings the way into the
 * app.
 */
import { Redirect, useRouter } from 'expo-router';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useAuthStore } from '@/session';
import { LoadingScreen } from '@/shell';
import { Button, Card, ScreenContainer, Text, useRouteParams, useTheme } from '@/ui';
import { InviteStatus, useInviteScreen } from './useInviteScreen';

/** Where an invite link leads. Whoever is signed out takes the code along to a new account. */
export function InviteScreen() {
  // A link without a code counts as an empty one, which fails the length check further on.
  const { code = '' } = useRouteParams<'code'>();
  const isLoading = useAuthStore((state) => state.isLoading);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);

  // Has to come before the check below, or someone whose session is still loading could be sent
  // off to register.
  if (isLoading) return <LoadingScreen />;
  if (!isAuthenticated) {
    return <Redirect href={{ pathname: '/(auth)/register', params: { invite: code } }} />;
  }
  // The hook asks only on mount and takes its first status from the code, so another code needs a
  // fresh component. The key sees to that.
  return <Invite key={code} code={code} />;
}

function Invite({ code }: { code: string }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const router = useRouter();
  const { status, errorMessage, handleAccept } = useInviteScreen(code);
  // True for declined, success, invalid and refused. While the question is open or the request
  // runs there is no button to leave by.
  const isOver = status !== InviteStatus.ASKING && status !== InviteStatus.ACCEPTING;
  return (
    <ScreenContainer scroll={false} style={styles.screen}>
      <Card style={[styles.card, { gap: spacing.md }]}>
        <Text variant="heading" accessibilityRole="header" align="center">
          {t('invite.title')}
        </Text>
        <Text color="textSecondary" align="center">
          {t('invite.code', { code })}
        </Text>
        {status === InviteStatus.ACCEPTING && <ActivityIndicator />}
        {status === InviteStatus.SUCCESS && (
          <Text color="success" accessibilityLiveRegion="polite" align="center">
            {t('invite.linkedSuccess')}
          </Text>
        )}
        {errorMessage && (
          <>
            <Text color="error" accessibilityLiveRegion="polite" align="center">
              {errorMessage}
            </Text>
            <Button title={t('invite.tryAgain')} variant="secondary" onPress={handleAccept} />
          </>
        )}
        {isOver && (
          <Button title={t('invite.goToApp')} onPress={() => router.replace('/(app)/(tabs)/today')} />
        )}
      </Card>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  card: { width: '100%', maxWidth: 400 },
});
