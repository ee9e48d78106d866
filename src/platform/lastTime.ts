import { useEffect } from 'react';
import { z } from 'zod';

import { plainStore } from './plainStore';

const KEY = 'last_time';
const WRITE_AFTER_MS = 200;
const numbers = z.record(z.string(), z.number());

let held: Record<string, number> = {};
let writing: ReturnType<typeof setTimeout> | undefined;

/**
 * Numbers from the last time that she used the app, without which its first frame would look different from the second:
 * how high a card was, the day with which her weeks begin. Read at the start, and answered without waiting.
 */
export const lastTime = {
  async read(): Promise<void> {
    const stored = await plainStore.get(KEY).catch(() => null);
    if (stored) held = { ...parse(stored), ...held };
  },

  get: (name: string): number | undefined => held[name],

  set(name: string, value: number): void {
    if (held[name] === value) return;
    held[name] = value;
    writing ??= setTimeout(() => {
      writing = undefined;
      void plainStore.set(KEY, JSON.stringify(held)).catch(() => {});
    }, WRITE_AFTER_MS);
  },

  /** They end with her session. */
  forget(): void {
    clearTimeout(writing);
    writing = undefined;
    held = {};
    void plainStore.remove(KEY).catch(() => {});
  },
};

function parse(stored: string): Record<string, number> {
  try {
    return numbers.parse(JSON.parse(stored));
  } catch {
    return {};
  }
}

/** A number as it is or, until that is known, as it was last time. */
export function useLastTime(name: string, now: number | undefined): number | undefined {
  useEffect(() => {
    if (now !== undefined) lastTime.set(name, now);
  }, [name, now]);
  return now ?? lastTime.get(name);
}
