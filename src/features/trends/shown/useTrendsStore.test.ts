/*
 * Checks how the store reads, repairs and saves the choice of charts, with plainStore as the
 * storage.
 */
import { plainStore } from '@/platform/plainStore';
import { TrendChart, useTrendsStore } from './useTrendsStore';

/**
 * Must equal the key inside the store, which isn't exported.
 */
const KEY = '@ambrel/trends-chart-visibility';
const ALL = { bbt: true, cycleLength: true, symptoms: true, moodWeight: true };
const atStart = useTrendsStore.getState();
const stored = async () => JSON.parse((await plainStore.get(KEY))!);

// The true replaces the whole state, and atStart brings the actions back with it. Storage isn't
// reset, so each test writes the key first.
beforeEach(() => useTrendsStore.setState(atStart, true));

// Repair works field by field: the text "false" becomes true, while a proper false beside it
// stays.
it.each([
  ['nothing', '', ALL],
  ['one hidden chart', '{"symptoms":false}', { ...ALL, symptoms: false }],
  [
    'damaged and unknown ones',
    '{"bbt":"false","moodWeight":false,"steps":false}',
    { ...ALL, moodWeight: false },
  ],
  ['no object', '[false]', ALL],
  ['no JSON', 'bbt', ALL],
])('reads %s', async (_what, text, visibility) => {
  await plainStore.set(KEY, text);
  await useTrendsStore.getState().hydrate();
  expect(useTrendsStore.getState()).toMatchObject({ visibility, hydrated: true });
});

it('keeps what she switches, and what she switched before her choice was read', async () => {
  await plainStore.set(KEY, '{"symptoms":false}');
  const { hydrate, toggleChart } = useTrendsStore.getState();
  const reading = hydrate();
  // Comes before the reading has ended, so it is remembered and only saved together with the
  // stored choice.
  toggleChart(TrendChart.BBT);
  expect(await stored()).toEqual({ symptoms: false });
  await reading;
  expect(await stored()).toEqual({ ...ALL, symptoms: false, bbt: false });

  toggleChart(TrendChart.SYMPTOMS);
  expect(await stored()).toEqual({ ...ALL, bbt: false });
  await hydrate();
  expect(useTrendsStore.getState().visibility).toEqual({ ...ALL, bbt: false });
});
