/*
 * Chooses between three views: a placeholder during the first read, the stored result with a
 * button to retake the test, and the chat. A failed read leads to the chat as well, just as if
 * there were no result.
 */
import { useMbtiResult } from '@ambrel/api-client';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, ScreenHeader, Skeleton, Stack, useTheme } from '@/ui';
import { Result } from '../result/Result';
import { MbtiChat } from './MbtiChat';

/** Her personality type, or the chat that finds it. */
export function MbtiTestScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // Without data, a later read can set isLoading again. If that alone brought back the
  // placeholder, the chat would be unmounted, lose its messages and start another test on its
  // return.
  const { data: result, isLoading, isFetchedAfterMount } = useMbtiResult();
  // Nothing here sets this back, so after a press on retake the chat stays, although the old
  // result is still loaded.
  const [isRetaken, setIsRetaken] = useState(false);

  return (
    <ScreenContainer scroll={false} header={<ScreenHeader title={t('mbti.title')} />}>
      {isLoading && !isFetchedAfterMount /* the chat asks once more, and must not go for it */ ? (
        <Placeholder />
      ) : result && !isRetaken ? (
        <ScrollView contentContainerStyle={{ gap: spacing.lg, padding: spacing.md }}>
          <Result result={result} />
          <Button title={t('mbti.retakeTest')} variant="outline" onPress={() => setIsRetaken(true)} />
        </ScrollView>
      ) : (
        <MbtiChat />
      )}
    </ScreenContainer>
  );
}

function Placeholder() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Stack gap="md" style={[styles.fill, { padding: spacing.md }]}>
      <Skeleton height={200} borderRadius={borderRadius.md} />
      <Skeleton width="60%" height={16} />
      <Skeleton width="80%" height={12} />
    </Stack>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
