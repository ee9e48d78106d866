import { useRole } from '@/session';
import { useToday } from '@/shell';
import { Card, ErrorRetry, Stack } from '@/ui';
import { PartnerOverviewCard } from './PartnerOverviewCard';
import { PartnerPlaceholder } from './PartnerPlaceholder';
import { useFollowedPartners } from './useFollowedPartners';

/** Where the women she or he follows are in their cycles. */
export function PartnerOverviewCards() {
  const today = useToday();
  const { isMale } = useRole();
  const { cyclePartners, isLoading, hasFailed, refetch } = useFollowedPartners();

  if (isLoading) return <PartnerPlaceholder />;
  if (hasFailed && isMale)
    // they are what he opens the app for
    return (
      <Card>
        <ErrorRetry compact onRetry={refetch} />
      </Card>
    );
  if (cyclePartners.length === 0) return null;
  return (
    <Stack gap="md">
      {cyclePartners.map((partner) => (
        <PartnerOverviewCard key={partner.id} partner={partner} today={today} />
      ))}
    </Stack>
  );
}
