import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const PLACE = {
  position: "absolute",
  right: 0,
  bottom: 0,
  width: "100%",
  aspectRatio: "170 / 25",
  overflow: "visible",
  pointerEvents: "none",
  zIndex: 1,
} as const;

/** Blends the bottom of a hero into the white page below it. */
export const SwooshMask = () => (
  <Canvas viewBox="0 0 170 25" style={PLACE}>
    {/* It reaches below the drawing, so that no gap shows at the edge. */}
    <path fill={theme.colors.white} d="M0 14C45 30 115 26 170 0V30H0z" />
  </Canvas>
);
