import { screen, userEvent } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { act } from 'react';

import { Providers } from '@/testing/renderApp';
import { Text } from '@/ui';
import { guardScreen } from './screenLayouts';

it('keeps the way back from a screen that breaks', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {}); // React's own report
  renderRouter({
    _layout: () => (
      <Providers>
        <Stack screenOptions={{ headerShown: false }} screenLayout={guardScreen} />
      </Providers>
    ),
    index: () => <Text>Her day</Text>,
    broken: () => {
      throw new Error('broken');
    },
  });
  jest.useRealTimers();
  act(() => router.push('/broken' as '/'));
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  await userEvent.setup().press(screen.getByRole('button', { name: 'Back' }));
  expect(await screen.findByText('Her day')).toBeOnTheScreen();
  expect(screen.queryByText('Something went wrong')).toBeNull();
});
