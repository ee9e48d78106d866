import { HEALTH_STORE_KEY, type HealthStoreContent } from '@/platform/healthStore.web';
import { plainStore } from '@/platform/plainStore';

const entries = new Map<string, string>();

/**
 * Gives the phone of the test health data, as a developer does in the browser. Without it the phone has none. Nobody has
 * connected it yet.
 */
export function fillHealthStore(content: Partial<HealthStoreContent>): void {
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => entries.get(key) ?? null,
      setItem: (key: string, value: string) => entries.set(key, value),
    },
  });
  entries.set(HEALTH_STORE_KEY, JSON.stringify(content));
  void plainStore.remove('health_account');
}

export const writtenHealthRecords = (): object[] =>
  JSON.parse(entries.get(HEALTH_STORE_KEY) ?? '{}').written ?? [];
