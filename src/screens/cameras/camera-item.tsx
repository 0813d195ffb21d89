import { memo, type ReactNode, type Ref } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { CameraMedia, type CameraMediaHandle, type CameraMediaProps } from "@/parts/cameras/camera-media";
import { getIsFullscreen } from "@/state/camera-live/selectors";
import { size } from "@/theme/theme";

/** What lies between two cameras side by side. */
export const itemPadding = size.ss4;

interface CameraWrapperProps {
  shouldRoundCorners?: boolean;
  children: ReactNode;
}

/** The frame of one camera. */
export const CameraWrapper = ({ shouldRoundCorners = false, children }: CameraWrapperProps) => (
  <View style={[styles.wrapper, shouldRoundCorners && styles.round]}>{children}</View>
);

interface CameraItemProps extends Omit<CameraMediaProps, "isLandscape" | "ref"> {
  shouldRoundCorners?: boolean;
  cameraRef?: Ref<CameraMediaHandle>;
}

/** One camera of a page. */
export const CameraItem = memo(({ shouldRoundCorners, cameraRef, ...media }: CameraItemProps) => (
  <CameraWrapper shouldRoundCorners={shouldRoundCorners}>
    <CameraMedia {...media} ref={cameraRef} isLandscape={useSelector(getIsFullscreen)} />
  </CameraWrapper>
));

const styles = StyleSheet.create({
  wrapper: { height: "100%", overflow: "hidden" },
  round: { marginHorizontal: itemPadding / 2, borderRadius: size.br1 },
});
