import { View } from 'react-native';

import { useToday } from '@/shell';
import { useTheme } from '@/ui';
import { PartnerOverviewCard } from './PartnerOverviewCard';
import { PartnerPlaceholder } from './PartnerPlaceholder';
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
