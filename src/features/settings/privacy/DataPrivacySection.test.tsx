/*
 * Checks that deleting the cycle data clears the conversation with the assistant, too. Both parts
 * are rendered in one app: a message is sent, the deletion is confirmed in two dialogs, and the
 * message must be gone.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { SmartLogScreen } from '@/features/smart-log/SmartLogScreen';
import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { DataPrivacySection } from './DataPrivacySection';

startLocalService();

// Recorder and sounds are replaced by empty mocks, as the message here is typed.
jest.mock('@/platform/audio', () => ({ useRecorder: jest.fn(), playSound: jest.fn() }));

it('forgets with her cycle data what she has told the assistant', async () => {
  await signIn('tracking@example.com');
  const { user } = renderApp(
    <>
      <DataPrivacySection />
      <SmartLogScreen />
    </>,
  );
  await user.type(await screen.findByLabelText('Type your message'), 'I feel calm');
  await user.press(screen.getByRole('button', { name: 'Send' }));
  expect(await screen.findByText('I feel calm')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Delete cycle data' }));
  await user.press(await screen.findByRole('button', { name: 'Delete' }));
  // Keeps the two confirmations apart, so that the second isn't taken for a double tap.
  await afterDoubleTap();
  await user.press(await screen.findByRole('button', { name: 'Delete everything' }));
  // `queryByText` gives null for a missing text where `getByText` would throw, and `waitFor`
  // repeats the check until the deletion is through.
  await waitFor(() => expect(screen.queryByText('I feel calm')).toBeNull());
});
