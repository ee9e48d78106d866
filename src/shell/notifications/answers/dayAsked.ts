import { formatDate, isRealDay } from '@ambrel/domain';

import type { NotificationPress } from '@/platform/pushNotificationData';
import { textOf } from '../textOf';

/**
 * The day that an answer counts for: the one on which she was asked, though she may answer after midnight or from another
 * time zone. What the app shows itself carries its day, also when it comes once more, and for a dose the service may name it.
 */
export function dayAsked({ data, shownAt }: NotificationPress): string {
  const day = textOf(data.medicationDate) ?? textOf(data.day);
  const asked = day && isRealDay(day) ? day : formatDate(new Date(shownAt));
  const today = formatDate(new Date());
  return asked < today ? asked : today; // flown west, she may find that day still to come, and would miss its pill
}
