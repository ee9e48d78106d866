// What a phone must be told when the app is built for it. A browser gets the app from the service itself.

/** What is wrong with the variables of a build for phones, in words. */
export function wrongSettings({
  EXPO_PUBLIC_SERVICE_ORIGIN: service = '',
  EXPO_PUBLIC_STORAGE_ORIGIN: storage = '',
  EXPO_PUBLIC_WEB_ORIGIN: web = '',
}) {
  return [
    !service &&
      'EXPO_PUBLIC_SERVICE_ORIGIN is missing: the app would look for the service on the phone itself.',
    !web && 'EXPO_PUBLIC_WEB_ORIGIN is missing: invitations and shared links would lead to a dead address.',
    [service, storage].some((origin) => origin.startsWith('http:')) &&
      'The addresses of the service and its pictures must begin with https: Android opens no others.',
  ].filter(Boolean);
}
