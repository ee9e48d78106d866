import { ConsentType, FeatureKey, Gender, UserGoal } from '@ambrel/domain';

import { createAccount, type Account } from '../accounts/accounts';
import { hashPassword } from '../accounts/passwords';
import { dayIn } from '../days';
import type { Service } from '../service';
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
import { cycleStory } from './cycleStory';
import { seedInbox } from './inboxStories';
import { seedPartners } from './partnerStory';
import { postpartumStory } from './postpartumStory';
import { pregnancyStory } from './pregnancyStory';
import { personalityStory, seedReading } from './readingStory';

export const DEMO_PASSWORD = 'ambrel-demo';

/** An account to try the app with: who she is and, where she has one, what she has written down. */
interface DemoAccount {
  email: string;
  about: string;
  profile: Partial<Account>;
  story?: (diary: Diary) => void;
  /** Has agreed to let the assistant read her diary. */
  usesAssistant?: boolean;
}

/** Where a story is written: whose it is and which day it ends on. */
export interface Diary {
  service: Service;
  owner: string;
  today: string;
}

export const DEMO_ACCOUNTS: DemoAccount[] = [
  {
    email: 'tracking@example.com',
    about: 'six finished cycles, day 12 today, supplements due',
    usesAssistant: true,
    profile: { displayName: 'Mia', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
    story: (diary) => {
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
      cycleStory(diary, { dayOfCycle: 2, lengths: [29, 28, 28], loggedDays: 60, skipToday: true });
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
      cycleStory(diary, { dayOfCycle: 37, lengths: [24, 41, 29, 52], loggedDays: 90 });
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
    email: 'new@example.com',
    about: 'has not finished onboarding',
    profile: { onboardingCompletedAt: null },
  },
];

export function seedDemoAccounts(service: Service): void {
  const now = service.now();
  const today = dayIn(Intl.DateTimeFormat().resolvedOptions().timeZone, now);
  const passwordHash = hashPassword(service.options.demoPassword ?? DEMO_PASSWORD);

  for (const { email, profile, story, usesAssistant } of DEMO_ACCOUNTS) {
    const joined = new Date(now.getTime() - 200 * 86_400_000).toISOString();
    const account = createAccount(service, {
      email,
      passwordHash,
      isEmailVerified: true,
      birthDate: '1994-05-17T00:00:00.000Z',
      createdAt: joined,
      onboardingCompletedAt: joined,
      ...profile,
    });
    story?.({ service, owner: account.id, today });
    seedInbox(service, account.id, email);
    seedConsents(service, account, usesAssistant);
    if (story) seedReading(service, account);
  }
  seedPartners(service);
}

/** The policy on the first day, the assistant on the second. */
function seedConsents(
  service: Service,
  { id, createdAt, onboardingCompletedAt }: Account,
  usesAssistant = false,
) {
  const joined = new Date(createdAt);
  const nextDay = new Date(joined.getTime() + 86_400_000);
  if (onboardingCompletedAt) acceptConsent(service, id, ConsentType.PRIVACY_POLICY, joined);
  if (usesAssistant) acceptConsent(service, id, ConsentType.AI_PROCESSING, nextDay);
}
