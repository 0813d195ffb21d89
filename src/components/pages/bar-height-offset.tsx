import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useStatusBarHeight } from "@/components/layout/status-bar";

interface ScreenWrapperProps {
  /** A function gets the height of the status bar, so that it can keep out of its way. */
  children?: ReactNode | ((statusBarHeight: number) => ReactNode);
  padding?: number;
}

/** Pulls a screen up under the status bar, so that a picture can run to the top edge. */
export function ScreenWrapperWithBarHeightOffset({ children, padding = 0 }: ScreenWrapperProps) {
  const height = useStatusBarHeight();
  return (
    <View style={[styles.page, { marginTop: padding - height }]}>
      {typeof children === "function" ? children(height) : children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
