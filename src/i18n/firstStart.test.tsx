/*
 * Checks that a right-to-left phone without a stored language restarts the app before the provider
 * reports ready.
 */
import { waitFor } from '@testing-library/react-native';

import * as deviceLanguage from '@/platform/deviceLanguage';
import { layoutDirection } from '@/platform/layoutDirection';
import { renderApp } from '@/testing/renderApp';
import { I18nProvider } from './index';

it('turns the layout on the first start of a Hebrew phone, before she sees it', async () => {
  jest.spyOn(deviceLanguage, 'deviceLanguageTag').mockReturnValue('he-IL');
  // The stub leaves the direction unchanged, so turnLayout doesn't take the turn as undone and
  // goes on to the reload.
  const force = jest.spyOn(layoutDirection, 'force').mockReturnValue();
  const reload = jest.spyOn(layoutDirection, 'reloadApp').mockResolvedValue();
  const show = jest.fn();

  renderApp(<I18nProvider onReady={show}>{null}</I18nProvider>);
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(1));
  expect(force).toHaveBeenCalledWith(true);
  // Gives a late onReady 50 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(show).not.toHaveBeenCalled();
});
