/*
 * Draws the pictures of the set-up pages as SVG from a few shared parts. Small components place a
 * valve, a pipe or a hub on the grid, and `drawings` combines them under the names that pages ask
 * for. The three pairing pictures share one frame and differ in the sign between valve and hub.
 * The elements are built once when the module loads, and `SetUpDrawing` just picks one and sets
 * its size.
 */
import type { ReactElement } from "react";
import { Canvas } from "@/icons/canvas";
import { Battery, Display, Radiator, Valve } from "@/parts/valves/drawings";
import { theme } from "@/theme/theme";

const { slate, evening, graphite, stone, white, orange, sapphire, turquoise, cranberry } = theme.colors;

// What the pages of the set-up show, on a grid of 120 by 120 units. All of it is said by their texts, too.

const line = { fill: "none", strokeLinecap: "round", strokeLinejoin: "round", strokeWidth: 4 } as const;

/** A valve whose thread ends at that point. */
const ValveAt = ({
  x,
  y,
  scale,
  children,
}: {
  /**
   * With `y`, the spot on the grid where the valve's own point (60, 98) lands. SVG applies the
   * transforms from right to left: that point moves to the origin, the valve is scaled, then
   * shifted here.
   */
  x: number;
  y: number;
  /**
   * Scales about the thread's end, which therefore stays put. At (28, 100) with 0.85, a point 10
   * units above the end lands at (28, 91.5).
   */
  scale: number;
  children: ReactElement;
}) => (
  <g transform={`translate(${x} ${y}) scale(${scale}) translate(-60 -98)`}>
    <Valve>{children}</Valve>
  </g>
);

/** Tells that a valve can be paired. */
const ReadyDisplay = () => (
  <g>
    <Display />
    <path d="M55 46V36l5 6 5-6v10" {...line} strokeWidth={2.5} stroke={white} />
  </g>
);

/**
 * Runs from x 46 to 74, so it is centred on 60; only its height varies.
 */
const Pipe = ({ y }: { y: number }) => <path d={`M46 ${y}h28`} stroke={graphite} strokeWidth={7} />;

/**
 * The case spans 76 to 112 across and 54 to 90 down, with the dot at its centre (94, 72). The
 * signs of the pairing pictures lie at that same height, between valve and hub, so moving the hub
 * means moving them too.
 */
const Hub = () => (
  <g>
    <rect x={76} y={54} width={36} height={36} rx={9} fill={white} stroke={evening} strokeWidth={2} />
    <circle cx={94} cy={72} r={5} fill={orange} />
  </g>
);

/** A valve and a hub, and what is between them. */
const pairing = (between: ReactElement) => (
  <g>
    <ValveAt x={28} y={100} scale={0.85}>
      <ReadyDisplay />
    </ValveAt>
    {between}
    <Hub />
  </g>
);

/**
 * The rings are placed by hand and don't follow the valves. In `reset` the valve ends at y 108
 * with scale 1.1, so its point at height 62 lands at 108 − 1.1 × 36 = 68.4, the centre of the
 * ring; a new scale or position needs a new ring. The dots of LOADING are strokes 0.1 long that
 * show through their round caps, so they would all but vanish with flat ones. Later shapes cover
 * earlier ones, which is why radiator and pipe come before the valve.
 */
const drawings = {
  fitting: (
    <g>
      <Radiator />
      <Pipe y={100} />
      <path d="M70 82v16" stroke={graphite} strokeWidth={9} />
      <ValveAt x={70} y={74} scale={0.7}>
        <Display />
      </ValveAt>
      <path d="M102 34v34M94 60l8 8 8-8" {...line} stroke={sapphire} />
    </g>
  ),
  display: (
    <g>
      <ValveAt x={60} y={124} scale={1.4}>
        <ReadyDisplay />
      </ValveAt>
      <circle cx={60} cy={74} r={11} {...line} strokeWidth={2.5} stroke={sapphire} />
    </g>
  ),
  LOADING: pairing(<path d="M52 72h.1M60 72h.1M68 72h.1" {...line} strokeWidth={5} stroke={sapphire} />),
  SUCCESS: pairing(<path d="M50 72h22" {...line} stroke={turquoise} />),
  ERROR: pairing(<path d="M56 67l10 10M66 67l-10 10" {...line} stroke={cranberry} />),
  reset: (
    <g>
      <ValveAt x={42} y={108} scale={1.1}>
        <Display />
      </ValveAt>
      <circle cx={42} cy={68.4} r={10} {...line} strokeWidth={2.5} stroke={sapphire} />
      <Battery x={98} isPlusUp />
      <path d="M90 56H76M82 50l-6 6 6 6" {...line} strokeWidth={3} stroke={sapphire} />
    </g>
  ),
  restart: (
    <g>
      <ValveAt x={60} y={112} scale={1.15}>
        <ReadyDisplay />
      </ValveAt>
      <path d="M28 48H16M32 30l-9-7M92 48h12M88 30l9-7" {...line} strokeWidth={3} stroke={sapphire} />
    </g>
  ),
  heatOnDemand: (
    <g>
      <ValveAt x={28} y={100} scale={0.85}>
        <Display />
      </ValveAt>
      <path d="M52 66h14M60 59l7 7-7 7" {...line} stroke={sapphire} />
      <rect x={76} y={36} width={38} height={58} rx={6} fill={white} stroke={evening} strokeWidth={2} />
      <path d="M95 50q12 12 9 21-3 9-9 9t-9-9q-1-6 4-11 1 5 4 5 3-7 1-15z" fill={orange} />
      <path d="M84 88h22" stroke={stone} strokeWidth={2} />
    </g>
  ),
  connected: (
    <g>
      <Radiator />
      <Pipe y={100} />
      <ValveAt x={70} y={98} scale={0.8}>
        <Display />
      </ValveAt>
      <path d="M58 24q12-9 24 0M51 15q19-14 38 0" {...line} strokeWidth={3} stroke={turquoise} />
    </g>
  ),
  calibrating: (
    <g>
      <Radiator />
      <Pipe y={100} />
      <ValveAt x={70} y={98} scale={0.8}>
        <Display />
      </ValveAt>
      <path d="M102 44v44M95 51l7-7 7 7M95 81l7 7 7-7" {...line} strokeWidth={3} stroke={slate} />
    </g>
  ),
};

/**
 * Follows the keys of `drawings`, so a new picture extends the type by itself and removing one
 * breaks the callers at compile time.
 */
export type DrawingName = keyof typeof drawings;

/**
 * `size` changes the scale, not the grid: at the default of 200, one unit of the drawing measures
 * about 1.67.
 */
export const SetUpDrawing = ({ name, size = 200 }: { name: DrawingName; size?: number }) => (
  <Canvas size={size} viewBox="0 0 120 120">
    {drawings[name]}
  </Canvas>
);
