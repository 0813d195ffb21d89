import { BREAKPOINT_IPHONE_X, type Breakpoint } from "@/components/pages/breakpoints";

// The arch is a circle that is open at the bottom. Angles are in radians, clockwise from the middle of the opening, so
// that a touch in the opening is nearest to the end on its side.

const inRadians = (degrees: number) => (degrees * Math.PI) / 180;

const START_OFFSET = inRadians(90);
export const MIN_ANGLE = inRadians(65);
export const MAX_ANGLE = inRadians(295);
export const ARCH_SPAN = MAX_ANGLE - MIN_ANGLE;

const fillLengths: Record<Breakpoint, number> = {
  "extra-small": 477.7223815917969,
  small: 558.011962890625,
  "iphone-x": 558.011962890625,
  medium: 654.3590087890625,
  large: 684.359008789062,
};

/** The length of the whole arch. */
export const archPathFillTotalLengths = (breakpoint: string): number =>
  fillLengths[breakpoint as Breakpoint] ?? fillLengths[BREAKPOINT_IPHONE_X];

export const archRadius = (breakpoint: string) => archPathFillTotalLengths(breakpoint) / ARCH_SPAN;

interface Point {
  x: number;
  y: number;
}

/** The point of the arch at an angle, within the square that holds the arch. */
export const polarToCartesian = (angle: number, containerSize: number, radius: number): Point => ({
  x: containerSize / 2 + radius * Math.cos(angle + START_OFFSET),
  y: containerSize / 2 + radius * Math.sin(angle + START_OFFSET),
});

export const minMaxValue = (angle: number) => Math.min(Math.max(angle, MIN_ANGLE), MAX_ANGLE);

/** The angle of the arch that is nearest to a point of that square. */
export function cartesianToAngle({ x, y }: Point, containerSize: number): number {
  const angle = Math.atan2(y - containerSize / 2, x - containerSize / 2) - START_OFFSET;
  return minMaxValue(angle <= 0 ? angle + 2 * Math.PI : angle);
}

/**
 * Where a finger that moves to an angle takes the handle. One that has left the arch by an end, and crosses the opening,
 * leaves the handle at that end.
 */
export function followFinger(angle: number, handle: number): number {
  if (Math.abs(angle - handle) <= Math.PI) return angle;
  return handle < Math.PI ? MIN_ANGLE : MAX_ANGLE;
}

const join = ({ x, y }: Point) => `${x} ${y}`;

/** An arc of more than half a turn as the text of a path. */
export function createArchPathFillDescription(
  radius: number,
  containerSize: number,
  endAngle: number,
  startAngle: number,
): string {
  const [start, end] = [startAngle, endAngle].map((angle) =>
    join(polarToCartesian(angle, containerSize, radius)),
  );
  return `M${start} A ${radius} ${radius} 0 1 1 ${end}`;
}
