import { useCurrentUser, useNotifications, usePreferences } from '@ambrel/api-client';

/** What the settings as a whole wait for, and what they do without an answer. */
export function useProfileScreen() {
  const user = useCurrentUser();
  const preferences = usePreferences();
  const notifications = useNotifications({ limit: 10 });
  const queries = [user, preferences, notifications];

  return {
    preferences: preferences.data,
    userLoading: user.isLoading,
    prefsLoading: preferences.isLoading,
    // What is known stays on screen when it can't be refreshed: she must be able to lock the app or to leave it.
    isError: queries.some((query) => query.isLoadingError) && !queries.some((query) => query.isLoading),
    refetch: () => Promise.all(queries.map((query) => query.refetch())),
  };
}
