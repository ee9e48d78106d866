/** For one answer of the phone. */
export const PATIENCE_MS = 25_000;

/** Waits for an answer, but not for ever. What it waits for is not stopped. */
export function withTimeout<Value>(promise: Promise<Value>, ms: number): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('health-sync timeout')), ms);
    promise
      .then(resolve, (failure: unknown) =>
        reject(failure instanceof Error ? failure : new Error('health-sync failed')),
      )
      .finally(() => clearTimeout(timer));
  });
}
