import { memo } from "react";
import { Canvas } from "@/icons/canvas";
import type { GridFrame } from "@/state/cameras/zones";
import { theme } from "@/theme/theme";
import type { Size } from "./geometry";

interface TilesProps {
  grid: Size;
  unit: Size;
  zones: readonly GridFrame[];
}

/** Shades what no zone holds. The zones are clear windows. */
export const Tiles = memo(({ grid, unit, zones }: TilesProps) => {
  const width = grid.width * unit.width;
  const height = grid.height * unit.height;
  const cells = Array.from({ length: grid.width * grid.height }, (_, place) => ({
    x: place % grid.width,
    y: Math.floor(place / grid.width),
  }));
  const isShaded = ({ x, y }: { x: number; y: number }) =>
    !zones.some((zone) => x >= zone.x && x < zone.x + zone.width && y >= zone.y && y < zone.y + zone.height);
  const path = cells
    .filter(isShaded)
    .map(({ x, y }) => `M${x * unit.width} ${y * unit.height}h${unit.width}v${unit.height}h${-unit.width}z`)
    .join("");
  return (
    <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`} style={{ position: "absolute" }}>
      <path
        d={path}
        fill={theme.colors.black}
        fillOpacity={0.6}
        stroke={theme.colors.white}
        strokeOpacity={0.2}
        strokeWidth={0.25}
      />
    </Canvas>
  );
});
