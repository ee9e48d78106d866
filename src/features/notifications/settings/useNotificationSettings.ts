import { usePreferences, useUpdatePreferences } from '@ambrel/api-client';
import type { NotificationType } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useSaveSwitches } from '@/ui';
import { isMutedOn, mutesAfter, type Channel, type Mute } from '../mutes';

export function useNotificationSettings() {
  const { t } = useI18nContext();
  const { data: preferences, isLoading, refetch } = usePreferences();
  const { mutateAsync: update } = useUpdatePreferences();
  const { underWay, save } = useSaveSwitches<Mute>(
    'mutes',
    (take) => update((newest) => mutesAfter(newest, take())),
    { failure: t('alert.preferencesError') },
  );

  const isMuted = (channel: Channel, type: NotificationType) =>
    underWay.findLast((mute) => mute.channel === channel && mute.type === type)?.isMuted ??
    isMutedOn(preferences, channel, type);

  const toggle = (channel: Channel, type: NotificationType) => {
    if (preferences) save({ channel, type, isMuted: !isMuted(channel, type) });
  };

  return {
    preferences,
    isLoading,
    refetch: () => void refetch(),
    isEmailMuted: (type: NotificationType) => isMuted('mutedEmailTypes', type),
    isPushMuted: (type: NotificationType) => isMuted('mutedPushTypes', type),
    toggleEmail: (type: NotificationType) => toggle('mutedEmailTypes', type),
    togglePush: (type: NotificationType) => toggle('mutedPushTypes', type),
  };
}
