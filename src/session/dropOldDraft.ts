import { plainStore } from '@/platform/plainStore';

export const DRAFT_LIFETIME_MS = 24 * 60 * 60 * 1000;

/** A day that she began to log and never saved can be read on the phone, so no start after its time leaves it there. */
export async function dropOldDraft(): Promise<void> {
  const stored = await plainStore.get('ambrel:log-draft').catch(() => null);
  if (stored !== null && !(ageOf(stored) <= DRAFT_LIFETIME_MS)) await plainStore.remove('ambrel:log-draft');
}

/** Not a number for what is no draft. */
function ageOf(stored: string): number {
  try {
    return Date.now() - JSON.parse(stored).savedAt;
  } catch {
    return NaN;
  }
}
