/*
 * Lists a card for each followed partner with a cycle, or a placeholder while they load, or
 * nothing if there are none. The day is read once here and handed down, so that all cards reckon
 * from the same one.
 */
import { View } from 'react-native';

import { useToday } from '@/shell';
import { Card, Skeleton, useTheme } from '@/ui';
import { PartnerOverviewCard } from './PartnerOverviewCard';
import { useFollowedPartners } from './useFollowedPartners';

/** Where the women she or he follows are in their cycles. */
export function PartnerOverviewCards() {
  const { spacing } = useTheme().theme;
  const today = useToday();
  const { cyclePartners, isLoading } = useFollowedPartners();

  if (isLoading) return <PartnerPlaceholder />;
  if (cyclePartners.length === 0) return null;
  return (
    <View style={{ gap: spacing.md }}>
      {cyclePartners.map((partner) => (
        <PartnerOverviewCard key={partner.id} partner={partner} today={today} />
      ))}
    </View>
  );
}

/**
 * Three bars in one card, however many partners will follow.
 */
function PartnerPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Skeleton width="45%" height={22} />
      <Skeleton height={14} />
      <Skeleton width="70%" height={22} />
    </Card>
  );
}
