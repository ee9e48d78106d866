import { act, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Text as SvgText } from 'react-native-svg';

import { renderApp } from '@/testing/renderApp';
import { ChartFrame, ChartText } from './ChartFrame';

it.each([
  [0.85, 9],
  [1.2, 10.8],
  [2, 13.5], // larger ones would run into each other
])('has letters that grow with her text size: %d', (fontScale, fontSize) => {
  act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } }));
  renderApp(
    <ChartFrame accessibilityLabel="A chart" width={320} height={150}>
      <ChartText x={10}>28</ChartText>
    </ChartFrame>,
  );
  expect(screen.UNSAFE_getByType(SvgText).props.fontSize).toBeCloseTo(fontSize);
});
