/*
 * Renders charts at several system text sizes and reads the props of the drawn elements: letters
 * grow within limits, and an enlarged baseline label leaves its line. The size is set through
 * Dimensions before rendering and stays until it is set again, so each case sets its own.
 */
import { act, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Rect, Text as SvgText } from 'react-native-svg';

import { renderApp } from '@/testing/renderApp';
import { BarChart } from './BarChart';
import { ChartFrame, ChartText } from './ChartFrame';

const setTextSize = (fontScale: number) =>
  act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } }));

// The factor is held between 1 and 1.5 and applied to the usual 9: 0.85 counts as 1, and 2 counts
// as 1.5, which gives 13.5.
it.each([
  [0.85, 9],
  [1.2, 10.8],
  [2, 13.5], // larger ones would run into each other
])('has letters that grow with her text size: %d', (fontScale, fontSize) => {
  setTextSize(fontScale);
  renderApp(
    <ChartFrame accessibilityLabel="A chart" width={320} height={150}>
      <ChartText x={10}>28</ChartText>
    </ChartFrame>,
  );
  expect(screen.UNSAFE_getByType(SvgText).props.fontSize).toBeCloseTo(fontSize);
});

it.each([
  [1, 'between the bars, on its line', false],
  [2, 'above all bars', true],
])('names the average at %d times the size %s', (fontScale, _where, isAboveAll) => {
  setTextSize(fontScale);
  const colors = { color: '#AA7799', highlightColor: '#885580' };
  const bars = [28, 31, 27].map((value) => ({ value, label: '' }));
  renderApp(
    <BarChart
      {...colors}
      bars={bars}
      baseline={{ value: 28, color: '#885580', label: 'avg 28d' }}
      accessibilityLabel="Lengths"
    />,
  );
  // The label is drawn twice in the same place, first as a halo, so the first match will do.
  const name = screen.UNSAFE_getAllByType(SvgText).find(({ props }) => props.children === 'avg 28d');
  const highest = Math.min(...screen.UNSAFE_getAllByType(Rect).map(({ props }) => props.y));
  // The highest bar begins at about 29. The label stands at about 74 in the usual size, and at 13
  // once it is enlarged.
  expect(name!.props.y < highest).toBe(isAboveAll);
});
