// The camera, the picture library and other people's sign-ins are apps of their own: asking them sends ours to the
// background, though she has not left it.

const MAX_DURATION_MS = 5 * 60_000;

let startedAt: number | null = null;

/** Waits for another app's answer. */
export async function askOtherApp<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const start = Date.now();
  startedAt = start;
  try {
    return await ask();
  } finally {
    if (startedAt === start) startedAt = null;
  }
}

/** Tells, once she is back, whether she had only been in the other app that was asked. */
export function watchOtherApp(): () => boolean {
  const start = startedAt;
  return () => start !== null && Date.now() - start < MAX_DURATION_MS;
}
