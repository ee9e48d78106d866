/*
 * Renders PredictionCard with dates counted from today and checks the words and colours on screen.
 * The first table covers the nearness of the next period, the second the cases in which fertile
 * days and ovulation are shown or left out.
 */
import type { CyclePrediction } from '@ambrel/api-client';
import { addToDay, formatDate } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { renderApp } from '@/testing/renderApp';
import { getTheme, legibleColor, type ThemeColors } from '@/ui';
import { PredictionCard } from './PredictionCard';

/**
 * Relative to the real clock, so the expected words hold on any day the tests run.
 */
const inDays = (days: number) => addToDay(formatDate(new Date()), days);
const theme = getTheme('pastel');

/** Her period comes in 7 days; her fertile days and her ovulation come first. */
const prediction = (dates: Partial<CyclePrediction>) =>
  ({
    predictedStart: inDays(7),
    predictedLength: 28,
    fertileStart: inDays(2),
    ovulationDate: inDays(1),
    ...dates,
  }) as CyclePrediction;

it.each<[number, string, keyof ThemeColors]>([
  [7, 'in 7 days', 'warning'],
  [3, 'in 3 days', 'error'],
  [-1, 'yesterday', 'error'],
])('says how near a period in %i days is', (days, words, color) => {
  renderApp(<PredictionCard prediction={prediction({ predictedStart: inDays(days) })} theme={theme} />);
  // The same words stand in two rows, found in the order of the card. Only the first is coloured
  // by urgency.
  const [nextPeriod, expectedStart] = screen.getAllByText(words);
  expect(nextPeriod).toHaveStyle({ color: legibleColor(theme.colors[color], theme.colors) });
  expect(expectedStart).toHaveStyle({ color: theme.colors.text });
});

it.each([
  ['ahead', {}, false, ['2 days', 'tomorrow']],
  ['open already', { fertileStart: inDays(0) }, false, ['tomorrow']],
  ['unknown', { fertileStart: null, ovulationDate: null }, false, []],
  ['none of her concern, by her contraception', {}, true, []],
])('with a fertile window that is %s', (_what, dates, hideFertileWindow, shown) => {
  renderApp(
    <PredictionCard prediction={prediction(dates)} theme={theme} hideFertileWindow={hideFertileWindow} />,
  );
  // Texts are matched as a whole, so the cycle length of 28 days isn't taken for '2 days'. The
  // fertile window is 2 days off and ovulation 1, which tells the two rows apart by their words.
  const fertility = ['2 days', 'tomorrow'].filter((words) => screen.queryByText(words));
  expect(fertility).toEqual(shown);
});
