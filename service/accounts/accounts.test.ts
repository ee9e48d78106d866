import { createHash, createHmac } from 'node:crypto';

import { apiClient, type AuthResult, type TelegramLoginBody } from '@ambrel/api-client';

import { startLocalService } from '@/testing/localService';
import { DEMO_PASSWORD } from '../seeds/demoAccounts';

const service = startLocalService();

const MINUTE = 60_000;
const waitMinutes = (minutes: number) => (service.test.clockOffset += minutes * MINUTE);

const post = async <Answer>(url: string, body: object, accessToken?: string) =>
  (await apiClient.post<Answer>(url, body, { headers: { Authorization: `Bearer ${accessToken}` } })).data;

const logIn = (password = DEMO_PASSWORD) =>
  post<AuthResult>('/auth/login', { email: 'tracking@example.com', password });

const refusal = (status: number) => ({ response: { status } });

const renew = (tokens: AuthResult['tokens']) => post<AuthResult['tokens']>('/auth/refresh', tokens);

const isSignedIn = async ({ accessToken }: AuthResult['tokens']) =>
  (await post('/preferences', {}, accessToken).catch(({ response }) => response.status)) !== 401;

it('renews a session again when the answer was lost, and ends every other copy once the new tokens are used', async () => {
  const { tokens } = await logIn();
  const stolen = await renew(tokens);
  const hers = await renew(tokens);
  expect(await isSignedIn(hers)).toBe(true);

  expect(await isSignedIn(stolen)).toBe(false);
  await expect(renew(stolen)).rejects.toMatchObject(refusal(401));
  await expect(renew(tokens)).rejects.toMatchObject(refusal(401));
  await expect(renew(hers)).resolves.toHaveProperty('accessToken');
});

it('ends a session whose renewal was still on its way when she signed out', async () => {
  const { tokens } = await logIn();
  const late = await renew(tokens);
  await post('/auth/logout', tokens, tokens.accessToken);
  expect(await isSignedIn(late)).toBe(false);
});

describe('a mailed code', () => {
  const askForCode = async () => {
    await post('/auth/forgot-password', { email: 'tracking@example.com' });
    return service.test.mails.at(-1)!.text.slice(0, 6);
  };
  const reset = (code: string) =>
    post('/auth/reset-password', { email: 'tracking@example.com', code, newPassword: 'a new password' });

  it('sets a new password once and signs every device out', async () => {
    const { tokens } = await logIn();
    const code = await askForCode();
    await reset(code);

    await expect(logIn('a new password')).resolves.toHaveProperty('user.displayName', 'Mia');
    await expect(post('/auth/refresh', tokens)).rejects.toMatchObject(refusal(401));
    await expect(reset(code)).rejects.toMatchObject(refusal(400));
  });

  it('is refused once it has expired', async () => {
    const code = await askForCode();
    waitMinutes(16);
    await expect(reset(code)).rejects.toMatchObject(refusal(400));
  });

  it('is refused after five wrong guesses', async () => {
    const code = await askForCode();
    const wrong = code === '000000' ? '000001' : '000000';
    for (let guess = 0; guess < 5; guess += 1) await expect(reset(wrong)).rejects.toThrow();
    await expect(reset(code)).rejects.toMatchObject(refusal(400));
  });
});

