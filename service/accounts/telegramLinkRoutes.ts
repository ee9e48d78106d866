/*
 * Links, shows and unlinks the Telegram chat of an account. The app asks for a link token and gets
 * a deep link that opens the bot with the token as its start parameter. The bot then reports the
 * token and the chat to the callback, which stores the chat. The first three routes need a
 * signed-in user; the callback has no session and relies on the shared bot secret instead.
 */
import { telegramLinkCallbackSchema } from '@ambrel/domain';

import { body, refuse, routes } from '../http';
import { signedIn } from './signedIn';
import { botSecret, isSame } from './telegram';
import { chatOf, forgetChat, linkChat, newLinkToken } from './telegramChats';

/**
 * Part of the deep link, so it has to be the username of the bot that knows the shared secret and
 * calls the callback.
 */
const BOT_NAME = 'AmbrelBot';

/** The Telegram chat that gets her reminders. */
export function telegramLinkRoutes() {
  return routes()
    .get('/auth/telegram/status', signedIn, (call) => {
      const chat = chatOf(call.var.service, call.var.account.id);
      return call.json({ linked: chat !== undefined, username: chat?.username ?? null });
    })
    .post('/auth/telegram/link-token', signedIn, (call) => {
      const token = newLinkToken(call.var.service, call.var.account.id);
      return call.json({ deepLink: `tg://resolve?domain=${BOT_NAME}&start=${token}` });
    })
    .post('/auth/telegram/unlink', signedIn, (call) => {
      // The result of forgetChat is ignored, so unlinking without a linked chat answers 204 as
      // well.
      forgetChat(call.var.service, call.var.account.id);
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
      // Has to come before linkChat, which uses up the token even when it fails: a caller with a
      // wrong secret would otherwise spend her link. Without a configured secret, botSecret
      // refuses with 503 before anything is compared.
      if (!isSame(given, botSecret(service))) refuse(403, 'Only our bot may say this');
      linkChat(service, linkToken, { chatId, username });
      return call.body(null, 204);
    });
}
