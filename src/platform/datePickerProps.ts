import type { ViewStyle } from 'react-native';

export interface DatePickerProps {
  /** A time of day instead of a day. */
  mode?: 'date' | 'time';
  /** The picker opens on the present moment without one. */
  value?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /** "set" comes with what was picked, anything else means that nothing changes. The picker is closed by then. */
  onChange: (event: { type: string }, date?: Date) => void;
  accessibilityLabel?: string;
  /** The browser's picker is a field of its own and takes the look of the one it covers. */
  style?: ViewStyle & { color: string; fontSize: number; colorScheme: 'light' | 'dark' };
}