describe('signing in with Telegram', () => {
  type Fields = Omit<TelegramLoginBody, 'hash'>;

  const freshLogin = (): Fields => ({ id: 42, first_name: 'Eva', auth_date: Math.floor(Date.now() / 1000) });

  /** As Telegram describes it for the sites that use its widget. */
  const signed = (fields: Fields, secret = service.options.telegramBotSecret!): TelegramLoginBody => {
    const lines = [`auth_date=${fields.auth_date}`, `first_name=${fields.first_name}`, `id=${fields.id}`];
    const key = createHash('sha256').update(secret).digest();
    return { ...fields, hash: createHmac('sha256', key).update(lines.join('\n')).digest('hex') };
  };

  it('makes an account for who is new and finds it again', async () => {
    const first = await post<AuthResult>('/auth/oauth/telegram', signed(freshLogin()));
    expect(first).toMatchObject({
      isNewUser: true,
      user: { displayName: 'Eva', onboardingCompletedAt: null },
    });

    const second = await post<AuthResult>('/auth/oauth/telegram', signed(freshLogin()));
    expect(second).toMatchObject({ isNewUser: false, user: { id: first.user.id } });
  });

  it.each<[string, () => TelegramLoginBody]>([
    ['an id that was not signed', () => ({ ...signed(freshLogin()), id: 43 })],
    ["another bot's signature", () => signed(freshLogin(), 'shared with someone else')],
    [
      'a login of an hour ago',
      () => signed({ ...freshLogin(), auth_date: Math.floor(Date.now() / 1000) - 3600 }),
    ],
  ])('refuses %s', async (_, login) => {
    await expect(post('/auth/oauth/telegram', login())).rejects.toMatchObject(refusal(401));
  });

  it.each(['Google', 'a reset'])(
    'opens nothing any more once the owner of the address came by %s',
    async (way) => {
      const { tokens } = await post<AuthResult>('/auth/oauth/telegram', signed(freshLogin()));
      const herAddress = { email: 'eva@example.com', password: 'the password of a stranger' };
      await post('/auth/oauth/telegram/complete', { telegramId: '42', ...herAddress }, tokens.accessToken);

      if (way === 'Google') {
        const claims = { sub: 'g1', email: herAddress.email, email_verified: true };
        const idToken = await service.test.identities.issueToken(claims);
        await post('/auth/oauth/google', { idToken });
      } else {
        await post('/auth/forgot-password', herAddress);
        const code = service.test.mails.at(-1)!.text.slice(0, 6);
        await post('/auth/reset-password', { ...herAddress, code, newPassword: 'a new password' });
      }
      const stranger = await post<AuthResult>('/auth/oauth/telegram', signed(freshLogin()));
      expect(stranger).toMatchObject({ isNewUser: true, user: { email: '' } });
    },
  );

  it('opens her account to the Telegram user who proves himself, and not to one whose id she was sent', async () => {
    const hers = { email: 'tracking@example.com', password: DEMO_PASSWORD, linkExisting: true };
    const complete = (accessToken?: string) =>
      post('/auth/oauth/telegram/complete', { telegramId: '42', ...hers }, accessToken);
    const logInByTelegram = () => post<AuthResult>('/auth/oauth/telegram', signed(freshLogin()));

    const { tokens } = await logInByTelegram();
    await expect(complete()).rejects.toMatchObject(refusal(401));
    await expect(complete((await logIn()).tokens.accessToken)).rejects.toMatchObject(refusal(403));
    expect((await logInByTelegram()).user.displayName).toBe('Eva');

    await complete(tokens.accessToken);
    expect((await logInByTelegram()).user.displayName).toBe('Mia');
  });
});

describe('signing in with Google', () => {
  const signIn = async (email: string, claims = {}) =>
    post<AuthResult>('/auth/oauth/google', {
      idToken: await service.test.identities.issueToken({
        sub: 'g1',
        email,
        email_verified: true,
        ...claims,
      }),
    });

  it('takes an account back that someone else made with her address', async () => {
    const stranger = { email: 'eva@example.com', password: 'the password of a stranger' };
    const { tokens } = await post<AuthResult>('/auth/register', stranger);

    await signIn('eva@example.com');
    await expect(post('/auth/login', stranger)).rejects.toMatchObject(refusal(401));
    await expect(post('/auth/refresh', tokens)).rejects.toMatchObject(refusal(401));
  });

  it('lets nobody follow her whom that stranger has linked', async () => {
    const stranger = { email: 'eva@example.com', password: 'the password of a stranger' };
    const { tokens } = await post<AuthResult>('/auth/register', stranger);
    const invite = await post<{ code: string }>('/partners/invite', {}, tokens.accessToken);
    const his = (await logIn()).tokens.accessToken;
    const { id } = await post<{ id: string }>('/partners/accept-invite', invite, his);

    await signIn('eva@example.com');
    await expect(post(`/partners/${id}/unmerge`, {}, his)).rejects.toMatchObject(refusal(403));
    await expect(post('/partners/accept-invite', invite, his)).rejects.toMatchObject(refusal(404));
  });

  it('opens no account by an address that Google has not confirmed', async () => {
    await expect(signIn('tracking@example.com', { email_verified: false })).rejects.toMatchObject(
      refusal(400),
    );
  });

  it('refuses a token that someone else has signed', async () => {
    const [header, , signature] = (await service.test.identities.issueToken({ sub: 'g1' })).split('.');
    const forged = Buffer.from(JSON.stringify({ sub: 'g1', email: 'tracking@example.com' })).toString(
      'base64url',
    );
    const idToken = [header, forged, signature].join('.');
    await expect(post('/auth/oauth/google', { idToken })).rejects.toMatchObject(refusal(401));
  });
});
