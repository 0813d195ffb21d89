import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { isIos, phoneProfile } from "@/phone/profile";
import { windowSize } from "@/phone/window";

const readHeight = () => Math.round(phoneProfile.get().insets.top);

/** Tablets of Apple report none. */
export const useStatusBarHeight = () =>
  useSyncExternalStore(phoneProfile.subscribe, () =>
    isIos() && phoneProfile.get().isTablet ? 0 : readHeight(),
  );

/** The height for a full-height panel, measured when the app starts. */
export const SCREEN_CONTENT_HEIGHT = windowSize.get().height - (isIos() ? 0 : readHeight());

/** As tall as the window, and pulled up under what covers its top. */
export function StatusBarOffset({ topMargin, children }: { topMargin: number; children: ReactNode }) {
  const { height } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return <View style={[styles.box, { height: height + topMargin, marginTop: -topMargin }]}>{children}</View>;
}

const styles = StyleSheet.create({ box: { width: "100%" } });
