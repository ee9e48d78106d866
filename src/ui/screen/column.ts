import type { ViewStyle } from 'react-native';

/** How wide a column gets on a tablet, by what stands in it. A phone held upright is narrower than all of them. */
const WIDTHS = {
  form: 480,
  month: 520,
  text: 640, // longer lines are hard to follow
  chat: 720,
  cards: 760, // a label stays near its value
  charts: 860,
  twoColumns: 1100,
};
export type ColumnWidth = keyof typeof WIDTHS;

/** In the middle of the screen. */
export const columnOf = (width: ColumnWidth): ViewStyle => ({
  width: '100%',
  maxWidth: WIDTHS[width],
  alignSelf: 'center',
});
