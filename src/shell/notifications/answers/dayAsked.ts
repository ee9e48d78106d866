import { formatDate, isRealDay, QuickLogAction } from '@ambrel/domain';

import type { NotificationPress } from '@/platform/pushNotificationData';
import { textOf } from '../textOf';

/** These belong to a day, as a medication does. All others ask how it is now: she speaks of the day on which she answers. */
const OF_DAY_ASKED = [QuickLogAction.PILL_TAKEN, QuickLogAction.SEX];

/** The day that an answer counts for. */
export const dayOfAnswer = (action: QuickLogAction, press: NotificationPress): string =>
  OF_DAY_ASKED.includes(action) ? dayAsked(press) : formatDate(new Date());

/**
 * The day on which she was asked, though she may answer after midnight or from another time zone. What the app shows itself
 * carries its day, also when it comes once more, and for a dose the service may name it.
 */
export function dayAsked({ data, shownAt }: NotificationPress): string {
  const day = textOf(data.medicationDate) ?? textOf(data.day);
  const asked = day && isRealDay(day) ? day : formatDate(new Date(shownAt));
  const today = formatDate(new Date());
  return asked < today ? asked : today; // flown west, she may find that day still to come, and would miss its pill
}
