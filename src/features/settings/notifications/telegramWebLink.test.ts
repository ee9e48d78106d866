import { telegramDeepLinkToHttps } from './telegramWebLink';

it.each([
  ['tg://resolve?domain=AmbrelBot&start=a%2Fb&c', 'https://t.me/AmbrelBot?start=a%2Fb&c'],
  ['tg://resolve?domain=AmbrelBot&start=', null],
  ['tg://resolve?start=abc&domain=AmbrelBot', null],
  ['tg://join?invite=abc', null],
])('%s leads to %s', (deepLink, page) => {
  expect(telegramDeepLinkToHttps(deepLink)).toBe(page);
});
