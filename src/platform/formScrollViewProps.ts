import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export interface FormScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** What stands on the keyboard while it is up, and would cover the field too. */
  footerHeight?: number;
}
