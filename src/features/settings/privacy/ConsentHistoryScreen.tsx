/*
 * Shows the consent history as cards, with placeholders while it loads, a retry when it fails and
 * a note when there is nothing. The hook delivers finished texts, so the cards know nothing of
 * dates or languages. Its flags for loading, error and empty exclude each other, so their views
 * don't mix.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  EmptyState,
  ErrorRetry,
  Row,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  Text,
  useTheme,
} from '@/ui';
import { useConsentHistoryScreen } from './useConsentHistoryScreen';

/** What she has agreed to, when, and what she has taken back. */
export function ConsentHistoryScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { rows, isLoading, isError, isEmpty, refetch } = useConsentHistoryScreen();
  // An error hides rows that are still held from an earlier load. `key` is taken out of the row
  // because React keeps it for itself and doesn't pass it on as a prop.
  return (
    <ScreenContainer
      header={<ScreenHeader title={t('privacy.consentHistoryTitle')} />}
      style={{ gap: spacing.md }}>
      {isLoading && [1, 2, 3].map((card) => <CardPlaceholder key={card} />)}
      {isError && <ErrorRetry onRetry={refetch} />}
      {isEmpty && <EmptyState icon="shield-checkmark-outline" title={t('privacy.consentHistoryEmpty')} />}
      {!isError && rows.map(({ key, ...row }) => <ConsentCard key={key} {...row} />)}
    </ScreenContainer>
  );
}

/**
 * Derived from the hook, so the card's props follow when the rows change there.
 */
type Consent = ReturnType<typeof useConsentHistoryScreen>['rows'][number];

/**
 * A consent that hasn't been taken back has no `revokedLabel`. The `!!` turns an empty string into
 * false, as a bare string outside `Text` can make React Native throw.
 */
function ConsentCard({ typeLabel, versionLabel, acceptedLabel, revokedLabel }: Omit<Consent, 'key'>) {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.xs }}>
      <Row gap="md" align="baseline">
        <Text style={styles.type}>{typeLabel}</Text>
        <Text variant="caption">{versionLabel}</Text>
      </Row>
      <Text variant="caption">{acceptedLabel}</Text>
      {!!revokedLabel && (
        <Text variant="caption" color="error">
          {revokedLabel}
        </Text>
      )}
    </Card>
  );
}

function CardPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Skeleton width="45%" height={16} />
      <Skeleton width="30%" height={12} />
      <Skeleton width="55%" height={12} />
    </Card>
  );
}

/**
 * The type takes the space that is left, which pushes the version to the end of the line.
 */
const styles = StyleSheet.create({
  type: { flex: 1, fontWeight: '600' },
});
