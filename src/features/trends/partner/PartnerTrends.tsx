/*
 * Shows the trends of one followed partner at a time. The hook supplies the partners, the selected
 * one and the state of the request. A tap in the picker goes back to the hook through
 * selectPartner, and the new selection reaches the three cards as partnershipId, with which each
 * loads its own data.
 */
import { partnerNameOf, type Partnership } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { ScrollView, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, Chip, ErrorRetry, Glyph, Skeleton, Stack, Text, useTheme } from '@/ui';
import { CardGrid } from '../CardGrid';
import { PartnerCycleLengthCard, PartnerMoodCard, PartnerSymptomFrequencyCard } from './partnerCards';
import { usePartnerTrends } from './usePartnerTrends';

/** What a woman he follows shares of her last months. */
export function PartnerTrends() {
  const { borderRadius } = useTheme().theme;
  const { partners, selected, selectPartner, isLoading, hasFailed, refetch } = usePartnerTrends();

  // Loading and failure are asked first, since an empty list also leaves selected null and could
  // pass for having no partner.
  if (isLoading) return <Skeleton height={180} borderRadius={borderRadius.md} />;
  if (hasFailed) return <ErrorRetry onRetry={refetch} />;
  // An id that is no longer in the list falls back to the first partner, so null means that the
  // list is empty.
  if (!selected) return <NoPartnerCard />;
  // The picker appears from two partners on, as one leaves nothing to choose.
  return (
    <Stack gap="md">
      {partners.length > 1 && (
        <PartnerPicker partners={partners} selectedId={selected.id} onSelect={selectPartner} />
      )}
      <CardGrid>
        <PartnerCycleLengthCard partnershipId={selected.id} />
        <PartnerSymptomFrequencyCard partnershipId={selected.id} />
        <PartnerMoodCard partnershipId={selected.id} />
      </CardGrid>
    </Stack>
  );
}

interface PartnerPickerProps {
  partners: Partnership[];
  /**
   * Compared with the id of each partner to mark one chip.
   */
  selectedId: string;
  onSelect: (id: string) => void;
}

function PartnerPicker({ partners, selectedId, onSelect }: PartnerPickerProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityLabel={t('trends.partner.picker')}
      style={styles.picker}
      contentContainerStyle={{ gap: spacing.sm }}>
      {partners.map((partner) => (
        <Chip
          key={partner.id}
          label={partnerNameOf(partner) ?? t('partners.unnamed')}
          selected={partner.id === selectedId}
          onPress={() => onSelect(partner.id)}
          style={styles.chip}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The button pushes the management screen, so going back leads here again.
 */
function NoPartnerCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const router = useRouter();
  return (
    <Card style={[styles.noPartner, { gap: spacing.md, paddingVertical: spacing.xl }]}>
      <Glyph name="people-outline" size={28} color={colors.primary} />
      <Text variant="subheading" accessibilityRole="header" align="center">
        {t('trends.partner.noPartner.title')}
      </Text>
      <Text variant="caption" align="center">
        {t('trends.partner.noPartner.body')}
      </Text>
      <Button
        title={t('trends.partner.noPartner.cta')}
        onPress={() => router.push('/(app)/partner-management')}
      />
    </Card>
  );
}

/**
 * A ScrollView grows by default, and flexGrow 0 keeps the picker only as high as its chips. Their
 * minimum height of 44 makes them easy to hit.
 */
const styles = StyleSheet.create({
  picker: { flexGrow: 0 },
  chip: { minHeight: 44, paddingHorizontal: 16 },
  noPartner: { alignItems: 'center' },
});
