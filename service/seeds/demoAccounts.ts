/*
 * Describes the demo accounts and creates them in a service, each with the diary, inbox and
 * reading that its description promises. An account is plain data plus an optional story, a
 * function that writes into the store once the account has an id. All stories end on the same day,
 * which is fetched once before the loop. Partners come after the loop, when the accounts of both
 * lists exist, and the owners are remembered last.
 */
import { ConsentType, FeatureKey, Gender, UserGoal } from '@ambrel/domain';

import { createAccount } from '../accounts/accounts';
import { hashPassword } from '../accounts/passwords';
import type { Service } from '../types';
import { acceptConsent } from '../settings/consents';
import { changePreferences } from '../settings/preferences';
import {
  activeLifeStory,
  EVERYDAY_SUPPLEMENTS,
  FOLIC_ACID,
  HORMONE_THERAPY,
  medicationStory,
  pillStory,
} from './careStory';
import { cycleStory, hisStory } from './cycleStory';
import type { DemoAccount } from './diary';
import { seedInbox } from './inboxStories';
import { longStory } from './longStory';
import { PEOPLE_AROUND, seedPartners } from './partnerStory';
import { postpartumStory } from './postpartumStory';
import { pregnancyStory } from './pregnancyStory';
import { personalityStory, seedReading } from './readingStory';
import { lastDayOfStories, rememberStories } from './storyDays';

export const DEMO_PASSWORD = 'ambrel-demo';

/**
 * The email is also the key under which the inbox texts are found, so a change here needs the same
 * change there.
 */
export const DEMO_ACCOUNTS: DemoAccount[] = [
  {
    email: 'tracking@example.com',
    about: 'six finished cycles, day 12 today, supplements due',
    usesAssistant: true,
    profile: { displayName: 'Mia', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
    story: (diary) => {
      // The start lies 12 - 1 + 170 = 181 days back, the six lengths adding up to 170. That fits
      // into the 200 days that an account gets by default; a longer history needs its own days.
      cycleStory(diary, { dayOfCycle: 12, lengths: [28, 27, 29, 28, 30, 28], loggedDays: 90 });
      medicationStory(diary, EVERYDAY_SUPPLEMENTS);
      activeLifeStory(diary);
      personalityStory(diary);
    },
  },
  {
    email: 'period@example.com',
    about: 'the second day of her period, nothing logged today, on the pill',
    profile: { displayName: 'Lena', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
    story: (diary) => {
      // Day 2 with today skipped leaves just yesterday's bleeding in the current cycle.
      cycleStory(diary, { dayOfCycle: 2, lengths: [29, 28, 28], loggedDays: 60, skipToday: true });
      // Has to follow the cycle, which writes bleeding days from an empty log and would wipe out
      // the pill entries on them.
      pillStory(diary, { days: 45 });
      activeLifeStory(diary);
    },
  },
  {
    email: 'fresh@example.com',
    about: 'no cycle yet',
    profile: { displayName: 'Noor', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
  },
  {
    email: 'trying@example.com',
    about: 'hopes for a pregnancy',
    profile: { displayName: 'Sara', gender: Gender.FEMALE, goal: UserGoal.PREGNANCY },
    story: (diary) => {
      cycleStory(diary, { dayOfCycle: 13, lengths: [27, 28, 27, 28], loggedDays: 60 });
      medicationStory(diary, FOLIC_ACID);
      activeLifeStory(diary);
    },
  },
  {
    email: 'perimenopause@example.com',
    about: 'perimenopause, uneven cycles, her period due tomorrow, hormones, nothing esoteric',
    profile: { displayName: 'Ruth', gender: Gender.FEMALE, goal: UserGoal.PERIMENOPAUSE },
    story: (diary) => {
      // The four lengths average 148 / 4 = 37, the day she stands on, which is why her period can
      // be due tomorrow.
      cycleStory(diary, { dayOfCycle: 37, lengths: [24, 41, 33, 50], loggedDays: 90, skipToday: true });
      medicationStory(diary, HORMONE_THERAPY);
      changePreferences(diary.service, diary.owner, { disabledFeatures: [FeatureKey.ESOTERIC] });
    },
  },
  {
    email: 'pregnant@example.com',
    about: 'pregnant, week 24',
    usesAssistant: true,
    profile: { displayName: 'Ana', gender: Gender.FEMALE, goal: UserGoal.PREGNANT },
    story: pregnancyStory,
  },
  {
    email: 'postpartum@example.com',
    about: 'has a baby of nine weeks',
    profile: { displayName: 'Ida', gender: Gender.FEMALE, goal: UserGoal.POSTPARTUM },
    story: postpartumStory,
  },
  {
    email: 'partner@example.com',
    about: 'follows tracking@ and pregnant@',
    profile: { displayName: 'Tom', gender: Gender.MALE, goal: UserGoal.TRACKING },
  },
  {
    email: 'longtime@example.com',
    about: 'two years with Ambrel: every kind of cycle, medication and partner',
    profile: { displayName: 'Vera', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
    story: longStory,
    days: 770,
  },
  {
    email: 'paul@example.com',
    about: 'follows longtime@ and keeps a diary of his own',
    profile: { displayName: 'Paul', gender: Gender.MALE, goal: UserGoal.TRACKING },
    story: hisStory,
  },
  {
    email: 'new@example.com',
    about: 'has not finished onboarding',
    profile: { onboardingCompletedAt: null, birthDate: null },
  },
];

export function seedDemoAccounts(service: Service): void {
  // Counted from the service's clock, not the system's, so a service with a set time gets matching
  // dates.
  const daysAgo = (days: number) => new Date(service.now().getTime() - days * 86_400_000);
  const today = lastDayOfStories(service);
  // Hashed once and shared by all the accounts, which therefore have the same password.
  const passwordHash = hashPassword(service.options.demoPassword ?? DEMO_PASSWORD, service.options);

  const people = [...DEMO_ACCOUNTS, ...PEOPLE_AROUND];
  const owners = people.map(({ email, profile, story, days = 200, usesAssistant }) => {
    // With 200 days she joined 200 days ago and the next day is 199 days ago. The consent below is
    // dated to it, so it falls after the account began.
    const [joined, nextDay] = [daysAgo(days).toISOString(), daysAgo(days - 1)];
    // The profile is spread last and may replace any default above it: the account that has not
    // finished onboarding sets that date and the birth date back to null.
    const account = createAccount(service, {
      email,
      passwordHash,
      isEmailVerified: true,
      birthDate: '1994-05-17T00:00:00.000Z',
      createdAt: joined,
      onboardingCompletedAt: joined,
      ...profile,
    });
    // The story needs the new account's id as owner, so it cannot run earlier. Accounts without
    // one keep an empty diary and get no reading either.
    story?.({ service, owner: account.id, today });
    seedInbox(service, account.id, email);
    if (usesAssistant) acceptConsent(service, account.id, ConsentType.AI_PROCESSING, nextDay);
    if (story) seedReading(service, account);
    return account.id;
  });
  // Outside the loop, since a partnership needs the accounts on both sides.
  seedPartners(service);
  // The ids stand in the order of people, the demo accounts first.
  rememberStories(service, owners);
}
