import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { State, type PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { renderApp } from '@/testing/renderApp';
import { SlideToConfirm } from './SlideToConfirm';

const onConfirm = jest.fn();
beforeEach(() => onConfirm.mockClear());

/** On a track of 356, where the thumb has a way of 300 to go. */
function renderSlide() {
  renderApp(<SlideToConfirm label="Slide to end" onConfirm={onConfirm} />);
  const button = screen.getByRole('button', { name: 'Slide to end' });
  fireEvent(button.parent!, 'layout', { nativeEvent: { layout: { width: 356 } } });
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
  renderSlide();
  slideBy(270);
  await settled();
  expect(onConfirm).not.toHaveBeenCalled();

  slideBy(271);
  await waitFor(() => expect(onConfirm).toHaveBeenCalled());
  slideBy(300);
  await settled();
  expect(onConfirm).toHaveBeenCalledTimes(1);
});

it('confirms for a screen reader', async () => {
  const button = renderSlide();
  fireEvent(button, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
});
