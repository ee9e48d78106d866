import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Text } from 'react-native';

import { renderApp } from '@/testing/renderApp';
import { useReaderStops } from './useReaderStops';

let show: (stops: string[]) => void;
function Stops() {
  const [stops, setStops] = useState(['iron', 'zinc', 'calcium']);
  const reader = useReaderStops();
  useEffect(() => {
    show = setStops;
  }, []);
  return stops.map((stop) => (
    <Text key={stop} {...reader.at(stop)} onPress={reader.leaving(stop, () => {})}>
      {stop}
    </Text>
  ));
}

function OtherCard() {
  const reader = useReaderStops();
  return (
    <Text {...reader.at('yes')} onPress={reader.leaving('yes', () => {})}>
      yes
    </Text>
  );
}

const press = (stop: string) => fireEvent.press(screen.getByText(stop));

it.each<[string, () => void, string[][], string | undefined]>([
  ['to the next one', () => press('zinc'), [['iron', 'calcium']], 'calcium'],
  ['to the one before, after the last', () => press('calcium'), [['iron', 'zinc']], 'zinc'],
  ['to what comes in place of all', () => press('zinc'), [[], ['all taken']], 'all taken'],
  ['nowhere while the pressed one stays', () => press('zinc'), [['zinc', 'calcium']], undefined],
  ['nowhere when she has pressed another', () => press('iron'), [['iron', 'calcium']], undefined],
  [
    'nowhere when she has gone on at another card',
    () => {
      press('zinc');
      press('yes');
    },
    [['iron', 'calcium']],
    undefined,
  ],
  [
    'nowhere when she has waited for long',
    () => {
      press('zinc');
      jest.setSystemTime(Date.now() + 1100);
    },
    [['iron', 'calcium']],
    undefined,
  ],
])('moves a screen reader %s', (_where, answer, changes, arrival) => {
  const move = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  renderApp(
    <>
      <Stops />
      <OtherCard />
    </>,
  );
  jest.useFakeTimers();
  answer();
  for (const stops of changes) act(() => show(stops));
  act(() => jest.advanceTimersByTime(200));
  const places = move.mock.calls.map(([place]) => (place as unknown as { props: object }).props);
  expect(places).toMatchObject(arrival ? [{ accessible: true, children: arrival }] : []);
  jest.useRealTimers();
});
