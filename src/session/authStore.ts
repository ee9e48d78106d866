import {
  abandonRequests,
  addBreadcrumb,
  asUser,
  BreadcrumbCategory,
  currentUserQuery,
  queryClient,
  resetAuthFailure,
  type User,
} from '@ambrel/api-client';
import { create } from 'zustand';

import { crashReporter } from '@/platform/crashReporter';
import { useOnboardingStore } from './onboardingStore';

interface AuthState {
  /** Whose session it is. Her record is read with `useUser`. */
  userId: string | null;
  /**
   * Held in memory only. Empty in a session that was restored without the service. It outlives her sign-out until what she has
   * changed is stored.
   */
  accessToken: string | null;
  isAuthenticated: boolean;
  /** True until the restore at the start of the app has ended. */
  isLoading: boolean;
  /**
   * Signs in, and also replaces the record of the user who is signed in. One that the phone remembers is shown at once,
   * and the service is asked for it again.
   */
  setAuth: (user: User, accessToken: string, origin?: 'phone') => void;
  setAccessToken: (accessToken: string) => void;
  clearAuth: () => void;
  setLoading: (isLoading: boolean) => void;
}

/** Who is signed in. */
export const useAuthStore = create<AuthState>((set, get) => ({
  userId: null,
  accessToken: null,
  isAuthenticated: false,
  isLoading: true,

  setAuth(user, accessToken, origin) {
    const previous = get().userId;
    if (previous && previous !== user.id) {
      forgetRecords();
      useOnboardingStore.getState().reset();
    }
    if (!previous) resetAuthFailure(); // a refusal before the sign-in must not silence one after it

    crashReporter.setUser(user.id);
    addBreadcrumb({ category: BreadcrumbCategory.AUTH, message: 'login' });
    const updatedAt = origin === 'phone' ? 0 : Date.now();
    queryClient.setQueryData(currentUserQuery.queryKey, asUser(user) ?? undefined, { updatedAt });
    set({ userId: user.id, accessToken, isAuthenticated: true, isLoading: false });
  },

  setAccessToken: (accessToken) => set({ accessToken }),

  clearAuth() {
    forgetRecords();
    crashReporter.setUser(null);
    addBreadcrumb({ category: BreadcrumbCategory.AUTH, message: 'logout' });
    useOnboardingStore.getState().reset();
    set({ userId: null, accessToken: null, isAuthenticated: false, isLoading: false });
  },

  setLoading: (isLoading) => set({ isLoading }),
}));

/** The next person on this phone must not see, or save, a record of the last one. */
function forgetRecords(): void {
  crashReporter.allowReports(false); // the next person hasn't been asked
  abandonRequests();
  queryClient.clear(); // `cancelQueries` before it would hand out the old answer to whoever waits for a new one
}
