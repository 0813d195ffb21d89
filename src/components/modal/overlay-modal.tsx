import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { AnimationType } from "./layer";
import { Modal } from "./modal";
import { useSurfaceTap } from "./use-surface-tap";

interface OverlayModalProps {
  isModalOpen?: boolean;
  /** Called by a tap anywhere but on a control inside, too. */
  onRequestClose?: () => void;
  onDismiss?: () => void;
  animationType?: AnimationType;
  safeView?: boolean;
  children?: ReactNode;
}

/** A modal whose whole surface can be tapped to close it. */
export const OverlayModal = memo(function OverlayModal(props: OverlayModalProps) {
  const { isModalOpen, onRequestClose, onDismiss, animationType, safeView = false, children } = props;
  const surface = useSurfaceTap(onRequestClose);
  return (
    <Modal
      visible={isModalOpen}
      onRequestClose={onRequestClose}
      onDismiss={onDismiss}
      animationType={animationType}
      safeView={safeView}
    >
      <View style={styles.container} {...surface}>
        {children}
      </View>
    </Modal>
  );
});

const styles = StyleSheet.create({ container: { flex: 1 } });
