import { formatDate } from '@ambrel/domain';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { renderApp } from '@/testing/renderApp';
import { LogFormContext } from '../form/LogFormContext';
import { createLogFormStore } from '../form/logFormStore';
import { EMPTY_LOG_FORM, type LogFormValue } from '../form/logFormValue';

/** For tests: a part of the form on a day that holds `day`. `form()` tells what the day holds now. */
export function renderInForm(part: ReactElement, day: Partial<LogFormValue> = {}) {
  const store = createLogFormStore(formatDate(new Date()), null);
  const form = { ...EMPTY_LOG_FORM, ...day };
  store.setState({ form, stored: form });
  const view = renderApp(<LogFormContext value={store}>{part}</LogFormContext>);
  return { ...view, form: () => store.getState().form };
}

/** Puts a finger down on the slider, whose track is 100 wide, at `x` from its left end, and draws it on to the others. */
export function dragSlider(x: number, ...others: number[]): void {
  const track = screen.getByTestId('severity-track');
  const at = (place: number) => ({ nativeEvent: { pageX: place + 40, locationX: place } });
  fireEvent(track, 'layout', { nativeEvent: { layout: { width: 100 } } });
  fireEvent(track, 'responderGrant', at(x));
  others.forEach((next) => fireEvent(track, 'responderMove', at(next)));
}
