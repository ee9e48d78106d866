import { apiClient } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { useOnboardingStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ContraceptionScreen } from './ContraceptionScreen';

startLocalService();

it('reminds her once, and of the method that she named last, also after a restart', async () => {
  await signIn('new@example.com');
  const name = async (method: string) => {
    const { user, getPathname, unmount } = renderApp(<ContraceptionScreen />);
    await user.press(await screen.findByText(method));
    await user.press(screen.getByRole('button', { name: 'Continue' }));
    await waitFor(() => expect(getPathname()).toBe('/(onboarding)/notifications'));
    unmount();
  };
  const reminded = async () =>
    (await apiClient.get<{ name: string }[]>('/medications/active')).data.map(
      (medication) => medication.name,
    );

  await name('Combined pill (COC)');
  await name('Combined pill (COC)');
  expect(await reminded()).toEqual(['COC']);

  useOnboardingStore.setState(useOnboardingStore.getInitialState());
  await name('Combined pill (COC)');
  expect(await reminded()).toEqual(['COC']);
  await name('Patch');
  expect(await reminded()).toEqual(['PATCH']);
  await name('None');
  expect(await reminded()).toEqual([]);
});
