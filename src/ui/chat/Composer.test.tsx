/*
 * Renders the chat's Composer in the app's test wrapper and checks when a message may go out and
 * that a toast leaves the composer free. The first table drives both ways of sending, the button
 * and the keyboard's submit, into one shared mock. The second calls the browser's key handler
 * directly, without rendering. The last test ties the composer's measured height to the place of
 * the toasts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { messageField } from '@/platform/messageField.web';
import { renderApp } from '@/testing/renderApp';
import { Button } from '../components/Button';
import { useSnackbar } from '../overlays/SnackbarProvider';
import { Composer, type ComposerProps } from './Composer';

const onSend = jest.fn();
beforeEach(() => onSend.mockClear());

it.each<[string, Partial<ComposerProps>, boolean]>([
  ['a text', { value: 'Hello' }, true],
  ['spaces', { value: '  ' }, false],
  ['a picture without a text', { value: '', canSend: true }, true],
  ['a text while another is on its way', { value: 'Hello', isBusy: true }, false],
  ['a text while disabled', { value: 'Hello', disabled: true }, false],
])('%s: %j can be sent: %s', async (_, props, isSent) => {
  // The row's props are spread last, so they win over the empty value. Two spaces are trimmed to
  // nothing and stay unsent, while `canSend: true` lets a picture go without a text.
  const { user } = renderApp(
    <Composer value="" onChangeText={() => {}} onSend={onSend} placeholder="Your answer" {...props} />,
  );
  await user.press(screen.getByRole('button', { name: 'Send' }));
  fireEvent(screen.getByLabelText('Your answer'), 'submitEditing');
  // Button and submit call `onSend` once each, which makes 2; a blocked row must stop both.
  expect(onSend).toHaveBeenCalledTimes(isSent ? 2 : 0);
});

it.each([
  ['Enter', { key: 'Enter' }, true],
  ['Shift and Enter', { key: 'Enter', shiftKey: true }, false],
  ['Enter that chooses a character', { key: 'Enter', isComposing: true }, false],
  ['a letter', { key: 'a' }, false],
])('in the browser, %s', (_, nativeEvent, isSent) => {
  const preventDefault = jest.fn();
  messageField(onSend).onKeyPress!({ nativeEvent, preventDefault } as never);
  expect(onSend).toHaveBeenCalledTimes(isSent ? 1 : 0);
  expect(preventDefault).toHaveBeenCalledTimes(isSent ? 1 : 0); // no line is broken
});

it('is not covered by a toast', async () => {
  function Chat() {
    const { show } = useSnackbar();
    return (
      <>
        <Button title="Fail" onPress={() => show({ message: 'Not sent', type: 'error' })} />
        <Composer value="" onChangeText={() => {}} onSend={onSend} placeholder="Your answer" />
      </>
    );
  }
  const { user } = renderApp(<Chat />);
  // No layout is measured in a test, so the height is supplied by hand. The event climbs from the
  // field to the composer's `onLayout`.
  fireEvent(screen.getByLabelText('Your answer'), 'layout', { nativeEvent: { layout: { height: 60 } } });
  await user.press(screen.getByRole('button', { name: 'Fail' }));

  let stack = screen.getByRole('alert').parent;
  // The closest ancestor with a `bottom` is what places the toast: 68 is the reported 60 and 8
  // more.
  while (stack && StyleSheet.flatten(stack.props.style)?.bottom === undefined) stack = stack.parent;
  expect(StyleSheet.flatten(stack?.props.style)).toMatchObject({ bottom: 68 });
});
