import type { StyleProp, TextStyle } from 'react-native';

import { Text } from '../components/Text';

/** What went wrong with a form, read out as soon as it appears. Renders nothing while there is nothing to say. */
export function FormMessage({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  if (text === '') return null;
  return (
    <Text variant="caption" color="error" accessibilityLiveRegion="polite" style={style}>
      {text}
    </Text>
  );
}
