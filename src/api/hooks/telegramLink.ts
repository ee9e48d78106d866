import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange, useRequest } from '../changes';
import { apiClient } from '../client';
import { TELEGRAM_KEY } from '../queryKeys';
import { read } from '../read';
import { flag, needed, record, text } from '../records';

export interface TelegramLinkStatus {
  /** A Telegram chat gets her reminders. */
  linked: boolean;
  username: string | null;
}

const asStatus = record<TelegramLinkStatus>({ linked: flag, username: text });

const telegramLinkQuery = queryOptions({
  queryKey: TELEGRAM_KEY,
  queryFn: () => read('/auth/telegram/status', needed(asStatus)),
});

export const useTelegramLinkStatus = () => useQuery(telegramLinkQuery);

/** Answers with a link to our bot. The chat is linked once she has opened it and pressed start there. */
export const useGenerateTelegramLink = () =>
  useRequest(async () => (await apiClient.post<{ deepLink: string }>('/auth/telegram/link-token')).data);

export const useUnlinkTelegram = () =>
  useChange('telegramLink', async () => void (await apiClient.post('/auth/telegram/unlink')), {
    write: (cache) => cache.setQueryData(telegramLinkQuery.queryKey, { linked: false, username: null }),
  });
