/*
 * Tests the test-photo section inside a real form store, against a local service that stands in
 * for the API. They cover adding and removing tests that exist only in the form, deleting a stored
 * one with and without a failure, and renewing the address of a picture that does not load. Form
 * contents are read through form(), stored ones through the API client.
 */
import { apiClient, queryClient, type TestPhoto } from '@ambrel/api-client';
import { formatDate, TestPhotoType } from '@ambrel/domain';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { picturePicker } from '@/platform/picturePicker';
import { signIn, startLocalService } from '@/testing/localService';
import { toTestEntry } from '../../form/logFormValue';
import { renderInForm } from '../../testing/renderInForm';
import { TestPhotoSection } from './TestPhotoSection';

// The camera and the library cannot open in a test, so each test decides what the picker gives
// back.
jest.mock('@/platform/picturePicker', () => ({
  picturePicker: { fromLibrary: jest.fn(), fromCamera: jest.fn() },
}));

const service = startLocalService();
beforeEach(() => signIn('tracking@example.com'));

const button = (name: string) => screen.getByRole('button', { name });
const day = `/daily-logs/${formatDate(new Date())}`;
/**
 * What a fresh entry holds besides its type. It has no id, which is what marks it as never stored.
 */
const NEW = { uri: null, lineIntensity: 5, notes: '' };

/**
 * Creates the test through the service first, so that the entry carries an id the service knows
 * and a deletion has a record to act on.
 */
async function storedTest() {
  const test = { testType: TestPhotoType.PREGNANCY, lineIntensity: 8 };
  return toTestEntry((await apiClient.post<TestPhoto>(`${day}/test-results`, test)).data);
}

it('adds a test and its picture, and removes a test that was never stored without asking the service', async () => {
  const { user, form } = renderInForm(<TestPhotoSection />);
  await user.press(button('+ Pregnancy test'));
  await user.press(button('+ Ovulation test'));
  expect(form().testPhotos).toEqual([
    { ...NEW, testType: 'PREGNANCY' },
    { ...NEW, testType: 'OVULATION' },
  ]);

  // Both slots now show an "Add photo" button, the pregnancy test's first, so index 1 is the
  // ovulation test. The address reaches the form only after the picker's promise resolves, hence
  // the wait.
  jest.mocked(picturePicker.fromCamera).mockResolvedValue({ uri: 'file:///strip.jpg', name: '', type: '' });
  await user.press(screen.getAllByRole('button', { name: 'Add photo' })[1]!);
  await user.press(button('Camera'));
  await waitFor(() => expect(form().testPhotos[1]!.uri).toBe('file:///strip.jpg'));

  // Index 0 is the pregnancy test. No question follows, because it has no id, and the other test
  // keeps its picture.
  await user.press(screen.getAllByRole('button', { name: 'Remove' })[0]!);
  expect(form().testPhotos).toEqual([{ ...NEW, testType: 'OVULATION', uri: 'file:///strip.jpg' }]);
});

it('deletes a stored test once she has confirmed it, and keeps it when the service fails', async () => {
  const stored = await storedTest();
  const { user, form } = renderInForm(<TestPhotoSection />, { testPhotos: [stored] });
  const remove = async () => {
    await user.press(button('Remove'));
    await user.press(button('Delete'));
  };

  // Only the first attempt is meant to fail: the entry must still be in the form after it, and the
  // same steps must then succeed.
  service.test.fail({ method: 'DELETE', path: `/daily-logs/test-photos/${stored.id}`, status: 500 });
  await remove();
  expect(await screen.findByText("Couldn't delete the test. Please try again.")).toBeOnTheScreen();
  expect(form().testPhotos).toEqual([stored]);

  await remove();
  await waitFor(() => expect(form().testPhotos).toEqual([]));
  expect((await apiClient.get(day)).data.testPhotos).toEqual([]);
});

// The address has to begin with http or https, as errors of local files are ignored. The second
// error comes from the same address and must not cause another refetch.
it('asks for a fresh address once when a stored picture does not load', async () => {
  const uri = 'https://ambrel.example/expired.jpg';
  const test = { id: '1', testType: TestPhotoType.OVULATION, lineIntensity: 3, notes: '', uri };
  const invalidate = jest.spyOn(queryClient, 'invalidateQueries');
  renderInForm(<TestPhotoSection />, { testPhotos: [test] });
  const picture = screen.getByLabelText('Ovulation test');
  await act(async () => {
    fireEvent(picture, 'error');
    fireEvent(picture, 'error');
  });
  expect(invalidate).toHaveBeenCalledTimes(1);
});
