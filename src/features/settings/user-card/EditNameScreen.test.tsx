/*
 * Opens the name screen through a link that carries `name` twice and checks that the field starts
 * with the first one.
 */
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { EditNameScreen } from './EditNameScreen';

startLocalService();

it('takes the first of two names in a link from outside', async () => {
  await signIn('tracking@example.com');
  // The router hands on a repeated parameter as a list, not as a string.
  renderApp(<EditNameScreen />, '/?name=Ada&name=Eve');
  expect(await screen.findByDisplayValue('Ada')).toBeOnTheScreen();
});
