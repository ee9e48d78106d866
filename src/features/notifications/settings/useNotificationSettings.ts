import { usePreferences, useUpdatePreferences } from '@ambrel/api-client';
import type { NotificationType } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useSaveEach } from '@/ui';
import { isMutedOn, mutesAfter, type Channel, type Mute } from '../mutes';

export function useNotificationSettings() {
  const { t } = useI18nContext();
  const saveEach = useSaveEach();
  const { data: preferences, isLoading, refetch } = usePreferences();
  const { mutateAsync: update } = useUpdatePreferences();
  const [underWay, setUnderWay] = useState<Mute[]>([]); // the newest first

  /** A switch shows what she chose from the first moment on, and what the service holds if it refuses. */
  const isMuted = (channel: Channel, type: NotificationType) =>
    underWay.find((mute) => mute.channel === channel && mute.type === type)?.isMuted ??
    isMutedOn(preferences, channel, type);

  const toggle = async (channel: Channel, type: NotificationType) => {
    if (!preferences) return;
    const mute: Mute = { channel, type, isMuted: !isMuted(channel, type) };
    setUnderWay((others) => [mute, ...others]);
    await saveEach(() => update((newest) => mutesAfter(newest, mute)), {
      failure: t('alert.preferencesError'),
    });
    setUnderWay((all) => all.filter((other) => other !== mute));
  };

  return {
    preferences,
    isLoading,
    refetch: () => void refetch(),
    isEmailMuted: (type: NotificationType) => isMuted('mutedEmailTypes', type),
    isPushMuted: (type: NotificationType) => isMuted('mutedPushTypes', type),
    toggleEmail: (type: NotificationType) => void toggle('mutedEmailTypes', type),
    togglePush: (type: NotificationType) => void toggle('mutedPushTypes', type),
  };
}
