import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { State, type PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { renderApp } from '@/testing/renderApp';
import { SlideToConfirm } from './SlideToConfirm';

const onConfirm = jest.fn();
beforeEach(() => onConfirm.mockReset());

/** On a track of 356, where the thumb has a way of 300 to go. */
async function renderSlide(disabled = false) {
  renderApp(<SlideToConfirm label="Slide to end" onConfirm={onConfirm} disabled={disabled} />);
  const button = screen.getByRole('button', { name: 'Slide to end' });
  fireEvent(button.parent!, 'layout', { nativeEvent: { layout: { width: 356 } } });
  await act(() => new Promise((resolve) => setTimeout(resolve))); // the gesture hears of the width
  return button;
}

const slideBy = (translationX: number) =>
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId('slide'), [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX },
      { state: State.END, translationX },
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

const activate = (button: ReactTestInstance) =>
  fireEvent(button, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });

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
  const button = await renderSlide(true);
  expect(button).toBeDisabled();
  slideBy(300);
  activate(button);
  fireEvent.press(button);
  await settled();
  expect(onConfirm).not.toHaveBeenCalled();
});

it('confirms for a screen reader', async () => {
  activate(await renderSlide());
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
});
