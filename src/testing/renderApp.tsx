import { ApiProvider } from '@ambrel/api-client';
import { act, userEvent } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { useState, type ReactElement, type ReactNode } from 'react';

import { EnumTranslationProvider, I18nProvider } from '@/i18n';
import { ConfirmProvider, DEFAULT_LOOK, SnackbarProvider, ThemeProvider } from '@/ui';
import { DOUBLE_TAP_MS } from '@/ui/overlays/ConfirmProvider';

/**
 * Renders a component inside the app's real providers, on a route of its own, which can carry parameters:
 * "/?invite=…". Other routes exist, but are empty.
 */
export function renderApp(element: ReactElement, initialUrl = '/') {
  const Screen = () => <Providers>{element}</Providers>;
  const view = renderRouter({ index: Screen, '[...elsewhere]': () => null }, { initialUrl });
  jest.useRealTimers(); // the router's helper stops the clock, and the service's answers with it
  return { ...view, user: userEvent.setup() };
}

export const Providers = ({ children }: { children: ReactNode }) => (
  <ApiProvider>
    <Look>
      <SnackbarProvider>
        <ConfirmProvider>
          <I18nProvider>
            <EnumTranslationProvider>{children}</EnumTranslationProvider>
          </I18nProvider>
        </ConfirmProvider>
      </SnackbarProvider>
    </Look>
  </ApiProvider>
);

/** A question that follows another takes no press at once. */
export const afterDoubleTap = () => act(() => new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS)));

function Look({ children }: { children: ReactNode }) {
  const [look, setLook] = useState(DEFAULT_LOOK);
  return (
    <ThemeProvider
      preferences={look}
      onPreferencesChange={(change) => setLook((held) => ({ ...held, ...change }))}>
      {children}
    </ThemeProvider>
  );
}
