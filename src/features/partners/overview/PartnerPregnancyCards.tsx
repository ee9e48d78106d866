/*
 * Lists the pregnant partners, with the current week where it is known. The list and the weeks
 * load apart: the placeholder covers the list, whereas a card appears without its week and gains
 * it later. A press leads to the calendar tab.
 */
import { partnerNameOf, usePartnerCalendar, type Partnership } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Card, Stack, Text, useTheme } from '@/ui';
import { PartnerBadge, PartnerFacts } from './PartnerFacts';
import { PartnerPlaceholder } from './PartnerPlaceholder';
import { PartnerTitle } from './PartnerTitle';
import { useFollowedPartners } from './useFollowedPartners';

/** The pregnant women among the followed partners. */
export function PartnerPregnancyCards() {
  const { pregnantPartners, isLoading } = useFollowedPartners();
  if (isLoading) return <PartnerPlaceholder />;
  if (pregnantPartners.length === 0) return null;
  return (
    <Stack gap="md">
      {pregnantPartners.map((partner) => (
        <PartnerPregnancyCard key={partner.id} partner={partner} />
      ))}
    </Stack>
  );
}

function PartnerPregnancyCard({ partner }: { partner: Partnership }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const router = useRouter();
  const name = partnerNameOf(partner) ?? t('partners.unnamed');
  const week = usePartnerPregnancyWeek(partner.id);
  return (
    <Card
      pressable
      onPress={() => router.push('/(app)/(tabs)/calendar')}
      style={{ gap: spacing.sm, borderWidth: 1, borderColor: `${colors.ovulation}30` }}>
      <PartnerTitle name={name} />
      <PartnerFacts>
        <PartnerBadge label={`🤰 ${t('today.partnerPregnant')}`} color={colors.ovulation} />
        {week !== null && <Text variant="caption">{t('today.partnerPregnancyWeek', { week })}</Text>}
      </PartnerFacts>
    </Card>
  );
}

/**
 * Asks for a calendar range of a single day, today, and reads its first entry. The result is null
 * while there is no data yet, when the range comes back empty and when the day has no week; the
 * card then leaves the line out.
 */
function usePartnerPregnancyWeek(partnershipId: string): number | null {
  const today = useToday();
  const { data: days } = usePartnerCalendar({ partnershipId, startDate: today, endDate: today });
  return days?.[0]?.pregnancyWeek ?? null;
}
