import { useEffect, useState } from 'react';

import { plainStore } from '@/platform/plainStore';

type Place = 'calendar:lastPartnerId' | 'trends:lastPartnerId';

/** Whom he looked at last in a place of the app. Without an answer of the phone, the first of his list will do. */
export function useRememberedPartner(place: Place, { isWanted = true } = {}) {
  const [id, setId] = useState<string | null>(null);
  useEffect(() => {
    // whom he has picked meanwhile stays
    if (isWanted)
      plainStore.get(place).then(
        (stored) => setId((picked) => picked ?? stored),
        () => {},
      );
  }, [place, isWanted]);

  const remember = (partnerId: string) => {
    setId(partnerId);
    void plainStore.set(place, partnerId).catch(() => {});
  };
  return { id, remember };
}
