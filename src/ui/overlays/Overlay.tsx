import type { ReactNode } from 'react';
import { Modal, StyleSheet, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { OverlayToasts } from './ToastLayer';

interface OverlayProps extends Pick<ModalProps, 'animationType'> {
  visible: boolean;
  /** Asked for by the back button and the Escape key. */
  onClose: () => void;
  children: ReactNode;
}

/**
 * A layer over the whole app. It is a window of its own, which gestures and toasts don't reach from below, so it brings
 * theirs along. It is mounted only while it shows: the browser stacks layers in the order in which they were mounted.
 */
export function Overlay({ visible, onClose, animationType, children }: OverlayProps) {
  if (!visible) return null;
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animationType}
      onRequestClose={onClose}>
      <GestureHandlerRootView style={styles.fill}>
        {children}
        <OverlayToasts />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
