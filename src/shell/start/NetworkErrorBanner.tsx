import { useEffect, useRef } from 'react';

import { useI18nContext } from '@/i18n';
import { watchReachability } from '@/platform/network';
import { useIsShut } from '@/platform/shut';
import { useSnackbar } from '@/ui';

/** Renders nothing itself: it tells her when the connection goes and when it is back. */
export function NetworkErrorBanner() {
  useNetworkError();
  return null;
}

function useNetworkError(): void {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const wasReachable = useRef<boolean>(undefined); // unknown until the first report
  const isShut = useIsShut();

  useEffect(() => {
    if (isShut) return; // toasts wait until it opens, and by then only the last report would be true
    return watchReachability((isReachable) => {
      const hasChanged = wasReachable.current !== undefined && wasReachable.current !== isReachable;
      wasReachable.current = isReachable;
      if (!hasChanged) return;

      if (isReachable) show({ type: 'success', message: t('error.backOnline'), duration: 2000 });
      else show({ type: 'warning', message: t('error.noInternet'), duration: 4000 });
    });
  }, [t, show, isShut]);
}
