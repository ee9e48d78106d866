import { Card, Skeleton, useTheme } from '@/ui';

/** A partner's card while her day is loading. */
export function PartnerPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Skeleton width="45%" height={24} />
      <Skeleton height={14} />
      <Skeleton width="70%" height={23} />
      <Skeleton width="40%" height={17} />
    </Card>
  );
}
