/** What a notification carries besides its text. It comes from outside, so nothing in it is sure to be a text. */
export interface PushNotificationData {
  /** What a push says that the app shows itself, and the buttons that it gets. */
  title?: unknown;
  body?: unknown;
  category?: unknown;
  /** What it is about: a `NotificationType`, or "login_code". */
  type?: unknown;
  /** Where a tap leads, as "ambrel://log". */
  deepLink?: unknown;
  /** The medication to be taken, and the day that its intake counts for. */
  medicationId?: unknown;
  medicationDate?: unknown;
  /** The day on which it came, for an answer after midnight. The app adds it. */
  day?: unknown;
  /** The kind of notification that she is asked whether she still wants. */
  notificationType?: unknown;
  /** Of somebody who signs in on the web, with the type "login_code". */
  code?: unknown;
}

/** A press on a notification, or on one of its buttons. */
export interface NotificationPress {
  notificationId: string;
  /** When it came, in milliseconds. It also tells the notifications apart that replace each other under one id. */
  shownAt: number;
  /** The button. Null for a tap on the notification itself. */
  action: string | null;
  /** Decides which buttons it has. */
  category: string | null;
  title: string | null;
  body: string | null;
  data: PushNotificationData;
}

/** What the phone runs for each push, and for a press on a button while the app is away or closed. */
export const PRESS_TASK = 'AMBREL_NOTIFICATION_PRESS';

export interface NotificationButton {
  id: string;
  label: string;
  isDestructive?: boolean;
}

export type Reminder = Pick<NotificationPress, 'title' | 'body' | 'category' | 'data'>;
