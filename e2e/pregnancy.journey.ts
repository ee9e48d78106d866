import { expect, test, type Ambrel } from './ambrel';

const RED =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==';

test('a new pregnancy turns Today at once, and so does its end', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Cycle Day 12')).toBeVisible();
  await openTab(ambrel, 'Settings');
  await press(ambrel, 'Pregnant');
  await press(ambrel, 'Continue');
  await expect(page.getByRole('heading', { name: 'When is your baby due?' })).toBeFocused();
  await press(ambrel, 'Continue');
  await slide(ambrel, 'Slide to start pregnancy mode');
  await expect(page.getByText('Pregnancy mode active')).toBeVisible();
  await openTab(ambrel, 'Today');
  await expect(page.getByText('Week 2', { exact: true })).toBeVisible();
  await expect(page.getByText(/^Cycle Day/)).toBeHidden();

  await openTab(ambrel, 'Settings');
  await press(ambrel, 'End Pregnancy');
  await press(ambrel, 'Loss');
  await slide(ambrel, 'Slide to end pregnancy');
  await expect(page.getByText('Pregnancy mode active')).toBeHidden();
  await openTab(ambrel, 'Today');
  await expect(page.getByText(/^Cycle Day/)).toBeVisible();
  await expect(page.getByText(/days late|week \d|baby is|due /i).filter({ visible: true })).toHaveCount(0);
});

test('a birth leads to the weeks after it', async ({ ambrel, page }) => {
  await ambrel.signIn('pregnant@example.com');
  await openTab(ambrel, 'Settings');
  await press(ambrel, 'End Pregnancy');
  await press(ambrel, 'Birth 👶');
  await press(ambrel, 'Slide to end pregnancy'); // she can't drag
  await press(ambrel, 'Confirm');
  await openTab(ambrel, 'Today');
  await expect(page.getByText('Add baby')).toBeVisible();
});

test('kicks and contractions go on after a restart', async ({ ambrel, page, service }) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/kick-counter');
  await press(ambrel, 'Start counting');
  await expect(page.getByRole('button', { name: 'Record kick' })).toBeFocused();
  await press(ambrel, 'Record kick');
  await press(ambrel, 'Record kick');
  await expect(page.getByText('2', { exact: true })).toBeVisible();
  const storedKicks = async () => (await service.requests()).filter(({ path }) => path.endsWith('/kick'));
  await expect.poll(storedKicks).toHaveLength(2); // she sees them before
  await page.reload();
  await expect(page.getByText('2', { exact: true })).toBeVisible();
  await press(ambrel, 'End session');
  await expect(page.getByText('2/10', { exact: true })).toBeVisible();

  await ambrel.open('/contraction-timer');
  await press(ambrel, 'Start timing');
  await expect(page.getByRole('button', { name: 'Contraction started' })).toBeFocused();
  await press(ambrel, 'Contraction started');
  await expect(page.getByText('0:02')).toBeVisible();
  await page.reload();
  await press(ambrel, 'Contraction ended');
  await expect(page.getByRole('button', { name: 'Contraction started' })).toBeVisible();
  await press(ambrel, 'End session');
  await expect(page.getByRole('button', { name: 'Start timing' })).toBeVisible();
});

test('a bump photo is added, seen and removed', async ({ ambrel, page }) => {
  await ambrel.signIn('pregnant@example.com');
  await ambrel.open('/bump-photos');
  const chooser = page.waitForEvent('filechooser');
  await press(ambrel, 'Add week 24 photo');
  const buffer = Buffer.from(RED, 'base64');
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });

  await press(ambrel, 'View week 24 photo');
  await expect(page.getByRole('img', { name: 'Week 24' }).locator('img')).toHaveJSProperty('naturalWidth', 1);
  await press(ambrel, 'Delete');
  await expect(page.getByRole('button', { name: 'Add week 24 photo' })).toBeVisible();
});

test('a mood check says what it means while the service is away', async ({ ambrel, page, service }) => {
  await ambrel.signIn('postpartum@example.com');
  await ambrel.open('/mood-check');
  await service.fail({ method: 'POST', path: '/postpartum/mood-check', status: 500 });
  for (let question = 1; question <= 10; question++) {
    await page.getByText(`Question ${question} of 10`).waitFor();
    await page.getByRole('radio').first().click();
    await press(ambrel, question < 10 ? 'Next' : 'Submit');
  }
  await expect(page.getByText('21/30').filter({ visible: true })).toBeVisible();
  await expect(page.getByText(/^Talking to a healthcare professional/)).toBeVisible();

  await press(ambrel, 'Try Again');
  await expect(page.getByText('Could not save log')).toBeHidden();
  await ambrel.open('/mood-check-history');
  await expect(page.getByText('21/30').filter({ visible: true })).toBeVisible();
});

const openTab = ({ page }: Ambrel, name: string) => page.getByRole('tab', { name }).click();

const press = ({ page }: Ambrel, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();

async function slide({ page }: Ambrel, name: string): Promise<void> {
  const track = page.getByRole('button', { name });
  await expect(async () => {
    const { x, y, width, height } = (await track.boundingBox())!;
    await page.mouse.move(x + height / 2, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width, y + height / 2, { steps: 5 });
    await page.mouse.up();
    await expect(track).toBeHidden({ timeout: 2000 });
  }).toPass(); // it has only just come, and may not know its width yet
}
