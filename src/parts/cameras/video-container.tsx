import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { lockOrientation } from "@/phone/orientation";
import { getIsLandscapeDimension } from "@/state/ui/selectors";
import { theme } from "@/theme/theme";

export type ChangeOrientation = (isLandscape: boolean) => void;

interface VideoContainerProps {
  /** Leaves the phone as it is held. */
  isLocked: boolean;
  /** Told when the user has turned the phone. */
  onOrientationChange: ChangeOrientation;
  /** Gets the way to turn the screen. */
  changeOrientationRef?: Ref<ChangeOrientation>;
  /** There is no picture that would cover it. */
  shouldRenderBackground: boolean;
  children: ReactNode;
}

const Background = ({ shouldRenderBackground, children }: Partial<VideoContainerProps>) => (
  <View style={[styles.background, shouldRenderBackground && styles.painted]}>{children}</View>
);

/** The area in which the pictures of a camera are shown. */
export function VideoContainer(props: VideoContainerProps) {
  const { isLocked, onOrientationChange, changeOrientationRef, shouldRenderBackground, children } = props;
  const isLandscape = useSelector(getIsLandscapeDimension);
  useImperativeHandle(
    changeOrientationRef,
    () => (isLandscape) => {
      if (!isLocked) lockOrientation(isLandscape ? "landscape" : "any");
    },
    [isLocked],
  );
  const tell = useEffectEvent(() => {
    if (!isLocked) onOrientationChange(isLandscape);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: told of each turn
  useEffect(() => tell(), [isLandscape]);
  return <Background shouldRenderBackground={shouldRenderBackground}>{children}</Background>;
}

const styles = StyleSheet.create({
  background: {
    width: "100%",
    height: "100%",
    justifyContent: "center",
    backgroundColor: "transparent",
    pointerEvents: "box-none",
  },
  painted: { backgroundColor: theme.colors.slate },
});
