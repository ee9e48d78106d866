/*
 * Exercises a change of language against a local service and the device's store. LanguageChoice
 * shows the locale beside one enum label and offers two languages to press, and the tests compare
 * the screen with what was stored and sent. By holding back an answer of the service or a read of
 * the store, a test decides which of two sources comes last.
 */
import { apiClient, useArticle } from '@ambrel/api-client';
import { act, screen, waitFor } from '@testing-library/react-native';

import { layoutDirection } from '@/platform/layoutDirection';
import { plainStore } from '@/platform/plainStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { t } from '@/texts';
import { Button, Text } from '@/ui';
import { useEnumTranslation, useI18nContext, withWebAddress } from './index';

const service = startLocalService();

jest.mock('@/platform/layoutDirection', () => ({
  layoutDirection: {
    // Stays false even after force(true), so turnLayout sees a turn still to be made and calls
    // reloadApp.
    isRTL: () => false,
    force: jest.fn(),
    allowRTL: jest.fn(),
    reloadApp: jest.fn(async () => {}),
  },
}));

function LanguageChoice() {
  const { locale, setLocale } = useI18nContext();
  const { te } = useEnumTranslation();
  return (
    <>
      <Text>{`${locale}: ${te('bleeding.HEAVY')}`}</Text>
      <Button title="Arabic" onPress={() => setLocale('ar')} />
      <Button title="German" onPress={() => setLocale('de')} />
    </>
  );
}

beforeEach(async () => {
  // Clears the recorded calls but keeps the implementations: reloadApp must still return a
  // promise, because turnLayout chains a catch to it.
  jest.clearAllMocks();
  await plainStore.remove('@ambrel/locale');
  await signIn('tracking@example.com');
});

it('changes the language at once, on the device and in her account', async () => {
  const { user } = renderApp(<LanguageChoice />);
  expect(await screen.findByText('en: Heavy')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'German' }));

  // Needs no waiting, since the provider sets the locale before it stores or sends anything.
  expect(screen.getByText(/^de:/)).toBeOnTheScreen();
  await waitFor(async () => expect(await plainStore.get('@ambrel/locale')).toBe('de'));
  await waitFor(() => expect(changes()).toEqual([{ locale: 'de' }]));
  // German runs in the direction the layout already has, so turnLayout returns early.
  expect(layoutDirection.reloadApp).not.toHaveBeenCalled();
});

it('shows an article in the new language, without being opened again', async () => {
  // Stays mounted through the change, so a new title can only come from a refetch.
  const Title = () => <Text>{useArticle({ slug: 'menstrual-phase' }).data?.translation?.locale}</Text>;
  const { user } = renderApp(
    <>
      <LanguageChoice />
      <Title />
    </>,
  );
  expect(await screen.findByText('en')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'German' }));
  expect(await screen.findByText('de')).toBeOnTheScreen();
});

it('keeps to the last choice when she steps past Arabic on the way to German', async () => {
  const { user } = renderApp(<LanguageChoice />);
  await screen.findByText('en: Heavy');
  // With the answers held, the Arabic choice is still waiting on its request when German is
  // pressed.
  const store = service.test.hold({ method: 'PATCH', path: '/preferences' });

  await user.press(screen.getByRole('button', { name: 'Arabic' }));
  await user.press(screen.getByRole('button', { name: 'German' }));
  store();

  // The abandoned choice is sent too, and German has to come last for the account to end on it.
  await waitFor(() => expect(changes()).toEqual([{ locale: 'ar' }, { locale: 'de' }]));
  await new Promise((passed) => setTimeout(passed, 600)); // long enough for a late answer to turn the layout
  expect(screen.getByText(/^de:/)).toBeOnTheScreen();
  expect(await plainStore.get('@ambrel/locale')).toBe('de');
  expect(layoutDirection.force).not.toHaveBeenCalled();
});

it('turns the layout only when the account knows the new language', async () => {
  const { user } = renderApp(<LanguageChoice />);
  await screen.findByText('en: Heavy');
  const store = service.test.hold({ method: 'PATCH', path: '/preferences' });

  await user.press(screen.getByRole('button', { name: 'Arabic' }));

  // The turn waits until the request settles or three seconds pass, and here the answer is still
  // held.
  expect(layoutDirection.reloadApp).not.toHaveBeenCalled();
  store();
  await waitFor(() => expect(layoutDirection.reloadApp).toHaveBeenCalledTimes(1));
  expect(layoutDirection.force).toHaveBeenCalledWith(true);
  expect(changes()).toEqual([{ locale: 'ar' }]);
});

it('keeps to the language of her account when the phone remembers an older one only later', async () => {
  // Puts German in the account before the first render.
  await apiClient.patch('/preferences', { locale: 'de' });
  // Taken out of the promise, so that the test can let the store answer after the account has.
  let remember: (locale: string) => void;
  const stored = new Promise<string>((resolve) => (remember = resolve));
  const get = jest.spyOn(plainStore, 'get');
  // Only the language hangs. Other keys answer null at once, so the enum labels don't wait on it.
  get.mockImplementation(async (key) => (key === '@ambrel/locale' ? stored : null));

  renderApp(<LanguageChoice />);
  expect(await screen.findByText(/^de:/)).toBeOnTheScreen();
  // The provider now knows the account's language and ignores the stored one.
  await act(async () => remember('ar'));
  get.mockRestore();
  expect(screen.getByText(/^de:/)).toBeOnTheScreen();
  expect(layoutDirection.force).not.toHaveBeenCalled();
});

const changes = () =>
  service.test.requests
    .filter(({ method, path }) => method === 'PATCH' && path === '/preferences')
    .map(({ body }) => body);

test('a build for another web site names that site in every language', () => {
  // An origin passed in takes the place of the build's own, and the path behind it stays.
  expect(withWebAddress(t('en', 'aiConsent.learnMore'), 'https://her.example')).toBe(
    'Full details: https://her.example/privacy',
  );
});
