import { plainStore } from '@/platform/plainStore';

export const DRAFT_LIFETIME_MS = 24 * 60 * 60 * 1000;

/**
 * A day that she began to log and never saved can be read on the phone. So it waits for a day, and for her alone: no start
 * after its time leaves it there, and nobody else's sign-in.
 */
export async function dropOldDraft(signingIn?: string): Promise<void> {
  const stored = await plainStore.get('ambrel:log-draft').catch(() => null);
  if (stored !== null && !isAwaited(stored, signingIn)) await plainStore.remove('ambrel:log-draft');
}

function isAwaited(stored: string, signingIn: string | undefined): boolean {
  try {
    const { userId, savedAt } = JSON.parse(stored);
    return Date.now() - savedAt <= DRAFT_LIFETIME_MS && (signingIn === undefined || signingIn === userId);
  } catch {
    return false;
  }
}
