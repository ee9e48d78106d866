import { useFocusEffect } from 'expo-router';
import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useId,
  useMemo,
  useState,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
} from 'react';

import { useIsShut } from '@/platform/shut';
import type { Toast } from './SnackbarToast';
import { ToastStack, type ToastStackProps } from './ToastStack';

interface Toasts {
  toasts: Toast[];
  onRemove: (id: number) => void;
  /** The open sheets and dialogs, the topmost last. */
  overlays: string[];
  enterOverlay: (id: string) => () => void;
  /** What stands at the bottom edge and must stay in sight. */
  footerHeight: number;
}

const ToastsContext = createContext<Toasts | null>(null);
/** Apart from the toasts, so that a footer isn't rendered again when one comes or goes. */
const SetFooterContext = createContext<Dispatch<SetStateAction<Footer | null>>>(() => {});

interface Footer {
  height: number;
}

type ToastsProviderProps = Pick<Toasts, 'toasts' | 'onRemove'> & { children: ReactNode };

/** Knows the toasts and who renders them: the topmost open sheet or dialog, which would hide them otherwise. */
export function ToastsProvider({ toasts, onRemove, children }: ToastsProviderProps) {
  const [overlays, setOverlays] = useState<string[]>([]);
  const [footer, setFooter] = useState<Footer | null>(null);
  const footerHeight = footer?.height ?? 0;

  const [enterOverlay] = useState(() => (id: string) => {
    setOverlays((open) => [...open, id]);
    return () => setOverlays((open) => open.filter((other) => other !== id));
  });

  const value = useMemo(
    () => ({ toasts, onRemove, overlays, enterOverlay, footerHeight }),
    [toasts, onRemove, overlays, enterOverlay, footerHeight],
  );
  return (
    <SetFooterContext.Provider value={setFooter}>
      <ToastsContext.Provider value={value}>{children}</ToastsContext.Provider>
    </SetFooterContext.Provider>
  );
}

/** Keeps toasts off a footer of this height, measured from the bottom edge, while its screen is the one that shows. */
export function useSnackbarClearance(height: number): void {
  const setFooter = useContext(SetFooterContext);
  useFocusEffect(
    useCallback(() => {
      const footer = { height };
      setFooter(footer);
      // the next screen may have named its own by now
      return () => setFooter((current) => (current === footer ? null : current));
    }, [setFooter, height]),
  );
}

/** The toasts over the app itself, while nothing lies above it. */
export function ToastLayer() {
  const context = useContext(ToastsContext);
  return context?.overlays.length === 0 ? <Stack {...context} /> : null;
}

/** The toasts over an open sheet or dialog. */
export function OverlayToasts() {
  const id = useId();
  const context = useContext(ToastsContext);
  const enterOverlay = context?.enterOverlay;

  useEffect(() => enterOverlay?.(id), [enterOverlay, id]);

  return context?.overlays.at(-1) === id ? <Stack {...context} footerHeight={0} /> : null;
}

/** Without a toast its animations aren't even loaded. */
function Stack(props: ToastStackProps) {
  const isShut = useIsShut();
  return props.toasts.length > 0 && !isShut ? <ToastStack {...props} /> : null;
}
