import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { messages } from "./messages";
import { ZoomView } from "./zoom-view";

interface VideoTouchResponderProps {
  /** A screen reader is on: the whole picture is one button. */
  a11yMode: boolean;
  onPress: () => void;
  isLandscape: boolean;
  isZoomBlocked: boolean;
  /** There is no picture, so that nothing can be enlarged. */
  isTransparent: boolean;
  onScaleChanged: (scale: number) => void;
  children: ReactNode;
}

/** Takes the touches of a recording. */
export function VideoTouchResponder(props: VideoTouchResponderProps) {
  const { a11yMode, onPress, isZoomBlocked, isTransparent, onScaleChanged, children } = props;
  if (a11yMode) {
    return (
      <Touchable
        a11y={{ label: messages.a11yEventPlayback, role: "button" }}
        onPress={onPress}
        style={styles.area}
      >
        {children}
      </Touchable>
    );
  }
  return (
    <ZoomView
      label={messages.a11yEventPlayback}
      hint={messages.a11yShowControls}
      isZoomBlocked={isZoomBlocked || isTransparent}
      onPress={onPress}
      onScaleChanged={onScaleChanged}
    >
      {children}
    </ZoomView>
  );
}

const styles = StyleSheet.create({ area: { position: "absolute", inset: 0 } });
