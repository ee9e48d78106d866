import type { PreferencesChange, UserPreferences } from '@ambrel/api-client';
import type { NotificationType } from '@ambrel/domain';

export type Channel = 'mutedEmailTypes' | 'mutedPushTypes';

export interface Mute {
  channel: Channel;
  type: NotificationType;
  isMuted: boolean;
}

/** What to send for switches. */
export const mutesAfter = (preferences: UserPreferences, mutes: Mute[]): PreferencesChange =>
  mutes.reduce<PreferencesChange>(
    (change, mute) => ({ ...change, ...mutesAfterOne({ ...preferences, ...change }, mute) }),
    {},
  );

/** A type that is muted on both channels leaves the inbox too. */
function mutesAfterOne(preferences: UserPreferences, { channel, type, isMuted }: Mute): PreferencesChange {
  const other = channel === 'mutedEmailTypes' ? 'mutedPushTypes' : 'mutedEmailTypes';
  const isSilent = isMuted && isMutedOn(preferences, other, type);
  return {
    [channel]: listWith(preferences[channel], type, isMuted),
    mutedTypes: listWith(preferences.mutedTypes, type, isSilent),
  };
}

export const isMutedOn = (
  preferences: UserPreferences | undefined,
  channel: Channel,
  type: NotificationType,
): boolean => preferences?.[channel]?.includes(type) ?? false;

/** The list with the type in it, or without. The others keep their places. */
export function listWith(
  list: NotificationType[] = [],
  type: NotificationType,
  isIn: boolean,
): NotificationType[] {
  if (list.includes(type) === isIn) return list;
  return isIn ? [...list, type] : list.filter((other) => other !== type);
}
