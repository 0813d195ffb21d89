import { memo } from "react";
import { theme } from "@/theme/theme";
import { Canvas } from "./canvas";
import { glyphs, type IconType } from "./glyphs";

const iconSizePx = { XSMALL: 12, SMALL: 16, SNORMAL: 20, NORMAL: 24, LARGE: 32, XLARGE: 40, XXLARGE: 64 };

interface IconProps {
  type: IconType;
  size?: keyof typeof iconSizePx;
  colour?: string;
}

/** A glyph whose lines are 1.5 pixels thick at every size. */
export const Icon = memo(function Icon({ type, size = "NORMAL", colour = theme.colors.slate }: IconProps) {
  const px = iconSizePx[size];
  return (
    <Canvas size={px}>
      <path
        d={glyphs[type]}
        fill="none"
        stroke={colour}
        strokeWidth={(1.5 * iconSizePx.NORMAL) / px}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Canvas>
  );
});
