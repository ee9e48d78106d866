import { apiClient } from './client';

/**
 * The answer to a GET. A record that doesn't exist is an empty answer; it must reach the cache as null, because the
 * query library takes undefined for a failure.
 */
export async function read<Answer>(url: string, params?: object): Promise<Answer> {
  const { data } = await apiClient.get<Answer | '' | undefined>(url, { params });
  return (data === '' || data === undefined ? null : data) as Answer;
}
