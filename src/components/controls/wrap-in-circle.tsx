import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { LayoutAware } from "@/components/layout-aware/layout-aware";
import { size, theme } from "@/theme/theme";

interface WrapInCircleProps {
  children?: ReactNode;
  color?: string;
}

/** Puts its content on a round background. */
export const WrapInCircle = ({ children, color = theme.colors.white }: WrapInCircleProps) => (
  <LayoutAware
    render={({ layout: { width, height }, onLayout }) => (
      <View
        onLayout={onLayout}
        style={[styles.box, { borderRadius: Math.max(width, height) / 2, backgroundColor: color }]}
      >
        {children}
      </View>
    )}
  />
);

const styles = StyleSheet.create({ box: { padding: size.ss3 } });
