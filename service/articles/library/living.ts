import type { Writing } from './writing';

export const LIVING: Writing[] = [
  {
    slug: 'talking-about-your-cycle',
    tags: ['relationships', 'mental-health'],
    publishedOn: '2026-12-17',
    sources: ['OWH'],
    texts: {
      en: {
        title: 'Talking about your cycle with someone you love',
        description: 'Three sentences that make it easier, and what your partner can do.',
        content: `Nobody can read your cycle from outside. A few words at a quiet moment save many at a bad one.

## Three sentences to begin with

- "In the days before my period I get sad easily. It passes."
- "When I have cramps, I'd like a hot water bottle and no advice."
- "If I seem short with you, ask me once, then give me an hour."

## For partners

Ask what helps, and write it down. Take over something without being asked. Don't explain her feelings by her hormones: they are real, whatever day it is.

## Sharing in the app

You choose what your partner sees. Share the phase alone, or more, and change your mind at any time.`,
      },
    },
  },
  {
    slug: 'how-predictions-work',
    tags: ['ai', 'fertility'],
    publishedOn: '2026-12-20',
    sources: ['ACOG'],
    texts: {
      en: {
        title: 'How Ambrel works out your next period',
        description: 'Where the dates come from, how sure they are, and how to make them better.',
        content: `We take the length of your last cycles, find their average and count on from the first day of your latest period. Ovulation is placed two weeks before the next one, because that part of the cycle changes least.

## How sure is it?

After one cycle it is a guess. After three it is useful. If your cycles differ by more than a week, expect the dates to differ as much.

## Make it better

- Log the **first day** of every period. Nothing else matters as much.
- Correct a day when you notice a mistake. Everything is worked out anew.
- Don't mark spotting between periods as a period.

## What it is not

It is not a method of contraception, and it can't tell why a period is late. If a pregnancy is possible and your period is late, take a test.`,
      },
    },
  },
  {
    slug: 'your-data-and-you',
    tags: ['privacy'],
    publishedOn: '2026-11-20',
    sources: [],
    texts: {
      en: {
        title: 'What you write here is yours',
        description: 'Who sees your entries, and how to take them with you or delete them.',
        content: `A diary of your body is as private as it gets. These are your switches:

- **Partner sharing** is off until you invite someone. You choose what is shared, and can end it at any time.
- **The assistant** reads your messages only after you allow it. You can withdraw that in the settings.
- **Take it with you**: the settings hold an export of everything, and a report of your cycles for your doctor.
- **Delete it**: your cycle data alone, or the whole account.

## On your phone

Lock the app with your fingerprint or face, so that a borrowed phone stays just a phone.`,
      },
    },
  },
  {
    slug: 'sleep-through-the-month',
    tags: ['wellness', 'hormones', 'mental-health', 'nutrition', 'research'],
    publishedOn: '2026-11-10',
    hasPicture: false,
    sources: ['OWH', 'NHS'],
    texts: {
      en: {
        title: 'Sleep through the month',
        description: 'Why the nights before a period are often the worst, and what helps.',
        content: `Body temperature rises by a few tenths of a degree after ovulation and falls again with the period. Many women sleep more lightly in between.

## What helps

- A cool, dark room, and a thinner blanket in the second half of the cycle.
- The same time to get up, also after a bad night.
- Coffee until noon, alcohol rarely: it makes you sleepy and wakes you later.

## When to ask for help

If you lie awake on three nights a week for three months, talk to your doctor. It can be treated, and not only with pills.`,
      },
    },
  },
];
