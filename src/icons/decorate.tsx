import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { css } from "@/theme/browser-styles";

type Side = "top" | "right" | "bottom" | "left";
type Offsets = Partial<Record<Side, number>>;

interface DecorateProps {
  view: ReactNode;
  /** The badge, drawn over the view. */
  withComponent: ReactNode;
  /** Where the badge sits, from the edges of the view with its padding. */
  position?: Offsets;
  /** Room for the badge beside the view. */
  padding?: Offsets;
}

const AT_CORNER: Offsets = { bottom: 0, right: 0 };
const BESIDE: Offsets = { right: 14 };

/** The side "right" becomes the style `paddingRight`. */
export const convertPaddingStyle = (padding: Offsets): ViewStyle =>
  Object.fromEntries(
    Object.entries(padding).map(([side, value]) => [
      `padding${side.charAt(0).toUpperCase()}${side.slice(1)}`,
      value,
    ]),
  );

/** Lays a badge over a corner of something. */
export const Decorate = ({ view, withComponent, position, padding }: DecorateProps) => (
  <View style={[styles.container, convertPaddingStyle(padding ?? BESIDE)]}>
    {view}
    <View style={[styles.decorator, position ?? AT_CORNER]}>{withComponent}</View>
  </View>
);

const styles = StyleSheet.create({
  container: css({ width: "fit-content" }),
  decorator: { position: "absolute" },
});
