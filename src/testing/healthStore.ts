import { HEALTH_STORE_KEY, type HealthStoreContent } from '@/platform/healthStore.web';

const entries = new Map<string, string>();

/** Gives the phone of the test health data, as a developer does in the browser. Without it the phone has none. */
export function fillHealthStore(content: Partial<HealthStoreContent>): void {
  Object.assign(globalThis, {
    localStorage: {
      getItem: (key: string) => entries.get(key) ?? null,
      setItem: (key: string, value: string) => entries.set(key, value),
    },
  });
  entries.set(HEALTH_STORE_KEY, JSON.stringify(content));
}

export const writtenHealthRecords = (): object[] =>
  JSON.parse(entries.get(HEALTH_STORE_KEY) ?? '{}').written ?? [];
