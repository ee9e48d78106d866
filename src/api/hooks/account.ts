import { Gender, UserGoal } from '@ambrel/domain';
import { queryOptions, useQuery, type QueryClient } from '@tanstack/react-query';

import type { LocalFile } from '@/platform/localFile';
import { useChange, useRequest } from '../changes';
import { apiClient } from '../client';
import { StaleTimes } from '../queryCache';
import { CURRENT_USER_KEY } from '../queryKeys';
import { read } from '../read';
import { needed, oneOf, or, record, text } from '../records';
import { upload } from '../upload';

export interface User {
  id: string;
  email: string;
  displayName: string | null;
  avatarUrl: string | null;
  gravatarUrl: string | null;
  /** Null until onboarding sets it; readers take null as female. */
  gender: Gender | null;
  /** Null counts as tracking. */
  goal: UserGoal | null;
  birthDate: string | null;
  onboardingCompletedAt: string | null;
  createdAt: string;
}

export const asUser = record<User>({
  id: needed(text),
  email: or(text, ''),
  displayName: text,
  avatarUrl: text,
  gravatarUrl: text,
  gender: oneOf(Gender),
  goal: oneOf(UserGoal),
  birthDate: text,
  onboardingCompletedAt: text,
  createdAt: or(text, ''),
});

export interface AuthTokens {
  accessToken: string;
  refreshToken: string;
}

export interface AuthResult {
  user: User;
  tokens: AuthTokens;
  isNewUser?: boolean;
}

export interface LoginBody {
  email: string;
  password: string;
}

export interface RegisterBody extends LoginBody {
  /** Left out when she gives none. */
  displayName?: string;
}

export interface OAuthBody {
  idToken: string;
  /** Apple tells it once, with the first sign-in. */
  fullName?: string;
}

/** What Telegram's login widget hands over, under Telegram's own names. */
export interface TelegramLoginBody {
  id: number;
  first_name: string;
  last_name?: string;
  username?: string;
  photo_url?: string;
  auth_date: number;
  hash: string;
}

export interface TelegramCompleteBody {
  telegramId: string;
  email?: string;
  password?: string;
  displayName?: string;
  linkExisting?: boolean;
}

export interface ResetPasswordBody {
  email: string;
  code: string;
  newPassword: string;
}

export interface ChangePasswordBody {
  currentPassword: string;
  newPassword: string;
}

export const currentUserQuery = queryOptions({
  queryKey: CURRENT_USER_KEY,
  queryFn: () => read('/auth/me', needed(asUser)),
  staleTime: StaleTimes.SEMI_STATIC,
});

export const useCurrentUser = (enabled = true) => useQuery({ ...currentUserQuery, enabled });

export const useRegister = () => useSignIn<RegisterBody>('/auth/register');
export const useLogin = () => useSignIn<LoginBody>('/auth/login');
export const useGoogleLogin = () => useSignIn<OAuthBody>('/auth/oauth/google');
export const useAppleLogin = () => useSignIn<OAuthBody>('/auth/oauth/apple');
export const useTelegramLogin = () => useSignIn<TelegramLoginBody>('/auth/oauth/telegram');
export const useTelegramComplete = () => useSignIn<TelegramCompleteBody>('/auth/oauth/telegram/complete');

/** The token of a session that she has left. It is missing when the phone couldn't read it. */
export type LastToken = Partial<Pick<AuthTokens, 'refreshToken'>>;

/** Ends on the service the session that she has left. */
export async function logout(token: LastToken): Promise<void> {
  const { headers, refreshToken } = await renew(token);
  await apiClient.post('/auth/logout', { refreshToken }, { headers });
}

/** Ends her sessions on every device. */
export async function logoutAll(token: LastToken): Promise<void> {
  const { headers } = await renew(token);
  await apiClient.post('/auth/logout-all', undefined, { headers });
}

/** The phone has dropped her tokens by now. The calls that end her session get a new one first. */
async function renew(token: LastToken) {
  const { data } = await apiClient.post<AuthTokens>('/auth/refresh', token);
  return { refreshToken: data.refreshToken, headers: { Authorization: `Bearer ${data.accessToken}` } };
}

export const useVerifyEmail = () =>
  useRequest((body: { userId: string; code: string }) => send('/auth/verify-email', body));

export const useResendVerification = () => useRequest(() => send('/auth/verify-email/resend'));

export const useForgotPassword = () =>
  useRequest((body: { email: string }) => send('/auth/forgot-password', body));

export const useResetPassword = () =>
  useRequest((body: ResetPasswordBody) => send('/auth/reset-password', body));

export const useChangePassword = () =>
  useRequest((body: ChangePasswordBody) => send('/auth/change-password', body));

export const useUploadAvatar = () =>
  useChange(
    'avatar',
    (avatar: LocalFile) => upload<User>({ method: 'PATCH', url: '/users/me/avatar', fields: { avatar } }),
    { write: writeUser },
  );

export const useDeleteAvatar = () =>
  useChange('avatar', async () => (await apiClient.delete<User>('/users/me/avatar')).data, {
    write: writeUser,
  });

const useSignIn = <Body>(url: string) =>
  useRequest(async (body: Body) => (await apiClient.post<AuthResult>(url, body)).data);

const send = async (url: string, body?: object): Promise<void> => void (await apiClient.post(url, body));

function writeUser(cache: QueryClient, user: User): void {
  cache.setQueryData(currentUserQuery.queryKey, asUser(user) ?? undefined);
}

/** What she has just chosen shows before her record has been read again. */
export function patchUser(cache: QueryClient, change: Partial<User>): void {
  cache.setQueryData(currentUserQuery.queryKey, (user) => user && { ...user, ...change });
}
