import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { State, type PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { SlideToConfirm } from './SlideToConfirm';

const onConfirm = jest.fn();
beforeEach(() => onConfirm.mockReset());

/** On a track of 356, where the thumb has a way of 300 to go. */
async function renderSlide(disabled = false) {
  const { user } = renderApp(
    <SlideToConfirm label="Slide to end" question="End it?" onConfirm={onConfirm} disabled={disabled} />,
  );
  const button = screen.getByRole('button', { name: 'Slide to end' });
  fireEvent(button.parent!, 'layout', { nativeEvent: { layout: { width: 356 } } });
  await act(() => new Promise((resolve) => setTimeout(resolve))); // the gesture hears of the width
  return { user, button };
}

const slideBy = (x: number) =>
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId('slide'), [
      { state: State.BEGAN, x: 0 },
      { state: State.ACTIVE, x },
      { state: State.END, x },
    ]),
  );

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 1000)));

it('confirms once, beyond nine tenths of the way', async () => {
  await renderSlide();
  slideBy(270);
  await settled();
  expect(onConfirm).not.toHaveBeenCalled();

  slideBy(271);
  await waitFor(() => expect(onConfirm).toHaveBeenCalled());
  slideBy(300);
  await settled();
  expect(onConfirm).toHaveBeenCalledTimes(1);
});

it.each([
  ['fails', async () => Promise.reject(new Error('offline'))],
  ['comes to false', async () => false],
])('is ready again when the step %s', async (_, step) => {
  onConfirm.mockImplementationOnce(step);
  await renderSlide();
  slideBy(300);
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  await settled();
  slideBy(300);
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(2));
});

it('does nothing while it is disabled', async () => {
  const { button } = await renderSlide(true);
  expect(button).toBeDisabled();
  slideBy(300);
  fireEvent.press(button);
  await settled();
  expect(screen.queryByText('End it?')).toBeNull();
  expect(onConfirm).not.toHaveBeenCalled();
});

it('asks who taps it, and takes no double tap for the answer', async () => {
  const { user, button } = await renderSlide();
  await user.press(button);
  await user.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(screen.getByText('End it?')).toBeOnTheScreen();

  await afterDoubleTap();
  await user.press(screen.getByRole('button', { name: 'Cancel' }));
  await settled();
  expect(onConfirm).not.toHaveBeenCalled();

  await user.press(button);
  await afterDoubleTap();
  await user.press(screen.getByRole('button', { name: 'Confirm' }));
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  await user.press(button); // it is done
  expect(screen.queryByText('End it?')).toBeNull();
});
