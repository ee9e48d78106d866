import {
  change,
  keepNotificationType,
  mutePushType,
  quickLog,
  readDay,
  type DailyLog,
} from '@ambrel/api-client';
import { QuickLogAction, type QuickLogValue } from '@ambrel/domain';

// What her answers do with the service. They need no screen, and one that is open shows the change.

interface Answer {
  action: QuickLogAction;
  value: QuickLogValue;
  date: string;
}

/**
 * What a day tells already isn't written once more: its pill would get another time, and sex count twice. She presses again
 * when an answer got lost, perhaps in another run of the app.
 */
const IS_TOLD: Partial<Record<QuickLogAction, (day: DailyLog) => boolean>> = {
  [QuickLogAction.PILL_TAKEN]: ({ contraceptionIntake }) => contraceptionIntake?.taken === true,
  [QuickLogAction.SEX]: ({ sexualActivities }) => sexualActivities.some(({ hadSex }) => hadSex),
};

export async function logAnswer(answer: Answer): Promise<void> {
  const isTold = IS_TOLD[answer.action];
  const day = isTold && (await readDay(answer.date));
  if (!day || !isTold(day)) await change('day', quickLog(answer));
}

export async function muteType(type: string): Promise<void> {
  await change('preferences', mutePushType(type));
  await keepNotificationType(type); // she has answered, and isn't asked again
}
