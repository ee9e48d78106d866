import { randomUUID } from 'node:crypto';

import { telegramLinkCallbackSchema } from '@ambrel/domain';

import { body, own, refuse, routes } from '../http';
import { EVERYBODY, table } from '../store';
import { signedIn } from './signedIn';
import { botSecret, isSame } from './telegram';

const BOT_NAME = 'AmbrelBot';
const TOKEN_LIFE_MS = 10 * 60_000;

interface LinkToken {
  accountId: string;
  expiresAt: number;
}

interface TelegramChat {
  chatId: string;
  username: string | null;
}

const linkTokens = table<LinkToken>('telegram-link-tokens');
const chats = table<TelegramChat>('telegram-chats');

/** The Telegram chat that gets her reminders. */
export function telegramLinkRoutes() {
  return routes()
    .get('/auth/telegram/status', signedIn, (call) => {
      const chat = own(call, chats).get('current');
      return call.json({ linked: chat !== undefined, username: chat?.username ?? null });
    })
    .post('/auth/telegram/link-token', signedIn, (call) => {
      const { service, account } = call.var;
      const token = randomUUID();
      const expiresAt = service.now().getTime() + TOKEN_LIFE_MS;
      service.store.rows(linkTokens, EVERYBODY).put(token, { accountId: account.id, expiresAt });
      return call.json({ deepLink: `tg://resolve?domain=${BOT_NAME}&start=${token}` });
    })
    .post('/auth/telegram/unlink', signedIn, (call) => {
      own(call, chats).remove('current');
      return call.body(null, 204);
    })
    .post('/auth/telegram/link-callback', async (call) => {
      const { service } = call.var;
      const {
        linkToken,
        chatId,
        username = null,
        botSecret: given,
      } = await body(call, telegramLinkCallbackSchema);
      if (!isSame(given, botSecret(service))) refuse(403, 'Only our bot may say this');

      const tokens = service.store.rows(linkTokens, EVERYBODY);
      const token = tokens.get(linkToken);
      tokens.remove(linkToken);
      if (!token || token.expiresAt <= service.now().getTime()) return refuse(404, 'This link has run out');
      service.store.rows(chats, token.accountId).put('current', { chatId, username });
      return call.body(null, 204);
    });
}
