import { currentSession, isSigningOut } from '@ambrel/api-client';
import { createContext, useContext, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';

import { onShutChange } from '@/platform/shut';
import { useAuthStore } from '@/session';
import { ToastLayer, ToastsProvider } from './ToastLayer';
import type { Toast, ToastType } from './SnackbarToast';

const MAX_TOASTS = 3;

const DURATIONS: Record<ToastType, number> = { success: 3000, error: 5000, info: 3000, warning: 4000 };

export interface SnackbarOptions {
  message: string;
  type?: ToastType;
  /** Toasts of the same key merge into one. By default those that say the same. */
  key?: string;
  /** Milliseconds. */
  duration?: number;
  /** The `currentSession` in which it was begun. What ends after it is not for the next person on this phone. */
  session?: number;
}

interface Snackbar {
  show: (options: SnackbarOptions) => void;
}

const SnackbarContext = createContext<Snackbar | null>(null);

export function useSnackbar(): Snackbar {
  const snackbar = useContext(SnackbarContext);
  if (!snackbar) throw new Error('useSnackbar must be used within SnackbarProvider');
  return snackbar;
}

/** Shows short messages over everything else. Those who call it are not rendered again when a toast comes or goes. */
export function SnackbarProvider({ children }: { children: ReactNode }) {
  const [toasts, setToasts] = useState<Toast[]>([]);
  const lastId = useRef(0);

  const snackbar = useMemo<Snackbar>(
    () => ({
      show({ message, type = 'info', key = `${type}:${message}`, duration = DURATIONS[type], session }) {
        if (isSigningOut() || (session !== undefined && session !== currentSession())) return;
        const toast = { id: ++lastId.current, key, message, type, duration, count: 1, shownAt: Date.now() };
        setToasts((shown) => add(toast, shown));
      },
    }),
    [],
  );
  useEffect(() => onShutChange(() => setToasts(asIfNew)), []); // she hasn't seen them, or not for long

  // What they say is for nobody who comes after her.
  useEffect(() => useAuthStore.subscribe((now, before) => now.userId !== before.userId && setToasts([])), []);

  const remove = (id: number) => setToasts((shown) => shown.filter((toast) => toast.id !== id));

  return (
    <SnackbarContext.Provider value={snackbar}>
      <ToastsProvider toasts={toasts} onRemove={remove}>
        {children}
        <ToastLayer />
      </ToastsProvider>
    </SnackbarContext.Provider>
  );
}

const asIfNew = (toasts: Toast[]) => toasts.map((toast) => ({ ...toast, shownAt: Date.now() }));

/** The newest toast comes first. One that says the same again counts up in its place and stays for its full time. */
function add(toast: Toast, shown: Toast[]): Toast[] {
  const same = shown.find(({ key }) => key === toast.key);
  if (!same) return [toast, ...shown].slice(0, MAX_TOASTS);

  const { duration, shownAt } = toast;
  const merged = { ...same, duration, shownAt, count: same.count + 1 };
  return shown.map((other) => (other === same ? merged : other));
}
