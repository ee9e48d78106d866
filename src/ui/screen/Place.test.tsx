/*
 * Checks which height a `Place` takes while it loads, and which heights it remembers. Layout
 * events are fired by hand, and the results are read from the flattened style and from `lastTime`,
 * which the tests share under the key "height of card".
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { lastTime } from '@/platform/lastTime';
import { plainStore } from '@/platform/plainStore';
import { renderApp } from '@/testing/renderApp';
import { Skeleton } from '../components/Skeleton';
import { Text } from '../components/Text';
import { Place, type PlaceProps } from './Place';

const Card = ({ isLoading, ...place }: Partial<PlaceProps> & { isLoading: boolean }) => (
  <Place name="card" testID="place" {...place}>
    {isLoading ? <Skeleton /> : <Text>Day 12</Text>}
  </Place>
);
/**
 * A place with `display: 'none'` counts as hidden, and the query would not find it without the
 * option.
 */
const shownAs = () =>
  StyleSheet.flatten(screen.getByTestId('place', { includeHiddenElements: true }).props.style);
const layOut = (height: number, width = 360) =>
  fireEvent(screen.getByTestId('place'), 'layout', { nativeEvent: { layout: { height, width } } });

it('is as high while it loads as it was last time, also after the app has been closed', async () => {
  const { unmount } = renderApp(<Card isLoading />);
  layOut(20); // of the skeleton: says nothing
  expect(shownAs()).not.toHaveProperty('height');
  unmount();

  renderApp(<Card isLoading={false} />);
  layOut(204);
  layOut(0, 0); // another screen covers it
  expect(shownAs()).not.toHaveProperty('height');
  // The height may reach the store some time after the layout event, so this polls for it.
  await waitFor(async () => expect(await plainStore.get('last_time')).toContain('204'));
  const written = await plainStore.get('last_time');
  // Plays a restart: the stored text is put back after `forget`, and `read` has to bring the 204
  // back from it.
  lastTime.forget();
  await plainStore.set('last_time', written!);
  await lastTime.read();
  renderApp(<Card isLoading />);
  expect(shownAs()).toMatchObject({ height: 204 });
});

// A remembered 0 hides the place. With nothing remembered, `isSeldom` counts as 0, and without it
// the place gets no height of its own.
it.each([
  ['that was empty last time', 0, {}, 'none'],
  ['that most people have nothing in', undefined, { isSeldom: true }, 'none'],
  ['that is new', undefined, {}, undefined],
])('a place %s', (_which, height, props, display) => {
  lastTime.forget();
  if (height !== undefined) lastTime.set('height of card', height);
  renderApp(<Card isLoading {...props} />);
  expect(shownAs()?.display).toBe(display);
});

it('keeps room for what is missing below what is known', () => {
  lastTime.set('height of card', 96);
  renderApp(<Card isLoading={false} isMixed isPartial />);
  layOut(80);
  // `isPartial` makes the place wait although no skeleton is shown, so the 80 is not remembered
  // and 96 stays as the least height.
  expect(shownAs()).toMatchObject({ minHeight: 96 });
  expect(lastTime.get('height of card')).toBe(96);
});
