import { useRouter, type Href } from 'expo-router';
import { useEffect } from 'react';

import { findLostPicture } from '@/platform/lostPicture';
import { pendingPicture } from '@/platform/picturePicker';

/** Leads her back to where she was when the phone ended the app while she took a picture. */
export function useReturnWithPicture(): void {
  const router = useRouter();
  useEffect(() => {
    void findLostPicture(pendingPicture).then((screen) => screen && router.push(screen as Href));
  }, [router]);
}
