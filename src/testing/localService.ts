import {
  apiClient,
  configureAuth,
  currentUserQuery,
  queryClient,
  RefreshOutcome,
  type AuthResult,
  type User,
} from '@ambrel/api-client';
import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { streamingFetch } from '@/platform/streamingFetch';
import { useAuthStore } from '@/session';
import { DEMO_PASSWORD } from '../../service/seeds/demoAccounts';
import { LocalService } from '../../service/service';
import { unwatched } from './timeZoneWatch';

/**
 * The local service inside the test's own process: our hooks stay real and get real answers, only the network between
 * them is left out. `service.test.fail({...})` makes a call fail, `hold` keeps its answer back until the test has looked,
 * `service.test.requests` tells what was asked.
 */
export function startLocalService(): LocalService {
  const options = { hasTestControls: true, telegramBotSecret: 'shared with the bot', passwordCost: 2 };
  const service = unwatched(() => new LocalService(options));

  beforeAll(() => {
    apiClient.defaults.adapter = (config) => exchange(service, config);
  });
  beforeEach(() => {
    jest.mocked(streamingFetch).mockImplementation((url, init) => openStream(service, String(url), init));
    configureAuth({
      getToken: () => useAuthStore.getState().accessToken,
      refreshSession: async () => ({ outcome: RefreshOutcome.REJECTED }),
    });
    service.test.reset();
    unwatched(() => service.reset());
  });
  return service;
}

/** Signs a demo account in, as the login screen would. */
export async function signIn(email: string): Promise<void> {
  const { data } = await apiClient.post<AuthResult>('/auth/login', { email, password: DEMO_PASSWORD });
  useAuthStore.getState().setAuth(data.user, data.tokens.accessToken);
}

/** Changes her record in the app alone, for a person whom no demo account is. */
export async function pretendUser(part: Partial<User>): Promise<void> {
  const { queryKey } = currentUserQuery;
  await queryClient.cancelQueries({ queryKey });
  queryClient.setQueryData(queryKey, (user) => user && { ...user, ...part });
}

async function exchange(service: LocalService, config: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  if (config.data instanceof FormData) config.headers.delete('Content-Type'); // it comes with the form's boundary
  const response = await service.app.fetch(
    new Request(`http://localhost${new URL(apiClient.getUri(config)).pathname}${queryOf(config)}`, {
      method: config.method?.toUpperCase(),
      headers: config.headers.toJSON() as Record<string, string>,
      body: config.data,
    }),
  );
  if (response.headers.get('X-Dropped'))
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);

  const answer: AxiosResponse = {
    data: await contentOf(response, config),
    status: response.status,
    statusText: response.statusText,
    headers: Object.fromEntries(response.headers),
    config,
  };
  if (response.ok) return answer;
  throw new AxiosError(`The service answered ${response.status}`, undefined, config, null, answer);
}

const queryOf = (config: InternalAxiosRequestConfig) => new URL(apiClient.getUri(config)).search;

async function contentOf(response: Response, { responseType }: InternalAxiosRequestConfig): Promise<unknown> {
  if (response.ok && responseType === 'arraybuffer') return response.arrayBuffer();
  if (response.ok && responseType === 'blob') return response.blob();
  return response.text(); // the client reads it
}

type StreamingFetch = typeof streamingFetch;

/** An answer that is read while it arrives. An abort ends the reading with a failure, as on the phone. */
async function openStream(
  service: LocalService,
  url: string,
  { headers, signal }: NonNullable<Parameters<StreamingFetch>[1]> = {},
): ReturnType<StreamingFetch> {
  const response = await service.app.fetch(new Request(url, { headers }));
  const reader = response.body?.getReader();
  const body = new ReadableStream({
    start: (stream) => signal?.addEventListener('abort', () => stream.error(new Error('Aborted'))),
    pull: async (stream) => {
      const { done, value } = await reader!.read();
      if (done) stream.close();
      else stream.enqueue(value);
    },
  });
  return { ok: response.ok, status: response.status, body } as Awaited<ReturnType<StreamingFetch>>;
}
