/*
 * Lists the medications that are no longer active, each as a card that opens its detail page. The
 * screen takes the full medication list from the API client and filters it here, so it needs no
 * request of its own kind. Placeholders, a retry, an empty message or the cards appear according
 * to how far that query has come.
 */
import { useMedications, type Medication } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { medicationName, useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Badge,
  Card,
  EmptyState,
  ErrorRetry,
  ForwardChevron,
  Row,
  ScreenContainer,
  ScreenHeader,
  SkeletonCard,
  Text,
  useTheme,
} from '@/ui';

/**
 * Cards appear one after another, up to a limit that keeps a long list from dragging: the third
 * waits 80 ms, the eighth 280, and from the ninth on 320 is cut to 300.
 */
const STAGGER_MS = 40;
const MAX_DELAY_MS = 300;

/** What she has paused or stopped taking. */
export function ArchiveScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // The archived list is undefined until data has arrived. The empty message therefore needs a
  // length of exactly 0 and does not flash up while loading or after an error.
  const { archived, isLoading, isError, refetch } = useArchive();
  return (
    <ScreenContainer
      header={<ScreenHeader title={t('medications.archive.title')} />}
      style={{ gap: spacing.md }}>
      {isLoading && Array.from({ length: 3 }, (_, i) => <SkeletonCard key={i} />)}
      {isError && <ErrorRetry onRetry={refetch} />}
      {archived?.length === 0 && (
        <View style={styles.empty}>
          <EmptyState icon="archive-outline" title={t('medications.archive.empty')} />
        </View>
      )}
      {archived?.map((medication, index) => (
        <AnimatedSection key={medication.id} delay={Math.min(index * STAGGER_MS, MAX_DELAY_MS)}>
          <ArchivedMedication medication={medication} />
        </AnimatedSection>
      ))}
    </ScreenContainer>
  );
}

function useArchive() {
  const { data, isLoading, isError, refetch } = useMedications();
  const archived = data?.filter(({ isActive }) => !isActive);
  // A failed refetch does not count as an error while earlier data is there, so the list stays on
  // the screen and the retry shows only when there is nothing to show.
  return { archived, isLoading, isError: isError && !data, refetch };
}

/**
 * The whole card is one button, so its label and hint give the name and dosage to screen readers.
 * The dosage is optional, and its line is left out without it.
 */
function ArchivedMedication({ medication }: { medication: Medication }) {
  const { t } = useI18nContext();
  const { id, category, dosage } = medication;
  const name = medicationName(medication.name, t);
  const { spacing } = useTheme().theme;
  const router = useRouter();
  return (
    <Card
      pressable
      accessibilityLabel={name}
      accessibilityHint={dosage}
      onPress={() => router.push({ pathname: '/(app)/medication/[id]', params: { id } })}
      style={{ gap: spacing.xs }}>
      <Row gap="sm">
        <Text style={styles.name}>{name}</Text>
        <Badge label={t(`medications.cat.${category}`)} style={styles.badge} />
        <ForwardChevron />
      </Row>
      {dosage && <Text variant="caption">{dosage}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
  name: { flex: 1, fontWeight: '600' },
  badge: { alignSelf: 'center' },
});
