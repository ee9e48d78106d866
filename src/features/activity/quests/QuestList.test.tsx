/*
 * Checks the list of quests as it is seen and heard: its order, its labels, and the two ways to
 * act on a row. The first test draws fixed quests, while the other two sign in to the local
 * service, because there a press sends a request. Rows are found by their accessibility labels, so
 * a change to how those are put together breaks the searches here.
 */
import { useQuests, type Quest } from '@ambrel/api-client';
import { QuestType } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { QuestList } from './QuestList';

const service = startLocalService();

/**
 * The id falls back to the type, so two quests of one type in a list would need ids of their own.
 * What is passed in comes last and wins over the defaults.
 */
const aQuest = (part: Partial<Quest>): Quest => ({
  id: part.type!,
  type: QuestType.STEPS,
  current: 0,
  target: 1,
  completed: false,
  xpAwarded: 0,
  ...part,
});

const renderQuests = (quests: Quest[]) =>
  renderApp(<QuestList quests={quests} isLoading={false} onShowMedications={() => {}} />);

it('lists what is open first, the nearest to its end on top, with what can be done about it', () => {
  // The cases at the edge are a count past its target, a target of 0, and a type that the app
  // doesn't know. None of them may break the order or leave a row without a name.
  renderQuests([
    aQuest({ type: QuestType.STEPS, current: 8200, target: 8000, completed: true }),
    aQuest({ type: QuestType.JOURNAL, current: 1, completed: true }),
    aQuest({ type: QuestType.SLEEP, current: 3, target: 0 }),
    aQuest({ type: QuestType.DRINK_WATER, current: 5, target: 8 }),
    aQuest({ type: QuestType.MEDICATION_INTAKE, medicationName: 'POP' }),
    aQuest({ type: QuestType.ACTIVITY, current: 12.5, target: 10 }),
    aQuest({ type: 'FROM_A_LATER_VERSION' as QuestType, id: 'later' }),
  ]);

  // A slash before a digit is found only in labels with a count, which leaves out the plus
  // buttons.
  const rows = screen.getAllByLabelText(/\/\d/).map(({ props }) => props);
  expect(rows.map((row) => `${row.accessibilityRole ?? row.role}: ${row.accessibilityLabel}`)).toEqual([
    'summary: Activity, 12.5/10',
    'summary: Drink Water, 5/8',
    'summary: Sleep, 3/0',
    'button: Mini pill, 0/1',
    'summary: From a later version, 0/1',
    'summary: Steps, 8200/8000, Done',
    'summary: Journal, 1/1, Done',
  ]);
  // One row alone offers the plus; the finished quests are still part of the total, hence 2 of 7.
  expect(screen.getAllByLabelText(/^Add: /)).toHaveLength(1);
  expect(screen.getByText('2/7')).toBeOnTheScreen();
});

it('logs with the plus alone, also while it is busy, and opens the log from the rest of the row', async () => {
  await signIn('fresh@example.com');
  const log = '/gamification/quests/JOURNAL/log';
  // The answer is held back until refuse() is called, so the second press falls into the time when
  // the first is still under way. A single recorded request shows that it was ignored.
  const refuse = service.test.hold({ method: 'POST', path: log, status: 500 });
  const { user, getPathname } = renderQuests([aQuest({ type: QuestType.JOURNAL })]);

  await user.press(screen.getByLabelText('Add: Journal'));
  await user.press(screen.getByLabelText('Add: Journal'));
  refuse();
  expect(await screen.findByText('Failed to log quest')).toBeOnTheScreen();
  expect(service.test.requests.filter(({ path }) => path === log)).toMatchObject([
    { body: { value: 1, source: 'MANUAL' } },
  ]);
  // After a failure the plus has to work again, and neither press may have left the screen.
  expect(screen.getByLabelText('Add: Journal')).toBeEnabled();
  expect(getPathname()).toBe('/');

  // The label of the row begins with the name, that of the plus with "Add: ", so the pattern finds
  // the row alone.
  await user.press(screen.getByLabelText(/^Journal, /));
  expect(getPathname()).toBe('/(app)/log');
});

it('leaves a quest where it is when it comes nearer to its end, or her second tap would log another', async () => {
  await signIn('fresh@example.com');
  // Reads the quests from the hook, so that the list is drawn again with the new count after
  // logging.
  const Quests = () => (
    <QuestList quests={useQuests().data ?? []} isLoading={false} onShowMedications={() => {}} />
  );
  const { user } = renderApp(<Quests />);
  // The names alone, cut off before the first comma, so that a changed count doesn't count as a
  // changed order.
  const order = () =>
    screen.getAllByLabelText(/, \d/).map(({ props }) => props.accessibilityLabel.split(',')[0]);
  await screen.findByText('0/8');
  const before = order();

  await user.press(screen.getByLabelText('Add: Drink Water'));
  await screen.findByText('1/8');
  expect(order()).toEqual(before);
});
