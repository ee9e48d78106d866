/*
 * Lists the active medications as cards that come in one after another, with a button below to add
 * one. The data, the labels and the way to the add screen come from useMedicationsSection, while a
 * press on a card is routed from here by the medication's id. Loading, empty and filled lists
 * share the same section and button; a failure replaces both list and button with a retry.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { AnimatedSection, Button, Card, ErrorRetry, Row, Skeleton, Stack, Text, useTheme } from '@/ui';
import { Section } from '../Section';
import { MedicationCard } from './MedicationCard';
import { useMedicationsSection } from './useMedicationsSection';

/**
 * Each card waits 40 ms longer than the one above it, up to the limit below: the third waits 80
 * ms, the eighth 280 ms, and from the ninth on all wait 300 ms, so that a long list isn't held up.
 */
const STAGGER_MS = 40;
const MAX_DELAY_MS = 300;

/** What she takes at present, and the way to add to it. */
export function MedicationsSection() {
  const { t } = useI18nContext();
  const router = useRouter();
  const { medications, usualCount, isLoading, hasFailed, refetch, handleAddMedication } =
    useMedicationsSection(t);
  const title = t('medications.title');

  if (hasFailed)
    return (
      <Section title={title}>
        <Card>
          <ErrorRetry compact onRetry={() => void refetch()} />
        </Card>
      </Section>
    );
  // While loading, as many placeholders stand here as usualCount says, but at least one, since a
  // count of 0 would leave a gap that looks like an empty list without its message.
  return (
    <Section title={title}>
      {isLoading && (
        <Stack gap="sm">
          {Array.from({ length: Math.max(usualCount, 1) }, (_none, place) => (
            <MedicationPlaceholder key={place} />
          ))}
        </Stack>
      )}
      {!isLoading && medications.length === 0 && (
        <Card>
          <Text color="textSecondary" align="center">
            {t('medications.empty')}
          </Text>
        </Card>
      )}
      {medications.length > 0 && (
        <Stack gap="sm">
          {medications.map((medication, place) => (
            <AnimatedSection key={medication.id} delay={Math.min(place * STAGGER_MS, MAX_DELAY_MS)}>
              <MedicationCard
                medication={medication}
                onPress={() =>
                  router.push({ pathname: '/(app)/medication/[id]', params: { id: medication.id } })
                }
              />
            </AnimatedSection>
          ))}
        </Stack>
      )}
      <Button
        title={t('medications.addMedication')}
        accessibilityLabel={t('a11y.addMedication')}
        variant="outline"
        icon="add"
        onPress={handleAddMedication}
      />
    </Section>
  );
}

/**
 * Follows the lines of MedicationCard: name, category and chevron in a row, then schedule and
 * dosage.
 */
function MedicationPlaceholder() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Row gap="sm">
        <View style={styles.name}>
          <Skeleton width="60%" height={20} />
        </View>
        <Skeleton width={80} height={20} borderRadius={borderRadius.full} />
        <Skeleton width={16} borderRadius={borderRadius.full} />
      </Row>
      <Skeleton width="35%" />
      <Skeleton width="25%" />
    </Card>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1 },
});
