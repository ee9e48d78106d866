import type { Gender, UserGoal } from '@ambrel/domain';
import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { apiClient } from '../client';
import { StaleTimes } from '../queryCache';
import { read } from '../read';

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

export const currentUserQuery = queryOptions({
  queryKey: ['auth', 'me'],
  queryFn: () => read<User>('/auth/me'),
  staleTime: StaleTimes.SEMI_STATIC,
});

export const useCurrentUser = (enabled = true) => useQuery({ ...currentUserQuery, enabled });

export function useLogin() {
  return useMutation({
    mutationFn: async (body: LoginBody) => (await apiClient.post<AuthResult>('/auth/login', body)).data,
  });
}

/** Signs out on the service. Whatever it answers, nothing of the account stays in the cache. */
export function useLogout() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (body: { refreshToken?: string }) => void (await apiClient.post('/auth/logout', body)),
    onSettled: () => cache.clear(),
  });
}
