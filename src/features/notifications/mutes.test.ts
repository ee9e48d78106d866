import type { UserPreferences } from '@ambrel/api-client';
import { FeatureKey, NotificationType } from '@ambrel/domain';

import { mutesAfter, type Channel } from './mutes';
import { shownSections } from './settings/sections';

const { SYSTEM, LOG_REMINDER } = NotificationType;

it.each<
  [
    what: string,
    email: NotificationType[],
    push: NotificationType[],
    Channel,
    isMuted: boolean,
    change: object,
  ]
>([
  [
    'one channel alone',
    [],
    [],
    'mutedEmailTypes',
    true,
    { mutedEmailTypes: [SYSTEM], mutedTypes: [LOG_REMINDER] },
  ],
  [
    'the second channel',
    [SYSTEM],
    [],
    'mutedPushTypes',
    true,
    { mutedPushTypes: [SYSTEM], mutedTypes: [LOG_REMINDER, SYSTEM] },
  ],
  [
    'a type that the inbox has muted',
    [],
    [SYSTEM],
    'mutedEmailTypes',
    true,
    { mutedEmailTypes: [SYSTEM], mutedTypes: [LOG_REMINDER, SYSTEM] },
  ],
  [
    'back on',
    [SYSTEM, LOG_REMINDER],
    [SYSTEM],
    'mutedEmailTypes',
    false,
    { mutedEmailTypes: [LOG_REMINDER], mutedTypes: [LOG_REMINDER] },
  ],
])('sends for %s what it changes', (_what, mutedEmailTypes, mutedPushTypes, channel, isMuted, change) => {
  const mutedTypes = isMuted ? [LOG_REMINDER] : [LOG_REMINDER, SYSTEM];
  const preferences = { mutedEmailTypes, mutedPushTypes, mutedTypes } as UserPreferences;
  expect(mutesAfter(preferences, [{ channel, type: SYSTEM, isMuted }])).toEqual(change);
});

it('sends at once what she has flipped one after the other', () => {
  const preferences = {
    mutedEmailTypes: [],
    mutedPushTypes: [],
    mutedTypes: [],
  } as unknown as UserPreferences;
  const mutes: [Channel, NotificationType, boolean][] = [
    ['mutedEmailTypes', SYSTEM, true],
    ['mutedPushTypes', LOG_REMINDER, true],
    ['mutedPushTypes', SYSTEM, true],
    ['mutedPushTypes', LOG_REMINDER, false],
  ];
  expect(
    mutesAfter(
      preferences,
      mutes.map(([channel, type, isMuted]) => ({ channel, type, isMuted })),
    ),
  ).toEqual({ mutedEmailTypes: [SYSTEM], mutedPushTypes: [SYSTEM], mutedTypes: [SYSTEM] });
});

it('leaves out what belongs to features that she has switched off', () => {
  const off = [FeatureKey.PARTNERS, FeatureKey.INSIGHTS, FeatureKey.GAMIFICATION, FeatureKey.AI_CHAT];
  expect(shownSections(off).map(({ types }) => types.length)).toEqual([7, 2, 2]);
  expect(shownSections().map(({ types }) => types.length)).toEqual([7, 2, 2, 5]);
});
