/*
 * Feeds the partner detail screen with the partnership, the shared month and the ways to end the
 * link. The id from the route goes into two queries, which are enabled only while no ending is
 * under way. Starting an ending stores the partner in leaving, which switches both queries off and
 * keeps his data on show until the request fails or the screen is left. A 403 on the partnership
 * while nothing is being ended closes the screen with a notice.
 */
import {
  getHttpStatus,
  partnerOwnNameOf,
  usePartner,
  useUnlinkPartner,
  useUnmergePartner,
  type Partnership,
} from '@ambrel/api-client';
import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useConfirm, useGoBack, useRouteParams, useSave, useSnackbar, type SaveMessages } from '@/ui';
import { useSharedMonth } from './useSharedMonth';

export function usePartnerDetail() {
  const { t } = useI18nContext();
  const router = useRouter();
  const { id = '' } = useRouteParams<'id'>();
  const { leaving, ...endings } = useEndings(id);
  // Turns false as soon as she confirms an ending, so that her own request can't lead to a 403
  // here that would look as if the partner had ended the link.
  const isAsked = leaving === null;
  const partnership = usePartner(id, { enabled: isAsked });
  const month = useSharedMonth({ partnershipId: id, enabled: isAsked });
  const partner = leaving ?? partnership.data;
  // A refusal is kept apart from other errors: it leads out of the screen, while the others set
  // isError and can be retried.
  const isRefused = getHttpStatus(partnership.error) === 403;
  useWayOut({ isRefused: isRefused && isAsked });

  const ownName = partner && partnerOwnNameOf(partner);
  // The name goes into the params only when there is one, so the sharing screen gets no empty
  // name.
  const openSharing = () =>
    router.push({ pathname: '/(app)/partner-sharing', params: { id, ...(ownName && { name: ownName }) } });
  return {
    partner,
    name: partner ? (ownName ?? t('partners.unnamed')) : '',
    partnerLoading: partnership.isLoading,
    month,
    isError: isAsked && ((partnership.isError && !isRefused) || month.isError),
    refetch: () => void Promise.all([partnership.refetch(), month.refetch()]),
    openSharing,
    isLeaving: !isAsked,
    isUnmerging: endings.isUnmerging,
    isUnlinking: endings.isUnlinking,
    // Does nothing as long as no partner has loaded.
    handleUnmerge: () => partner && endings.handleUnmerge(partner),
    handleUnlink: () => partner && endings.handleUnlink(partner),
  };
}

/** The partner has ended the link. Behind another screen it waits until she is back on this one. */
function useWayOut({ isRefused }: { isRefused: boolean }) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const goBack = useGoBack();
  const isFocused = useIsFocused();

  // An effect event sees the latest translation and goBack without being a dependency, so a change
  // of either can't show the notice a second time.
  const leave = useEffectEvent(() => {
    show({ message: t('partner.unlinked'), type: 'info' });
    goBack();
  });
  // Runs again when the focus comes back, which is how a refusal that arrived behind another
  // screen is dealt with later.
  useEffect(() => {
    if (isRefused && isFocused) leave();
  }, [isRefused, isFocused]);
}

/** The two ways to end the link. */
function useEndings(id: string) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const unmerge = useUnmergePartner();
  const unlink = useUnlinkPartner();
  const { save } = useSave();
  /** Whose link is ending. He stays in sight until the screen is left, and nothing more is asked about him. */
  const [leaving, setLeaving] = useState<Partnership | null>(null);

  const end = async (
    partner: Partnership,
    send: (id: string) => Promise<unknown>,
    messages: SaveMessages,
  ) => {
    // Has to come before the request: the queries must be off by the time the link is gone. A
    // failure sets it back to null, which enables them again, while after a success it stays set
    // until the screen goes.
    setLeaving(partner);
    if (!(await save(() => send(id), messages))) setLeaving(null);
    else if (navigation.isFocused()) goBack(); // she may have gone already
  };
  const handleUnmerge = (partner: Partnership) =>
    confirm({
      title: t('partner.unmergeTitle'),
      message: t('partner.unmergeMessage'),
      icon: 'people-outline',
      actions: [
        {
          label: t('partner.unmergeConfirm'),
          onPress: () =>
            end(partner, unmerge.mutateAsync, {
              success: 'Partner unmerged',
              failure: 'Failed to unmerge partner',
            }),
        },
        { label: t('common.cancel') },
      ],
    });
  const handleUnlink = (partner: Partnership) =>
    confirm({
      title: t('alert.unlinkPartnerTitle'),
      message: t('alert.unlinkPartnerMessage'),
      icon: 'unlink-outline',
      actions: [
        {
          label: t('alert.unlinkPartnerButton'),
          variant: 'danger',
          onPress: () =>
            end(partner, unlink.mutateAsync, {
              success: t('partner.unlinked'),
              failure: 'Failed to unlink partner',
            }),
        },
        { label: t('common.cancel') },
      ],
    });

  return {
    leaving,
    handleUnmerge,
    handleUnlink,
    isUnmerging: unmerge.isPending,
    isUnlinking: unlink.isPending,
  };
}
