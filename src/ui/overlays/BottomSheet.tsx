import type { ReactNode } from 'react';

import { SheetPanel } from './SheetPanel';

export interface BottomSheetProps {
  visible: boolean;
  /** Called when she closes the sheet, which stays until `visible` is false. */
  onClose: () => void;
  title?: string;
  /** Of a sheet that shows one thing after the other: each begins at its top. */
  page?: number;
  /** For sheets with text fields: lifts them above the keyboard. */
  keyboardAware?: boolean;
  children?: ReactNode;
}

/** A panel that rises from the bottom edge, for what should not leave the screen below. A closed one costs nothing. */
export function BottomSheet(props: BottomSheetProps) {
  return props.visible ? <SheetPanel {...props} /> : null;
}
