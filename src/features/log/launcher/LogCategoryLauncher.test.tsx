/*
 * Covers the launcher from opening and closing fields to the summaries on the tiles. Most tests
 * render it in a form, with a signed-in user and a local service, and find tiles by their spoken
 * labels. The last one calls `summaryOf` directly and needs no rendering.
 */
import { apiClient } from '@ambrel/api-client';
import { BleedingIntensity, LogFieldName, LogOptionCategory } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { EMPTY_LOG_FORM, type LogFormValue } from '../form/logFormValue';
import { summaryOf } from '../logFields';
import { renderInForm } from '../testing/renderInForm';
import { LogCategoryLauncher } from './LogCategoryLauncher';
import { useLogCategoryLauncher } from './useLogCategoryLauncher';

const { BLEEDING, NOTES, MOODS, TEMPERATURE, BLOOD_PRESSURE, STRESS, CONTRACEPTION_INTAKE } = LogFieldName;

startLocalService();
beforeEach(() => signIn('tracking@example.com'));

function Launcher() {
  // `fields` comes after the spread, so these three are shown whatever the hook returns.
  return <LogCategoryLauncher {...useLogCategoryLauncher()} fields={[BLEEDING, MOODS, NOTES]} />;
}

it('opens fields in their own order and sums up what a closed one holds', async () => {
  const { user } = renderInForm(<Launcher />, { bleedingIntensity: BleedingIntensity.LIGHT });
  await user.press(screen.getByRole('button', { name: 'Notes' }));
  await user.press(screen.getByRole('button', { name: 'Bleeding, Light' }));
  // Notes was opened first but Bleeding still stands above it: the order comes from `fields`, not
  // from the taps.
  expect(screen.getAllByRole('header').map(({ props }) => props.children)).toEqual(['Bleeding', 'Notes']);

  await user.type(screen.getByLabelText('Notes'), 'Slept well');
  await user.press(screen.getByRole('button', { name: 'Hide additional fields: Notes' }));
  // Notes are summed up as "Logged"; their text is not put on the tile.
  expect(screen.getByRole('button', { name: 'Notes, Logged' })).toBeOnTheScreen();
});

it('lets a screen reader go on at the heading of what she opens, and back at its tile', async () => {
  // Clears earlier calls, so that the first arrival can't be one left over from another test.
  const move = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  const { user } = renderInForm(<Launcher />);
  const arrival = async () => {
    await waitFor(() => expect(move).toHaveBeenCalled());
    const [place, event] = move.mock.lastCall!;
    // Without this the next `arrival` would find the old call and return before the focus has
    // moved again.
    move.mockClear();
    return { event, place: (place as unknown as { props: object }).props };
  };
  await user.press(screen.getByRole('button', { name: 'Notes' }));
  // The heading is recognised by its text as child, the tile further down by its accessibility
  // label.
  expect(await arrival()).toMatchObject({ event: 'focus', place: { accessible: true, children: 'Notes' } });
  await user.press(screen.getByRole('button', { name: 'Hide additional fields: Notes' }));
  expect(await arrival()).toMatchObject({ event: 'focus', place: { accessibilityLabel: 'Notes' } });
});

it('calls a mood that she added by its name', async () => {
  await apiClient.post('/log-options', { category: LogOptionCategory.MOOD, name: 'Über-happy' });
  // Four moods in the form: the first two are named and the other two become "+2".
  const moods = new Map(['ÜBER_HAPPY', 'CALM', 'SAD', 'ANXIOUS'].map((slug) => [slug, 5]));
  renderInForm(<Launcher />, { moods });
  // Waits for the text, since the name of an added mood has to come from the service first.
  expect(await screen.findByText('Über-happy, Calm +2')).toBeOnTheScreen();
});

// Half a blood pressure, stress tags alone and blank notes give null, so their tiles would show
// the hint. A temperature keeps the comma as typed.
it.each<[LogFieldName, Partial<LogFormValue>, string | null]>([
  [TEMPERATURE, { temperature: '36,7' }, '36,7°'],
  [BLOOD_PRESSURE, { bloodPressureSys: '120' }, null],
  [BLOOD_PRESSURE, { bloodPressureSys: '120', bloodPressureDia: '80' }, '120/80'],
  [STRESS, { stressTags: ['WORK'] }, null],
  [NOTES, { notes: '  ' }, null],
  [CONTRACEPTION_INTAKE, { contraceptionIntake: { taken: false } }, 'contraception.missed'],
  [BLEEDING, { noBleedingConfirmed: true }, 'log.noPeriodToday'],
])('sums up %s of %j', (field, day, summary) => {
  // Returns the key itself, so the expected summaries are translation keys and don't depend on a
  // language.
  const asKey = (key: string) => key;
  const words = { t: asKey, te: asKey, moodLabel: asKey };
  expect(summaryOf(field, { ...EMPTY_LOG_FORM, ...day }, words)).toBe(summary);
});
