/*
 * Renders a bold variant and checks its flattened style, since `Text` hands down an array in which
 * later entries win.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { renderApp } from '@/testing/renderApp';
import { Text } from './Text';

it('names no font on the phone, which would draw half-bold letters thin', () => {
  renderApp(<Text variant="subheading">Luteal phase</Text>);
  expect(StyleSheet.flatten(screen.getByText('Luteal phase').props.style)).toMatchObject({
    fontWeight: '700',
    fontFamily: undefined,
  });
});
