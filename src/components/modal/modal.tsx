import { memo, type ReactNode, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { NewsFrame } from "@/components/alert/news-frame";
import { DarkModeStatusBar, SafeView } from "@/components/layout/safe-view";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { isIos } from "@/phone/profile";
import { modalDismissed, modalShown } from "@/state/modal/actions";
import { type AnimationType, animationDuration, Layer } from "./layer";

interface ModalProps {
  visible?: boolean;
  animationType?: AnimationType;
  /** Draws no backdrop. */
  transparent?: boolean;
  /** Puts the content on a page of its own that keeps clear of what covers the screen's edges. */
  safeView?: boolean;
  onRequestClose?: () => void;
  /** It is gone. On Android it is called a first time as soon as the modal starts to go. */
  onDismiss?: () => void;
  children?: ReactNode;
}

/** Something in front of the current screen. It goes with its screen, and comes back with it. */
export const Modal = memo(function Modal(props: ModalProps) {
  const { visible = false, animationType = "slide", transparent = false, safeView = true } = props;
  const { onRequestClose, onDismiss, children } = props;
  const dispatch = useDispatch();
  const isShown = useIsScreenVisible() && visible;

  const hide = useEffectEvent(() => {
    if (!visible && !isIos()) onDismiss?.();
    dispatch(modalDismissed());
  });
  useEffect(() => {
    if (!isShown) return;
    dispatch(modalShown());
    return () => hide();
  }, [isShown, dispatch]);

  const end = () => {
    if (!visible) onDismiss?.();
  };
  return (
    <Layer
      isOpen={isShown}
      animationType={animationType}
      hasBackdrop={!transparent}
      onRequestClose={onRequestClose}
      onGone={end}
    >
      {safeView ? (
        <SafeView>
          <DarkModeStatusBar isRelative />
          <View style={[styles.content, isShown ? styles.inPlace : styles.moving]}>
            {/* What goes on in the home is told here, too: the page behind can't be seen. */}
            <NewsFrame>{children}</NewsFrame>
          </View>
        </SafeView>
      ) : (
        children
      )}
    </Layer>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1 },
  /** The page moves by itself, and is filled once it stands. */
  inPlace: {
    animationKeyframes: [{ from: { opacity: 0 } }],
    animationDelay: `${animationDuration}ms`,
    animationDuration: "100ms",
    animationFillMode: "backwards",
  },
  moving: { opacity: 0 },
});
