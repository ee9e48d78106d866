import { apiClient, type InviteCode } from '@ambrel/api-client';
import { AppMode, FeatureKey, Gender } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { useOnboardingStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { CompleteScreen } from './CompleteScreen';

startLocalService();
const get = async (url: string) => (await apiClient.get(url)).data;

it.each([
  ['leaves partners on for who has come by an invitation', true],
  ['has every feature off for who has not', false],
])('"Simple" %s', async (_what, isInvited) => {
  await signIn('partner@example.com');
  const invite: InviteCode = await get('/partners/invite-code');
  await signIn('new@example.com');
  if (isInvited) await apiClient.post('/partners/accept-invite', invite);

  useOnboardingStore.setState({ data: { gender: Gender.FEMALE, appMode: AppMode.SIMPLE } });
  const { user } = renderApp(<CompleteScreen />);
  await user.press(screen.getByText('Complete setup'));
  await waitFor(async () => expect((await get('/auth/me')).onboardingCompletedAt).not.toBeNull());
  const { disabledFeatures } = await get('/preferences');
  expect(disabledFeatures).toHaveLength(isInvited ? 5 : 6);
  expect(disabledFeatures.includes(FeatureKey.PARTNERS)).toBe(!isInvited);
});
