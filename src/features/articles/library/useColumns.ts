import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { useIsTablet } from '@/ui';

interface Columns {
  phone: number;
  /** At the least. */
  tablet: number;
  /** Of one column: a wide tablet shows as many as fit. */
  width: number;
}

export function useColumns({ phone, tablet, width }: Columns) {
  const isTablet = useIsTablet();
  const [room, setRoom] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const measured = nativeEvent.layout.width;
    if (Math.abs(measured - room) > 1) setRoom(measured);
  };
  return { columns: isTablet ? Math.max(tablet, Math.floor(room / width)) : phone, onLayout };
}
