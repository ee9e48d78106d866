/** What a notification carries besides its text. It comes from outside, so nothing in it is sure to be a text. */
export interface PushNotificationData {
  type?: unknown;
  /** Of somebody who signs in on the web, with the type "login_code". */
  code?: unknown;
}
