/*
 * Gives demo accounts the notifications they would have received by now. The texts are kept by
 * email address, with ages in days instead of dates, and become real times when an account is
 * seeded. They are fixed and not worked out from the diary, so a change to an account's story can
 * make them untrue.
 */
import { NotificationType } from '@ambrel/domain';

import { notify } from '../inbox/inbox';
import type { Service } from '../types';

interface PastNews {
  /**
   * May be a fraction: 0.1 is 8,640,000 ms, or 2 hours 24 minutes. The ages have to agree with the
   * stories. On day 12 the last cycle ended 11 days ago, as its summary says, and on day 2 a
   * notice from 3 days ago could speak of a period in 2 days.
   */
  daysAgo: number;
  type: NotificationType;
  title: string;
  body?: string;
  /** Read ever since. */
  isRead?: boolean;
  /**
   * Optional; without it the notification is stored with null params.
   */
  deepLink?: string;
}

const {
  CYCLE_SUMMARY,
  FERTILE_WINDOW,
  HEALTH_INSIGHT,
  LOG_REMINDER,
  OVULATION_DAY,
  PARTNER_UPDATE,
  PERIOD_REMINDER,
  STREAK_MILESTONE,
  STRESS_CHECK,
  SYSTEM,
} = NotificationType;

/** What the demo accounts have been told. It fits the day of the cycle on which their stories end. */
const INBOXES: Record<string, PastNews[]> = {
  'tracking@example.com': [
    { daysAgo: 0.1, type: LOG_REMINDER, title: 'How was your day?', body: 'Add your mood and symptoms.' },
    { daysAgo: 3, type: FERTILE_WINDOW, title: 'Your fertile window has begun' },
    {
      daysAgo: 31,
      type: STREAK_MILESTONE,
      title: '60-day streak!',
      body: 'Two months, and no day is missing.',
      isRead: true,
    },
    {
      daysAgo: 11,
      type: CYCLE_SUMMARY,
      title: 'A cycle is complete',
      body: 'Last cycle: 28 days (period: 5 days).',
      isRead: true,
    },
    {
      daysAgo: 30,
      type: PARTNER_UPDATE,
      title: 'Tom follows your cycle now',
      body: 'You choose what he sees.',
      isRead: true,
    },
  ],
  'period@example.com': [
    {
      daysAgo: 0.1,
      type: LOG_REMINDER,
      title: 'How is your second day?',
      body: 'Nothing is logged yet today.',
    },
    { daysAgo: 3, type: PERIOD_REMINDER, title: 'Your period is expected in 2 days', isRead: true },
  ],
  'fresh@example.com': [
    {
      daysAgo: 0.5,
      type: SYSTEM,
      title: 'Welcome to Ambrel!',
      body: 'Log the first day of your period and predictions begin.',
      deepLink: 'ambrel://log',
    },
  ],
  'trying@example.com': [
    { daysAgo: 0.2, type: OVULATION_DAY, title: 'Ovulation is expected tomorrow' },
    { daysAgo: 4, type: FERTILE_WINDOW, title: 'Your fertile window has begun', isRead: true },
  ],
  'perimenopause@example.com': [
    {
      daysAgo: 1,
      type: HEALTH_INSIGHT,
      title: 'Your cycles vary more than before',
      body: 'The last four took between 24 and 52 days.',
      deepLink: 'ambrel://today',
    },
  ],
  'pregnant@example.com': [
    { daysAgo: 1, type: HEALTH_INSIGHT, title: 'Week 24 has begun', deepLink: 'ambrel://pregnancy' },
  ],
  'postpartum@example.com': [
    { daysAgo: 1, type: STRESS_CHECK, title: 'How are you, really?', body: 'Take a minute for yourself.' },
  ],
  'partner@example.com': [
    { daysAgo: 1, type: PARTNER_UPDATE, title: 'Ana is in week 24', deepLink: 'ambrel://pregnancy' },
    { daysAgo: 3, type: PARTNER_UPDATE, title: 'Mia is in the fertile window', isRead: true },
  ],
};

export function seedInbox(service: Service, owner: string, email: string): void {
  // An address without an entry gets no notifications and no error. The link and the read flag are
  // taken out, because the inbox stores them in another form.
  for (const { daysAgo, isRead, deepLink, ...news } of INBOXES[email] ?? []) {
    // The age counts back from the service's clock at seeding. The entries need not be sorted, as
    // each carries its own time.
    const createdAt = new Date(service.now().getTime() - daysAgo * 86_400_000).toISOString();
    // A read notification counts as read at the moment it arrived; an unread one has null there.
    notify(service, owner, {
      ...news,
      createdAt,
      readAt: isRead ? createdAt : null,
      params: deepLink ? { deepLink } : null,
    });
  }
}
