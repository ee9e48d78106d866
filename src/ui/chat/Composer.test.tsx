import { fireEvent, screen } from '@testing-library/react-native';

import { messageField } from '@/platform/messageField.web';
import { renderApp } from '@/testing/renderApp';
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
  const { user } = renderApp(
    <Composer value="" onChangeText={() => {}} onSend={onSend} placeholder="Your answer" {...props} />,
  );
  await user.press(screen.getByRole('button', { name: 'Send' }));
  fireEvent(screen.getByLabelText('Your answer'), 'submitEditing');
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
