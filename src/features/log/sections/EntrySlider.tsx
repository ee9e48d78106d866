import { use, useEffect, useRef } from 'react';
import { View } from 'react-native';

import { RevealPieceContext } from '../launcher/useReveal';
import { SeveritySlider, type SeveritySliderProps } from './SeveritySlider';

/** The slider of the mood or symptom that she has just tapped. It comes to her thumb when it stands out of sight. */
export function EntrySlider(props: SeveritySliderProps) {
  const row = useRef<View>(null);
  const revealPiece = use(RevealPieceContext);
  useEffect(() => {
    if (row.current) revealPiece(row.current);
  }, [revealPiece, props.label]);

  return (
    <View ref={row}>
      <SeveritySlider {...props} />
    </View>
  );
}
