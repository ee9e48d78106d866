/*
 * Checks what the Today tab shows to each kind of user and what her answers there change. A table
 * maps each account to its expected cards and yields one test per entry; the tests after it answer
 * a card and look at the new state, some of them also after a reload or a new day. Where the day
 * matters, the clocks of service and page are moved together.
 */
import { dayOf, expect, noonIn, test } from './ambrel';

/** What each of them finds on the Today tab, from top to bottom. */
const TODAY: Record<string, string[]> = {
  'tracking@example.com': [
    'Hello, Mia',
    'Cycle Day 12',
    'Predictions',
    'Ovulation Approaching',
    'Personality Type',
    'The Advocate',
    "Today's Quests",
    'Yesterday missed: Iron',
    'Vitamin D',
    "Edit today's log",
    'Cycle History',
    'Related Articles',
    'Discover yourself deeper',
  ],
  'period@example.com': [
    'Still on your period?',
    'Cycle Day 2',
    'Predictions',
    'Period Started',
    'Log today',
    'Cycle History',
    'Sara',
  ],
  'perimenopause@example.com': [
    'Period started?',
    'Cycle Day 37',
    'Predictions',
    'PMS Heads-up',
    "Today's Quests",
    'Estradiol gel',
    'Calcium',
    '0/2',
    'Log today',
    'Cycle History',
    'Related Articles',
    'Try Esoteric?',
  ],
  'trying@example.com': ['Cycle Day 13', 'Chance', 'Predictions', "Edit today's log"],
  'fresh@example.com': ['Hello, Noor', 'Start Tracking', 'Start cycle today'],
  'pregnant@example.com': [
    'Hello, Ana',
    'Week 24',
    'Due ',
    'Baby is the size of',
    'Weight Trend',
    'Week 24 Checklist',
    'Weight Corridor',
    'Bump Photos',
    'Labor tools',
    'Week 24 reads',
    'Good Morning',
    'Log today',
  ],
  'postpartum@example.com': [
    'Hello, Ida',
    'Has your period returned?',
    'Emil',
    '9 weeks postpartum',
    'Mood Check',
    'Pattern Noticed',
    'Log today',
  ],
  'partner@example.com': [
    'Hello, Tom',
    'Mia',
    'Day 12',
    'Support tip',
    'Tracking pregnancy',
    'Partner Update',
    'Discover your type',
    'Related Articles',
    'Discover yourself deeper',
  ],
};

for (const [email, cards] of Object.entries(TODAY)) {
  test(`${email} finds the cards in their order`, async ({ ambrel, page }) => {
    await ambrel.signIn(email);
    // The cards become one pattern, such as /Cycle Day 13.*Chance/s, where the `s` flag lets the
    // gaps run over line breaks. Other text may stand between two cards, but swapped or missing
    // ones fail. The question mark is escaped, as it would otherwise make the letter before it
    // optional.
    const inThisOrder = new RegExp(cards.map((card) => card.replace('?', '\\?')).join('.*'), 's');
    await expect(page.locator('body')).toHaveText(inThisOrder);
  });
}

test('her answer about her period is kept', async ({ ambrel, page }) => {
  await ambrel.signIn('period@example.com');
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Period confirmed')).toBeVisible();
  // Keyboard focus must land on a button that is still there, and not get lost with the answered
  // question.
  await expect(page.getByRole('button', { name: 'Cycle Day 2' })).toBeFocused();

  await page.reload();
  // Waiting for this first gives the next check its meaning, since a page still loading hides the
  // question too. The wording also changes from 'Log today' once a log exists for the day.
  await expect(page.getByText("Edit today's log")).toBeVisible();
  await expect(page.getByText('Still on your period?')).toBeHidden();
});

test('after a night in the background her answer counts for the new day', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await expect(page.getByText('Still on your period?')).toBeVisible();

  const tomorrow = noonIn(1);
  // Both clocks go to noon of the next day: if only one moved, app and service would disagree
  // about which day it is.
  await service.setNow(tomorrow.toISOString());
  await page.clock.setSystemTime(tomorrow);
  await ambrel.leaveAndReturn();
  // The page was loaded on day 2, so day 3 shows that the return alone brought it up to date,
  // before she answers.
  await expect(page.getByText('Cycle Day 3')).toBeVisible();
  await page.getByRole('button', { name: 'Yes' }).click();

  await expect(page.getByText('Period confirmed')).toBeVisible();
  const writes = (await service.requests()).filter(({ method }) => method === 'PUT');
  // Comparing the whole list allows one write only, and only to the new day. An answer stored
  // under yesterday's date fails, and so does a second write.
  expect(writes.map(({ path }) => path)).toEqual([`/daily-logs/${dayOf(tomorrow)}`]);
});

test('a period that has begun starts a new cycle', async ({ ambrel, page }) => {
  await ambrel.signIn('perimenopause@example.com');
  await page.getByText('Period started?').click();
  await page.getByRole('button', { name: 'Medium' }).click();
  await page.getByRole('button', { name: 'Start New Cycle' }).click();

  await expect(page.getByText('Cycle started')).toBeVisible();
  // The account stood at day 37, so the count has started over.
  await expect(page.getByText('Cycle Day 1 · Menstrual')).toBeVisible();
  await expect(page.getByText('Period started?')).toBeHidden();
});

test('her period after a birth brings back her cycle', async ({ ambrel, page }) => {
  await ambrel.signIn('postpartum@example.com');
  await page.getByRole('button', { name: 'Yes, start tracking' }).click();
  await expect(page.getByText('Cycle Day 3')).toBeVisible();
  await expect(page.getByText('9 weeks postpartum')).toBeHidden();
});

test('takes a day that the service knows more about than the app', async ({ ambrel, page }) => {
  // Set up before signing in, so that the first calendar the app reads is already changed.
  await page.route('**/api/v1/calendar?*', async (route) => {
    const response = await route.fetch();
    const days: object[] = await response.json();
    // The real answer keeps its status and headers, and each day its other fields. Risk and phase
    // get values the app has no words for, and `log` is replaced whole, so `hasMoods` is all that
    // is left of it.
    await route.fulfill({
      response,
      json: days.map((day) => ({
        ...day,
        pregnancyRisk: 'EXTREME',
        phase: 'PAUSE',
        log: { hasMoods: true },
      })),
    });
  });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Cycle Day 12')).toBeVisible();
  // A risk the app doesn't know is left out, while the rest of the card still stands.
  await expect(page.getByText('Risk:')).toBeHidden();

  // The calendar has to cope with the same altered days.
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await expect(page.getByText('Day of cycle')).toBeVisible();
});
