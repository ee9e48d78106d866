/*
 * Tests the user card against the local service: choosing and removing a picture, a camera that
 * may not be used, and password changes that are refused. The picture picker is mocked, so a test
 * decides what it gives back.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { isCameraRefused, picturePicker } from '@/platform/picturePicker';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { UserInfoSection } from './UserInfoSection';

jest.mock('@/platform/picturePicker', () => ({
  picturePicker: { fromLibrary: jest.fn(), fromCamera: jest.fn() },
  isCameraRefused: jest.fn(),
}));
/**
 * A data URI, so the tests need no picture file.
 */
const PICTURE = { uri: 'data:image/png;base64,iVBORw0KGgo=', name: 'me.png', type: 'image/png' };

/**
 * Kept in a variable because the tests use it to make a request fail and to look at what was sent.
 */
const service = startLocalService();

/**
 * Signs in, opens the picture dialog and returns `press`, which waits for a button by its name, so
 * a test can go on as the same user.
 */
async function openPictureDialog() {
  await signIn('tracking@example.com');
  const { user } = renderApp(<UserInfoSection />);
  const press = async (name: string) => user.press(await screen.findByRole('button', { name }));
  await press('Change Profile Photo');
  return press;
}

it('shows the picture that she has chosen, until she removes it', async () => {
  jest.mocked(picturePicker.fromLibrary).mockResolvedValue(PICTURE);
  // The letter stands where there is no picture, so its absence tells that one is shown. Hidden
  // elements are included, or a letter kept from screen readers would seem to be missing. As a
  // function it looks at the current screen on each call.
  const initial = () => screen.queryByText('M', { includeHiddenElements: true });
  const press = await openPictureDialog();
  expect(initial()).not.toBeNull();
  expect(screen.queryByText('Remove Photo')).toBeNull();
  await press('Choose from Gallery');
  await waitFor(() => expect(initial()).toBeNull());

  // Meant for one request: the first removal must show the error, and the same steps after it must
  // succeed.
  service.test.fail({ method: 'DELETE', path: '/users/me/avatar', status: 500 });
  await press('Change Profile Photo');
  await press('Remove Photo');
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  await press('Change Profile Photo');
  await press('Remove Photo');
  await waitFor(() => expect(initial()).not.toBeNull());
});

it('says why there is no picture when the camera may not be used', async () => {
  // Null is the camera's answer without a picture; `isCameraRefused` supplies the reason.
  jest.mocked(picturePicker.fromCamera).mockResolvedValue(null);
  jest.mocked(isCameraRefused).mockResolvedValue(true);
  const press = await openPictureDialog();
  await press('Take Photo');
  expect(await screen.findByText('Camera permission is required.')).toBeOnTheScreen();
});

// The columns are current password, new password, message and number of requests. An empty field
// and the 7 characters of '7 chars' are stopped before anything is sent. '8 chars!' has just the 8
// that are needed, so the wrong current password is refused after 1 request.
it.each([
  ['', 'a new one', 'Please fill in both fields.', 0],
  ['ambrel-demo', '7 chars', 'New password must be at least 8 characters.', 0],
  ['not it', '8 chars!', 'Could not change password. Check your current password.', 1],
])('refuses to change the password "%s" to "%s"', async (current, next, message, requests) => {
  await signIn('tracking@example.com');
  const { user } = renderApp(<UserInfoSection />);
  await user.press(await screen.findByText('Change password'));
  // The empty case leaves the field untouched.
  if (current) await user.type(screen.getByLabelText('Current password'), current);
  await user.type(screen.getByLabelText('New password'), next);
  await user.press(screen.getByText('Update password'));

  expect(await screen.findByText(message)).toBeOnTheScreen();
  // A refusal must not throw away what she has typed.
  expect(screen.getByLabelText('New password').props.value).toBe(next);
  const sent = service.test.requests.filter(({ path }) => path === '/auth/change-password');
  expect(sent).toHaveLength(requests);
});
