import { useEffect, useState } from 'react';

import { plainStore } from '@/platform/plainStore';

const DISMISSED_AT = 'update_dismissed_at';
const LIFETIME_MS = 14 * 24 * 60 * 60 * 1000;

/** A recommended update that she puts off stays away for two weeks. */
export function useUpdateDismissal() {
  const [recommendedDismissed, setRecommendedDismissed] = useState(false);

  useEffect(() => {
    readDismissal().then(
      (isDismissed) => isDismissed && setRecommendedDismissed(true),
      () => {},
    );
  }, []);

  const dismissRecommended = () => {
    setRecommendedDismissed(true);
    void plainStore.set(DISMISSED_AT, String(Date.now())).catch(() => {});
  };
  return { recommendedDismissed, dismissRecommended };
}

async function readDismissal(): Promise<boolean> {
  const stored = await plainStore.get(DISMISSED_AT);
  if (stored === null) return false;

  const isDismissed = Date.now() - parseInt(stored, 10) < LIFETIME_MS; // never so for what is no number
  if (!isDismissed) await plainStore.remove(DISMISSED_AT);
  return isDismissed;
}
