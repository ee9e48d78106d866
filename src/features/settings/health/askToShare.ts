import { watchSession } from '@ambrel/api-client';

import { untilOpen } from '@/platform/shut';

/**
 * Asks for records of hers that she wants to hand on. They may come late: the phone would open its window over the app lock,
 * or for the next person. Nothing once her session has ended.
 */
export async function askToShare<Records>(ask: () => Promise<Records>): Promise<Records | undefined> {
  const isSameSession = watchSession();
  const records = await ask();
  await untilOpen();
  return isSameSession() ? records : undefined;
}
