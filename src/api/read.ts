import { apiClient } from './client';
import { isMissing, type Reader } from './records';

/**
 * The answer to a GET, as its record's table reads it. A record that doesn't exist is an empty answer; it must reach the
 * cache as null, because the query library takes undefined for a failure.
 */
export async function read<Answer>(url: string, as: Reader<Answer>, params?: object): Promise<Answer> {
  const { data } = await apiClient.get<unknown>(url, { params });
  return readAnswer(data, as);
}

/** The same for the answer to anything else. */
export function readAnswer<Answer>(data: unknown, as: Reader<Answer>): Answer {
  const answer = as(data);
  if (isMissing(answer)) throw new Error("The service's answer can't be read");
  return answer;
}
