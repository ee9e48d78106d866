import { addBreadcrumb, BreadcrumbCategory } from '@ambrel/api-client';

import { secureStore } from '@/platform/secureStore';

export const READ_RETRY_WAITS_MS = [300, 700];

/** Phones refuse their secure store for a moment after a start. Rejects when it refuses for longer. */
export async function readPatiently(key: string): Promise<string | null> {
  for (const wait of READ_RETRY_WAITS_MS) {
    try {
      return await secureStore.get(key);
    } catch {
      await pause(wait);
    }
  }
  return secureStore.get(key);
}

export function warnOfSecureStore(message: string, data: Record<string, unknown>): void {
  addBreadcrumb({ category: BreadcrumbCategory.SECURE_STORE, message, level: 'warning', data });
}

export const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
