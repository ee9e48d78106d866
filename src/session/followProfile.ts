import { currentUserQuery, queryClient, type User } from '@ambrel/api-client';
import { hashKey } from '@tanstack/react-query';

import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';

const PROFILE = hashKey(currentUserQuery.queryKey);

/** A profile that is fetched after the sign-in may bring a new goal, and with it another Today tab. */
export function followProfile(): () => void {
  return queryClient.getQueryCache().subscribe((event) => {
    const isFetched = event.type === 'updated' && event.action.type === 'success';
    if (!isFetched || event.query.queryHash !== PROFILE) return;

    const profile: User | undefined = event.query.state.data;
    const { user } = useAuthStore.getState();
    if (!profile || profile === user || profile.id !== user?.id) return;
    useAuthStore.setState({ user: profile });
    void authStorage.cacheUserProfile(profile); // the next start may be without the service
  });
}
