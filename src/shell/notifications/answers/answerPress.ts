import { ensureAuthToken } from '@ambrel/api-client';
import { QuickLogValue } from '@ambrel/domain';

import {
  onNotificationPress,
  pressOfTask,
  remindLater,
  takeBackNotification,
} from '@/platform/notifications';
import type { NotificationPress } from '@/platform/pushNotificationData';
import { connectSession } from '@/session';
import { handleOnce } from '../handleOnce';
import { textOf } from '../textOf';
import { CATEGORY_QUICK_LOG_ACTION } from './categories';
import { answerOperations, type AnswerOperations } from './operations';

const SNOOZE_SECONDS = 30 * 60;

/** Answers each press on a button, whatever the app shows meanwhile. Returns what ends it. */
export const setupQuickLogResponseHandler = (operations?: AnswerOperations): (() => void) =>
  onNotificationPress((press) => void answerPress(press, operations));

/** The same for a press while the app is away or closed. */
export async function answerPressOfTask(payload: unknown): Promise<void> {
  const press = pressOfTask(payload);
  if (press) await answerPress(press);
}

/** Does what a button promises, without opening the app. A tap on the notification itself is none of its business. */
export async function answerPress(press: NotificationPress, operations = answerOperations): Promise<void> {
  const answer = answerOf(press, operations);
  if (!answer) return;
  try {
    await handleOnce(press, async () => {
      await answer.give();
      await takeBackNotification(press.notificationId).catch(() => {});
    });
  } catch (failure) {
    // Only the message: the failure of a request carries her token.
    console.warn(`[QuickLog] ${answer.complaint}:`, failure instanceof Error ? failure.message : failure);
  }
}

interface Answer {
  give: () => Promise<void>;
  complaint: string;
}

function answerOf(press: NotificationPress, operations: AnswerOperations): Answer | null {
  const { category, action, data } = press;
  if (!category || !action) return null;

  const isReminder = category === 'pill_reminder' || category === 'medication_reminder';
  if (isReminder && action === 'SNOOZE') {
    return { give: () => snooze(press), complaint: 'Failed to schedule snoozed notification' };
  }
  switch (category) {
    case 'medication_reminder': {
      const medicationId = textOf(data.medicationId);
      if (action !== 'TAKEN' || !medicationId) return null;
      const intake = { medicationId, date: textOf(data.medicationDate) };
      return inSession('Failed to log medication intake', () => operations.logMedicationIntakeFn(intake));
    }
    case 'engagement_check': {
      const type = textOf(data.notificationType);
      if (!type || (action !== 'KEEP' && action !== 'TURN_OFF')) return null;
      const { onEngagementKeep, onEngagementTurnOff } = operations;
      return inSession('Failed to handle engagement action', () =>
        action === 'KEEP' ? onEngagementKeep(type) : onEngagementTurnOff(type),
      );
    }
    default: {
      const logged = CATEGORY_QUICK_LOG_ACTION.get(category);
      const value = Object.values(QuickLogValue).find((known) => known === action);
      if (!logged || !value) return null;
      return inSession('Failed to log action', () => operations.quickLogFn({ action: logged, value }));
    }
  }
}

/** The phone may have started the app for this press alone. Then nobody has brought back her session yet. */
const inSession = (complaint: string, request: () => Promise<void>): Answer => ({
  complaint,
  async give() {
    connectSession();
    await ensureAuthToken();
    await request();
  },
});

const snooze = ({ title, body, category, data }: NotificationPress) =>
  remindLater(
    { title: title || 'Reminder', body: body || 'Time to take your medication', category, data },
    SNOOZE_SECONDS,
  );
