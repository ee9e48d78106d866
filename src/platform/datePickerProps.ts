import type { ViewStyle } from 'react-native';

export interface DatePickerProps {
  /** The picker opens on today without one. */
  value?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /** "set" comes with the picked day, anything else means that the day stays. The picker is closed by then. */
  onChange: (event: { type: string }, date?: Date) => void;
  accessibilityLabel?: string;
  /** The browser's picker is a field of its own and takes the look of the one it covers. */
  style?: ViewStyle & { color: string; fontSize: number; colorScheme: 'light' | 'dark' };
}
