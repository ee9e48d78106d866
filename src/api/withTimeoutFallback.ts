interface BoundedWait<Value> {
  promise: Promise<Value>;
  ms: number;
  fallback: Value;
}

/** Waits for an answer, but not for ever: a late or failed one is replaced by the fallback. Never rejects. */
export function withTimeoutFallback<Value>({ promise, ms, fallback }: BoundedWait<Value>): Promise<Value> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(fallback), ms);
    promise.then(resolve, () => resolve(fallback)).finally(() => clearTimeout(timer));
  });
}
