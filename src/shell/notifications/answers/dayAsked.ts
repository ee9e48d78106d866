import { formatDate, isRealDay } from '@ambrel/domain';

import type { NotificationPress } from '@/platform/pushNotificationData';
import { textOf } from '../textOf';

/**
 * The day that an answer counts for: the one on which she was asked, though she may answer after midnight or from another
 * time zone. What the app shows itself carries its day, also when it comes once more.
 */
export function dayAsked({ data, shownAt }: NotificationPress): string {
  const day = textOf(data.day);
  return day && isRealDay(day) ? day : formatDate(new Date(shownAt));
}
