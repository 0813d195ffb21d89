import { lazy, memo, Suspense } from "react";
import { View } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { isQAMode } from "@/components/accessibility/qa-mode";
import { theme } from "@/theme/theme";
import { Canvas } from "./canvas";
import { getIconComponent, hasGlyph, type IconType } from "./glyphs";

/** The side of each icon size, in layout pixels. */
export const iconSizePx = {
  XSMALL: 12,
  SMALL: 16,
  SNORMAL: 20,
  NORMAL: 24,
  LARGE: 32,
  XLARGE: 40,
  XXLARGE: 64,
};

interface IconProps {
  type?: IconType;
  size?: keyof typeof iconSizePx;
  colour?: string;
  secondaryColour?: string;
  /** In units of the 24-unit grid. Without it, lines are 1.5 pixels thick at every size. */
  strokeWidth?: number;
  accessible?: boolean;
  accessibilityLabel?: SpokenText;
  /** The first part of the test id. */
  qaPrefix?: string;
}

/** Most icons stand beside a text that speaks for them. They are many, so that silence must cost nothing. */
function getSpokenProps({ type, accessible = true, accessibilityLabel, qaPrefix = "" }: IconProps) {
  if (!accessible || !(accessibilityLabel || isQAMode())) return {};
  return getA11yQAProps({ label: accessibilityLabel }, qaPrefix, "svg-icon", type ?? "");
}

function drawIcon(props: IconProps) {
  const { type = "GENERIC_TEMP", size = "NORMAL", colour = theme.colors.slate, secondaryColour } = props;
  const px = iconSizePx[size];
  const strokeWidth = props.strokeWidth || (1.5 * iconSizePx.NORMAL) / px;
  const { accessibilityLabel: label, testID } = getSpokenProps(props);
  const glyph = getIconComponent(type, { colour, secondaryColour, strokeWidth });
  // Shapes are plain elements; a component is a layout of its own, with a badge that reaches out of the square.
  if (typeof glyph?.type === "function") {
    return (
      <View role={label ? "img" : undefined} aria-label={label} testID={testID}>
        {glyph}
      </View>
    );
  }
  return (
    <Canvas key={type} size={px} label={label} testID={testID}>
      {glyph}
    </Canvas>
  );
}

/** Stands for an icon that is wanted before the signed-in app has brought all glyphs. */
const LateIcon = lazy(async () => {
  await import("./all-glyphs").catch(() => {});
  return { default: drawIcon };
});

/** One glyph in a square. */
export const Icon = memo(function Icon(props: IconProps) {
  if (hasGlyph(props.type ?? "GENERIC_TEMP")) return drawIcon(props);
  return (
    <Suspense fallback={drawIcon(props)}>
      <LateIcon {...props} />
    </Suspense>
  );
});
