import { useToday } from '@/shell';
import { Stack } from '@/ui';
import { PartnerOverviewCard } from './PartnerOverviewCard';
import { PartnerPlaceholder } from './PartnerPlaceholder';
import { useFollowedPartners } from './useFollowedPartners';

/** Where the women she or he follows are in their cycles. */
export function PartnerOverviewCards() {
  const today = useToday();
  const { cyclePartners, isLoading } = useFollowedPartners();

  if (isLoading) return <PartnerPlaceholder />;
  if (cyclePartners.length === 0) return null;
  return (
    <Stack gap="md">
      {cyclePartners.map((partner) => (
        <PartnerOverviewCard key={partner.id} partner={partner} today={today} />
      ))}
    </Stack>
  );
}
