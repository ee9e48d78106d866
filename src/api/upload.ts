import { toFormPart } from '@/platform/formPart';
import type { LocalFile } from '@/platform/localFile';
import { apiClient } from './client';

const TIME_LIMIT_MS = 60_000; // a picture on a slow connection takes longer than a question

interface Upload {
  method?: 'POST' | 'PATCH';
  url: string;
  /** The form's fields, in the order in which they are sent. */
  fields: Record<string, LocalFile | string>;
}

/** Sends files and texts as one form. */
export async function upload<Answer>({ method = 'POST', url, fields }: Upload): Promise<Answer> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (typeof value === 'string') form.append(name, value);
    else form.append(name, await toFormPart(value), value.name);
  }
  const { data } = await apiClient.request<Answer>({
    method,
    url,
    data: form,
    // in the browser the client takes this header out again, and the browser writes it with the form's boundary
    headers: { 'Content-Type': 'multipart/form-data' },
    timeout: TIME_LIMIT_MS,
  });
  return data;
}
