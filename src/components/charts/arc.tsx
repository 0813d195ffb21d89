import type { CSSProperties } from "react";

const TURN = 2 * Math.PI;
const toDegrees = (angle: number) => (angle * 360) / TURN;

interface ArcProps {
  /** The middle of its ring, down and across. */
  centre: number;
  radius: number;
  /** Clockwise from the top, in radians. */
  from?: number;
  /** A full turn or more closes the ring. */
  to: number;
  width: number;
  colour: string;
  hasRoundEnds?: boolean;
  style?: CSSProperties;
}

/** A part of a ring. */
export function Arc({ centre, radius, from = 0, to, width, colour, hasRoundEnds = false, style }: ArcProps) {
  const length = Math.min(Math.max(to - from, 0), TURN);
  return (
    <circle
      cx={centre}
      cy={centre}
      r={radius}
      fill="none"
      stroke={colour}
      strokeWidth={width}
      strokeLinecap={hasRoundEnds && length < TURN ? "round" : "butt"}
      pathLength={TURN}
      strokeDasharray={`${length} ${TURN}`}
      transform={`rotate(${toDegrees(from) - 90} ${centre} ${centre})`}
      style={style}
    />
  );
}
