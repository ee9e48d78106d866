import { apiClient } from '@ambrel/api-client';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { findAccountByEmail } from './accounts';

const service = startLocalService();

const get = async (url: string) => (await apiClient.get(url)).data;

it('hands her everything that she wrote, and no secret', async () => {
  await signIn('tracking@example.com');
  await apiClient.post('/auth/verify-email/resend');

  const everything = await get('/users/me/export');
  expect(everything).toMatchObject({ user: { displayName: 'Mia' }, 'daily-logs': expect.any(Array) });
  expect(JSON.stringify(everything)).not.toMatch(/hash|token/i);
});

it('deletes an account with all that is in it, and nothing of the others', async () => {
  await signIn('tracking@example.com');
  const { id } = await get('/auth/me');
  await apiClient.delete('/users/me');

  expect(service.store.everythingOf(id)).toEqual({});
  await expect(signIn('tracking@example.com')).rejects.toMatchObject({ response: { status: 401 } });
  await signIn('period@example.com');
  expect(await get('/cycles/current')).toHaveProperty('startDate');
});

it('links the Telegram chat that its bot reports, and believes nobody else', async () => {
  await signIn('tracking@example.com');
  const { deepLink } = (await apiClient.post('/auth/telegram/link-token')).data;
  const report = { linkToken: deepLink.split('start=')[1], chatId: '7', username: 'mia' };
  const send = (botSecret: string) =>
    apiClient.post('/auth/telegram/link-callback', { ...report, botSecret });

  await expect(send('a guess')).rejects.toMatchObject({ response: { status: 403 } });
  expect(await get('/auth/telegram/status')).toEqual({ linked: false, username: null });

  await send(service.options.telegramBotSecret!);
  expect(await get('/auth/telegram/status')).toEqual({ linked: true, username: 'mia' });
});

it('lets a newcomer in without asking for what she has just accepted', async () => {
  const newcomer = { email: 'eva@example.com', password: 'long enough' };
  const { data } = await apiClient.post('/auth/register', newcomer);
  useAuthStore.getState().setAuth(data.user, data.tokens.accessToken);
  expect(await get('/gdpr/consent/status')).toMatchObject({ hasConsent: true });
});

it('reaches a phone for the account that named it last, and none of hers once she has left them all', async () => {
  const tokenOf = (email: string) => findAccountByEmail(service, email)!.pushToken;
  const name = async (email: string) => {
    await signIn(email);
    await apiClient.patch('/auth/push-token', { pushToken: 'a phone' });
  };
  await name('tracking@example.com');
  await name('fresh@example.com');
  expect([tokenOf('tracking@example.com'), tokenOf('fresh@example.com')]).toEqual([null, 'a phone']);

  await apiClient.post('/auth/logout-all');
  expect(tokenOf('fresh@example.com')).toBeNull();
});
