import { apiClient, ApiProvider, type UserPreferences } from '@ambrel/api-client';
import { ColorSchemePreference, ShapePreference, ThemeName } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import * as phoneLook from '@/platform/phoneLook';
import { plainStore } from '@/platform/plainStore';
import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { ThemeProvider, useTheme } from '@/ui';
import { useThemePersistence } from './useThemePersistence';

startLocalService();

beforeEach(() => plainStore.remove('@ambrel/theme-prefs'));

const storedLook = async () => JSON.parse((await plainStore.get('@ambrel/theme-prefs')) ?? '{}');
const accountLook = async () => (await apiClient.get<UserPreferences>('/preferences')).data;

/** The look as the app holds it: the provider is mounted once the device's look is known. */
function renderLook() {
  function Look({ children }: { children: ReactNode }) {
    const { isLoading, preferences, resolvedColorScheme, persistPreferences } = useThemePersistence();
    if (isLoading) return null;
    return (
      <ThemeProvider
        colorScheme={resolvedColorScheme}
        preferences={preferences}
        onPreferencesChange={persistPreferences}>
        {children}
      </ThemeProvider>
    );
  }
  return renderHook(useTheme, {
    wrapper: ({ children }) => (
      <ApiProvider>
        <Look>{children}</Look>
      </ApiProvider>
    ),
  });
}

it('takes over the look of her account and keeps it when she changes something else', async () => {
  await signIn('tracking@example.com');
  await apiClient.patch('/preferences', { themeName: ThemeName.FLORAL });
  const { result } = renderLook();
  await waitFor(() => expect(result.current.theme.name).toBe('floral')); // now, not with the next start
  expect(await storedLook()).toMatchObject({ themeName: 'floral' });

  const setPhoneLook = jest.spyOn(phoneLook, 'setPhoneLook');
  act(() => result.current.setColorSchemePreference(ColorSchemePreference.DARK));

  expect(result.current.colorScheme).toBe('dark');
  expect(setPhoneLook).toHaveBeenLastCalledWith('dark', 'dark'); // the strip behind the phone's buttons, too
  await waitFor(async () =>
    expect(await accountLook()).toMatchObject({ themeName: ThemeName.FLORAL, colorScheme: 'DARK' }),
  );
  expect(await storedLook()).toMatchObject({ themeName: 'floral', colorSchemePreference: 'DARK' });
});

it('shows the next account on this phone its own look', async () => {
  await signIn('tracking@example.com');
  await apiClient.patch('/preferences', { themeName: ThemeName.FLORAL });
  const { result } = renderLook();
  await waitFor(() => expect(result.current.theme.name).toBe('floral'));

  act(() => useAuthStore.getState().clearAuth());
  await act(() => signIn('pregnant@example.com'));
  await waitFor(() => expect(result.current.theme.name).toBe('pastel'));
});

it('keeps both of two changes made at once', async () => {
  const { result } = renderLook();
  await waitFor(() => expect(result.current).not.toBeNull());

  act(() => {
    result.current.setThemeName('minimalist');
    result.current.setShape(ShapePreference.ROUNDED);
  });

  expect(result.current.theme).toMatchObject({ name: 'minimalist', borderRadius: { lg: 24 } });
  expect(await storedLook()).toMatchObject({ themeName: 'minimalist', shape: ShapePreference.ROUNDED });
});

it.each([
  ['{"themeName":"neon","shape":"ROUNDED"}', 'pastel'], // a theme of earlier versions
  ['{"themeName":"floral"}', 'floral'],
  ['not json', 'pastel'],
  ['[]', 'pastel'],
])('with %s stored it starts in the theme %s', async (stored, themeName) => {
  await plainStore.set('@ambrel/theme-prefs', stored);
  const { result } = renderLook();
  await waitFor(() => expect(result.current).toMatchObject({ themeName, shape: ShapePreference.SEMI }));
});
