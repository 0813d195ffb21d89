import { curveBasis, line } from "d3-shape";

// Of the drawing of the tank, in its own units.

export const WIDTH = 94;
export const HEIGHT = 360;

/** How high so many per cent of a full tank stand. */
export const getLevelHeight = (level: number) => (level * HEIGHT) / 100;

type Point = [x: number, y: number];
interface Wave {
  solid: Point[];
  translucent: Point[];
}

/** Two waves over each other, from the right edge to the left. */
export function getWarmWaterPoints(height: number): Wave {
  const y = HEIGHT - height;
  return {
    solid: [
      [WIDTH, y],
      [60, y + 7],
      [35, y - 5],
      [0, y],
    ],
    translucent: [
      [WIDTH, y],
      [50, y - 3],
      [35, y + 7],
      [0, y],
    ],
  };
}
export function getBoostWaterPoints(height: number): Wave {
  const y = HEIGHT - height;
  return {
    solid: [
      [WIDTH, y],
      [65, y - 5],
      [35, y + 7],
      [0, y],
    ],
    translucent: [
      [WIDTH, y],
      [50, y + 2],
      [35, y - 2],
      [0, y],
    ],
  };
}

const drawCurve = line().curve(curveBasis);
/** The water below a wave. */
export const getWaterPath = (points: Point[]) => `${drawCurve(points)}L0,${HEIGHT}L${WIDTH},${HEIGHT}Z`;

/** Maps one range onto another. */
export const getGradientPercentage = (
  value: number,
  outMin: number,
  outMax: number,
  inMin: number,
  inMax: number,
) => ((outMax - outMin) * (value - inMin)) / (inMax - inMin) + outMin;
