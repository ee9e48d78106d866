import {
  change,
  ensureAuthToken,
  isSigningOut,
  keepNotificationType,
  takeDose,
  watchSession,
} from '@ambrel/api-client';
import { formatDate, QuickLogValue } from '@ambrel/domain';

import {
  onNotificationPress,
  pressOfTask,
  remindLater,
  takeBackNotification,
} from '@/platform/notifications';
import type { NotificationPress } from '@/platform/pushNotificationData';
import { connectSession, resumeSession } from '@/session';
import { handleOnce } from '../handleOnce';
import { hasSession } from '../hasSession';
import { textOf } from '../textOf';
import { CATEGORY_QUICK_LOG_ACTION } from './categories';
import { dayAsked, dayOfAnswer } from './dayAsked';
import { logAnswer, muteType } from './operations';
import { reply } from './reply';

const SNOOZE_SECONDS = 30 * 60;

/** Answers each press on a button, whatever the app shows meanwhile. Returns what ends it. */
export const setupQuickLogResponseHandler = (): (() => void) =>
  onNotificationPress((press) => void answerPress(press));

/** The same for a press while the app is away or closed. */
export async function answerPressOfTask(payload: unknown): Promise<void> {
  const press = pressOfTask(payload);
  if (press) await answerPress(press);
}

/** Does what a button promises, without opening the app. A tap on the notification itself is none of its business. */
export async function answerPress(press: NotificationPress): Promise<void> {
  const answer = answerOf(press);
  if (!answer) return;
  try {
    await handleOnce(press, async () => {
      await answer.advise?.(); // without waiting for the service, which may be out of reach
      await answer.give();
      await takeBackNotification(press.notificationId).catch(() => {});
    });
  } catch (failure) {
    // Only the message: the failure of a request carries her token.
    console.warn(`[QuickLog] ${answer.complaint}:`, failure instanceof Error ? failure.message : failure);
    if (isSigningOut()) return; // the sign-in screen tells whoever holds the phone, but not what
    if (await hasSession()) return; // she can press again
    await resumeSession(); // waits until all that was hers is gone, notifications too: this one would go with them
    await reply(press.notificationId, press.title, 'error.sessionExpired').catch(() => {});
    await answer.advise?.();
  }
}

interface Answer {
  give: () => Promise<void>;
  /** What she has to know at once. */
  advise?: () => Promise<void>;
  complaint: string;
}

function answerOf(press: NotificationPress): Answer | null {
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
      const asked = dayAsked(press);
      const day = asked === formatDate(new Date()) ? undefined : asked;
      return inSession('Failed to log medication intake', () =>
        change('medication', () => takeDose({ id: medicationId, day })),
      );
    }
    case 'engagement_check': {
      const type = textOf(data.notificationType);
      if (!type || (action !== 'KEEP' && action !== 'TURN_OFF')) return null;
      return inSession('Failed to handle engagement action', () =>
        action === 'KEEP' ? keepNotificationType(type) : muteType(type),
      );
    }
    default: {
      const logged = CATEGORY_QUICK_LOG_ACTION.get(category);
      const value = Object.values(QuickLogValue).find((known) => known === action);
      if (!logged || !value) return null;
      const date = dayOfAnswer(logged, press); // now: on a bad line it may be sent only after midnight
      return {
        ...inSession('Failed to log action', () => logAnswer({ action: logged, value, date })),
        advise: value === QuickLogValue.FEW ? () => adviseOnFewKicks(press) : undefined,
      };
    }
  }
}

const adviseOnFewKicks = ({ notificationId, title }: NotificationPress) =>
  reply(`${notificationId} advice`, title, 'checklist.kickCountingStart.description').catch(() => {});

/** The phone may have started the app for this press alone. Then nobody has brought back her session yet. */
const inSession = (complaint: string, request: () => Promise<unknown>): Answer => ({
  complaint,
  async give() {
    connectSession();
    const isSameSession = watchSession();
    await ensureAuthToken();
    if (!isSameSession()) throw new Error('Her session has ended'); // the next person's may have begun
    await request();
  },
});

const snooze = (press: NotificationPress) => {
  const { title, body, category, data } = press;
  return remindLater(
    {
      title: title || 'Reminder',
      body: body || 'Time to take your medication',
      category,
      data: { ...data, day: dayAsked(press) },
    },
    SNOOZE_SECONDS,
  );
};
