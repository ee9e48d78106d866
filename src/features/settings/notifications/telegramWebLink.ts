import { TELEGRAM_WEB_ORIGIN } from '@/platform/buildSettings';

/** The web page that stands in for a link to our bot where the Telegram app is missing. Null for any other link. */
export function telegramDeepLinkToHttps(deepLink: string): string | null {
  const [, bot, start] = /^tg:\/\/resolve\?domain=([^&]+)&start=(.+)$/.exec(deepLink) ?? [];
  return bot && start ? `${TELEGRAM_WEB_ORIGIN}/${bot}?start=${start}` : null;
}
