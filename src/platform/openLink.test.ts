/*
 * Runs sample addresses through both openers against a mocked `Linking.openURL`, pinning which
 * schemes each lets through and that a failed opening becomes false.
 */
import { Linking } from 'react-native';

import { openAppLink, openLink } from './openLink';

const openURL = jest.spyOn(Linking, 'openURL');
// `openLink` chains `catch` onto the result, so the mock must return a promise again after each
// reset.
beforeEach(() => openURL.mockReset().mockResolvedValue(true));

it.each([
  ['https://example.com/a?b=c', true, true],
  ['HTTP://example.com', true, true],
  ['mailto:help@example.com', true, false],
  ['tg://resolve?domain=bot&start=1', false, true],
  ['market://details?id=app.ambrel', false, true],
  ['javascript:alert(1)', false, false],
  ['java\nscript:alert(1)//https://example.com', false, false],
  ['intent://scan/#Intent;scheme=zxing;end', false, false],
  ['file:///data/data/app.ambrel', false, false],
  ['tel:112', false, false],
  ['/privacy', false, false],
  ['', false, false],
])('%s from a text: %s, from our service: %s', async (url, isOpened, isOpenedAsOurs) => {
  openLink(url);
  // Counted before `openAppLink` runs, which calls the same mock: the first row would otherwise
  // show 2 calls.
  expect(openURL).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  expect(await openAppLink(url)).toBe(isOpenedAsOurs);
});

it('tells that the app for an address is missing', async () => {
  openURL.mockRejectedValue(new Error('No activity found'));
  expect(await openAppLink('tg://resolve?domain=bot')).toBe(false);
});
