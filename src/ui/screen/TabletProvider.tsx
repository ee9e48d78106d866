import { createContext, useContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { device } from '@/platform/device';

// What kind of device it is never changes; a rotated or resized window doesn't make a phone a tablet.
const TabletContext = createContext(device.isTablet);

export function TabletProvider({ children }: { children: ReactNode }) {
  return <TabletContext.Provider value={device.isTablet}>{children}</TabletContext.Provider>;
}

export const useIsTablet = (): boolean => useContext(TabletContext);

/** A tablet that is held sideways has room for two things beside each other. */
export function useIsWideTablet(): boolean {
  const { width, height } = useWindowDimensions();
  return useIsTablet() && width > height;
}
