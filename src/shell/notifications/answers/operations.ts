import { change, keepNotificationType, mutePushType, quickLog } from '@ambrel/api-client';
import type { QuickLogAction, QuickLogValue } from '@ambrel/domain';

// What her answers do with the service. They need no screen, and one that is open shows the change.

interface Answer {
  action: QuickLogAction;
  value: QuickLogValue;
  date: string;
}

export const logAnswer = (answer: Answer): Promise<void> => change('day', () => quickLog(answer));

export async function muteType(type: string): Promise<void> {
  await change('preferences', () => mutePushType(type));
  await keepNotificationType(type); // she has answered, and isn't asked again
}
