import { useI18nContext } from '@/i18n';
import {
  Button,
  ErrorRetry,
  ListGroup,
  ListRow,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  SkeletonCard,
  Stack,
  useTheme,
} from '@/ui';
import { PartnerNotFound } from '../list/PartnerNotFound';
import { MergeVirtualPartner } from './MergeVirtualPartner';
import { PartnerProfile } from './PartnerProfile';
import { SharedMonth } from './SharedMonth';
import { usePartnerDetail } from './usePartnerDetail';

/** One partner: who it is, the days shared with her, and what she does about the link. */
export function PartnerDetailScreen() {
  const { spacing } = useTheme().theme;
  const detail = usePartnerDetail();
  return (
    <ScreenContainer header={<ScreenHeader title={detail.name} />} style={{ gap: spacing.lg }}>
      {detail.isError ? (
        <ErrorRetry onRetry={detail.refetch} />
      ) : detail.partnerLoading ? (
        <Placeholder />
      ) : detail.partner ? (
        <PartnerDetail {...detail} partner={detail.partner} />
      ) : (
        <PartnerNotFound />
      )}
    </ScreenContainer>
  );
}

/** Of the profile and the month. */
function Placeholder() {
  const { borderRadius } = useTheme().theme;
  return (
    <>
      <SkeletonCard />
      <Skeleton height={360} borderRadius={borderRadius.lg} />
    </>
  );
}

type Detail = ReturnType<typeof usePartnerDetail>;

function PartnerDetail({
  partner,
  name,
  month,
  ...actions
}: Detail & { partner: NonNullable<Detail['partner']> }) {
  const { t } = useI18nContext();
  const { isLeaving, isUnmerging, isUnlinking } = actions;
  return (
    <>
      <PartnerProfile partner={partner} name={name} />
      <SharedMonth month={month} />
      <MergeVirtualPartner partnerId={partner.partnerId} />
      <ListGroup>
        <ListRow icon="eye-outline" title={t('partnerSharing.title')} onPress={actions.openSharing} />
      </ListGroup>
      <Stack gap="sm">
        <Button
          title={t(isUnmerging ? 'partner.unmerging' : 'partner.unmerge')}
          variant="secondary"
          loading={isUnmerging}
          disabled={isLeaving}
          onPress={actions.handleUnmerge}
        />
        <Button
          title={t(isUnlinking ? 'partner.unlinking' : 'partner.unlink')}
          variant="secondary"
          loading={isUnlinking}
          disabled={isLeaving}
          onPress={actions.handleUnlink}
        />
      </Stack>
    </>
  );
}
