import { useState, type ReactNode } from 'react';
import { Modal, StyleSheet, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { useIsShut } from '@/platform/shut';
import { HiddenWhileShut } from './HiddenWhileShut';
import { OverlayToasts } from './ToastLayer';

interface LayerProps extends Pick<ModalProps, 'animationType'> {
  /** Asked for by the back button and the Escape key. */
  onClose: () => void;
  children: ReactNode;
}

interface OverlayProps extends LayerProps {
  visible: boolean;
}

/**
 * A layer over the whole app. It is a window of its own, which gestures and toasts don't reach from below, so it brings
 * theirs along. It is mounted only while it shows: the browser stacks layers in the order in which they were mounted.
 */
export function Overlay({ visible, ...props }: OverlayProps) {
  return visible ? <OpenOverlay {...props} /> : null;
}

function OpenOverlay({ children, ...props }: LayerProps) {
  const isShut = useIsShut();
  const [isWaiting, setIsWaiting] = useState(isShut); // it would open above the lock, and take every press on it
  if (isWaiting && !isShut) setIsWaiting(false);
  if (isWaiting) return null;
  return (
    <Layer {...props}>
      <HiddenWhileShut>{children}</HiddenWhileShut>
      <OverlayToasts />
    </Layer>
  );
}

/** Lies over all others, so that no press, no key and no screen reader gets past it. */
export const LockOverlay = (props: LayerProps) => <Layer {...props} />;

const Layer = ({ onClose, animationType, children }: LayerProps) => (
  <Modal
    visible
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType={animationType}
    onRequestClose={onClose}>
    <GestureHandlerRootView style={styles.fill}>{children}</GestureHandlerRootView>
  </Modal>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
