import type { TextInputProps, TextStyle } from 'react-native';

/** For a field of several lines whose Enter key sends. With Shift it breaks the line. */
export const messageField = (onSend: () => void): TextInputProps => ({
  numberOfLines: 1,
  style: { fieldSizing: 'content' } as TextStyle, // grows with the text, as fields do on the phone
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return; // while composing, it chooses a character
    event.preventDefault();
    onSend();
  },
});
