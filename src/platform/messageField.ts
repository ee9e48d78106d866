import type { TextInputProps } from 'react-native';

/** For a field of several lines whose Enter key sends. The keyboard stays for the next message. */
export const messageField = (onSend: () => void): TextInputProps => ({
  submitBehavior: 'submit',
  returnKeyType: 'send',
  onSubmitEditing: onSend,
});
