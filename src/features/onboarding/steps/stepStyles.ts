import { StyleSheet } from 'react-native';

export const stepStyles = StyleSheet.create({
  /** A chip that has a line of its own. */
  choice: { minHeight: 48, justifyContent: 'center' },
});
