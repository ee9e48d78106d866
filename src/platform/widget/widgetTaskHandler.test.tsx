/*
 * Plays the phone's part: a snapshot is stored, the task handler is called with an action, and the
 * texts it would put on the home screen are compared. `draw` catches the rendered elements with a
 * fake `renderWidget`, and `textsIn` flattens them. The stored data is cleared after each test, so
 * that none draws the day of the one before.
 */
import { addToDay, formatDate } from '@ambrel/domain';
import type { ReactElement } from 'react';
import { TextWidget, type TextWidgetProps, type WidgetTaskHandlerProps } from 'react-native-android-widget';

import { plainStore } from '../plainStore';
import { clearWidgetData, saveWidgetData } from './widgetData';
import { widgetTaskHandler } from './widgetTaskHandler';

afterEach(clearWidgetData);

// Without a `date` there is nothing to count from, so the numbers appear just as they were stored.
it.each([
  [{ cycleDay: 12, phase: 'LUTEAL', nextPeriodIn: 16 }, ['12', 'LUTEAL #EBCB8B', 'Period in 16 days']],
  [
    { cycleDay: 3, phase: 'follicular', nextPeriodIn: 0 },
    ['3', 'follicular #A3BE8C', 'Period expected today'],
  ],
  [{ cycleDay: 40, phase: 'unheard of', nextPeriodIn: 1 }, ['40', 'unheard of #fe7c01', 'Period in 1 days']],
])('shows the stored day %j', async (snapshot, shown) => {
  await saveWidgetData(snapshot);
  expect(await draw('WIDGET_UPDATE')).toEqual(shown);
});

// Day 8 with 21 days to go means a cycle of 8 + 21 - 1 = 28 days. After 19 days it is day 27 with
// 2 left; after 21 none are left, and the question takes the cycle's place. With -1 the stored day
// lies ahead of today, and nothing is counted.
it.each([
  [1, ['9', 'OVULATION #B48EAD', 'Period in 20 days']],
  [19, ['27', 'LUTEAL #EBCB8B', 'Period in 2 days']],
  [21, ['Has your period begun?']],
  [60, ['Has your period begun?']],
  [-1, ['8', 'FOLLICULAR #A3BE8C', 'Period in 21 days']], // she has flown west
])('counts on when she has not opened the app for %i days', async (days, shown) => {
  const date = addToDay(formatDate(new Date()), -days);
  await saveWidgetData({ cycleDay: 8, phase: 'FOLLICULAR', nextPeriodIn: 21, date });
  expect(await draw('WIDGET_UPDATE')).toEqual(shown);
});

it('names no phase but the period to someone who does not ovulate', async () => {
  const date = addToDay(formatDate(new Date()), -9);
  await saveWidgetData({ cycleDay: 3, phase: 'MENSTRUAL', nextPeriodIn: 26, ovulates: false, date });
  // 3 + 9 = 12 and 26 - 9 = 17. The phase is empty, so only the space and the fallback colour
  // remain of it.
  expect(await draw('WIDGET_UPDATE')).toEqual(['12', ' #fe7c01', 'Period in 17 days']);
});

// Nothing and an empty text are both read as "null", and broken JSON is caught, so all four end as
// no snapshot.
it.each([null, '', 'not json', 'null'])('claims nothing about a cycle when %j is stored', async (stored) => {
  if (stored !== null) await plainStore.set('ambrel_widget_data', stored);
  expect(await draw('WIDGET_ADDED')).toEqual(['No data yet']);
});

it('renders nothing for a widget that was removed', async () => {
  expect(await draw('WIDGET_DELETED')).toBeNull();
});

/** Lets the phone ask for a drawing: the day, the phase with its colour, and the line about the next period. */
async function draw(widgetAction: WidgetTaskHandlerProps['widgetAction']): Promise<string[] | null> {
  const renderWidget = jest.fn();
  await widgetTaskHandler({ widgetAction, renderWidget } as unknown as WidgetTaskHandlerProps);
  if (renderWidget.mock.calls.length === 0) return null;

  // The order is that of the drawing: label, day, its caption, phase, period. A message has only
  // the label and one text, so `period` is undefined and `day` holds the message.
  const [, day, , phase, period] = textsIn(renderWidget.mock.calls[0][0]);
  return period ? [day!.text, `${phase!.text} ${phase!.style?.color}`, period.text] : [day!.text];
}

type Drawn = ReactElement<TextWidgetProps> | Drawn[];

/** The widget's elements are plain functions of their props. */
function textsIn(drawn: Drawn): TextWidgetProps[] {
  if (Array.isArray(drawn)) return drawn.flatMap(textsIn);
  if (drawn.type === TextWidget) return [drawn.props];
  // Calls the component by hand until only texts are left, which works as long as none of them
  // uses a hook.
  return textsIn((drawn.type as (props: TextWidgetProps) => Drawn)(drawn.props));
}
