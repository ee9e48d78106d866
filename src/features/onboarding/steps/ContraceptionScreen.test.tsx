import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ContraceptionScreen } from './ContraceptionScreen';

const service = startLocalService();

it('reminds her of one pill, however often she goes back to it', async () => {
  await signIn('new@example.com');
  const next = async () => {
    const { user, getPathname, unmount } = renderApp(<ContraceptionScreen />);
    await user.press(await screen.findByText('Combined pill (COC)'));
    await user.press(screen.getByRole('button', { name: 'Continue' }));
    await waitFor(() => expect(getPathname()).toBe('/(onboarding)/notifications'));
    unmount();
  };
  await next();
  await next();
  const created = service.test.requests.filter(
    (asked) => asked.path === '/medications' && asked.method === 'POST',
  );
  expect(created).toHaveLength(1);
});
