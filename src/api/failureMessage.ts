import { t } from '@ambrel/domain';
import { AxiosError } from 'axios';

const UNREACHABLE = [AxiosError.ERR_NETWORK, AxiosError.ECONNABORTED, AxiosError.ETIMEDOUT];

/**
 * Screens show a failure's message as it is. So it is the service's own message, or that there is no connection,
 * instead of "Request failed with status code 401".
 */
export function failureMessage({ code, message, response }: AxiosError, locale: string): string {
  if (!response) return UNREACHABLE.includes(code ?? '') ? t(locale, 'error.noInternet') : message;

  const reason = (response.data as { message?: unknown } | null)?.message;
  return typeof reason === 'string' && reason !== '' ? reason : t(locale, 'error.generic');
}
