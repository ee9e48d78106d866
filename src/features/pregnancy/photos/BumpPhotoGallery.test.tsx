/*
 * Tests the gallery with a mocked picture library and a local service: a picture that comes back
 * after the app was ended, and a delete during an upload. The library is mocked per test, as its
 * answer decides whether an upload begins at once or has to be picked up later.
 */
import { screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';

import { useReturnWithPicture } from '@/shell/useReturnWithPicture';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { BumpPhotoGallery } from './BumpPhotoGallery';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  getPendingResultAsync: jest.fn(),
}));
/**
 * Nothing but the signature that begins a PNG file, with no image data after it.
 */
const uri = `data:image/png;base64,${btoa('\x89PNG\r\n\x1a\n')}`;
const CHOSEN = { canceled: false, assets: [{ uri, fileName: 'IMG_1.png', width: 1, height: 1 }] } as const;

const service = startLocalService();
beforeEach(() => signIn('pregnant@example.com'));

const cell = (name: string) => screen.findByRole('button', { name });

it('takes a picture for which Android had ended the app to its week', async () => {
  // A choice that never returns, as when the app ends while the library is open. The picture can
  // then only arrive through the pending result.
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockReturnValue(new Promise(() => {}));
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValue({ ...CHOSEN, assets: [...CHOSEN.assets] });
  const { user, unmount } = renderApp(<BumpPhotoGallery />);
  await user.press(await cell('Add week 7 photo'));
  unmount();

  // Plays the restarted app: the hook fetches the pending result and leads to the gallery, which
  // is rendered after that and must show week 7 filled.
  const App = () => useReturnWithPicture() ?? null;
  const { getPathname } = renderApp(<App />);
  await waitFor(() => expect(getPathname()).toBe('/(app)/bump-photos'));
  renderApp(<BumpPhotoGallery />);
  expect(await cell('View week 7 photo')).toBeOnTheScreen();
});

it('deletes a photo while another one uploads', async () => {
  jest
    .mocked(ImagePicker.launchImageLibraryAsync)
    .mockResolvedValue({ ...CHOSEN, assets: [...CHOSEN.assets] });
  // Holds the upload for four seconds, so that the delete request can be seen to go out before it
  // is done.
  service.test.fail({ method: 'POST', path: '/pregnancy/bump-photos/upload', delayMs: 4000 });
  const { user } = renderApp(<BumpPhotoGallery />);
  await user.press(await cell('Add week 7 photo'));
  const [photo] = await screen.findAllByRole('button', { name: /^View week/ });
  await user.press(photo!);
  await user.press(await cell('Delete'));
  await waitFor(() => expect(service.test.requests.some(({ method }) => method === 'DELETE')).toBe(true));
});
