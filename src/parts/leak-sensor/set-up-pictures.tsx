/*
 * Draws the pictures for the sensor's pages. The sensor alone comes from DevicePicture, while the
 * others are put together from shapes inside Drawing. Later shapes paint over earlier ones, so
 * their order is what puts a sensor in front of its pipe. In Clip the ends of the arc lie 0.6
 * radii to the side and 0.8 above the centre, which is on the circle since 0.36 + 0.64 = 1, and
 * the arc goes the long way round to leave the gap at the top.
 */
import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { theme } from "@/theme/theme";

const { sapphire, slate, stone, chalk, white, butter, graphite } = theme.colors;

export const SensorPicture = () => <DevicePicture name="leak-sensor" size={160} />;

/**
 * The viewBox has the same size as the canvas, so shapes are placed in its own units. The pipes
 * are drawn 280 wide to reach both edges, so another width here needs new numbers there.
 */
const Drawing = ({ children }: { children: ReactNode }) => (
  <Canvas width={280} height={160} viewBox="0 0 280 160">
    {children}
  </Canvas>
);

/** Holds a pipe. Seen from its end. */
const Clip = ({ x, radius }: { x: number; radius: number }) => (
  <path
    d={`M ${x - radius * 0.6} ${80 - radius * 0.8} A ${radius} ${radius} 0 1 0 ${x + radius * 0.6} ${80 - radius * 0.8}`}
    fill="none"
    stroke={slate}
    strokeWidth={7}
    strokeLinecap="round"
  />
);

/**
 * The point (x, y) is the middle of the arrow's base, not its tip. With x 216, y 100 and isUp, the
 * base runs from 210 to 222 and the tip is at 216, 91.
 */
const Arrow = ({ x, y, isUp }: { x: number; y: number; isUp: boolean }) => (
  <path d={`M ${x - 6} ${y} l 6 ${isUp ? -9 : 9} l 6 ${isUp ? 9 : -9} z`} fill={sapphire} />
);

/** The two clips, and beside them one on its sensor with the arrows in line. */
export const ClipPicture = () => (
  <Drawing>
    <Clip x={40} radius={18} />
    <Clip x={104} radius={26} />
    <rect x={180} y={84} width={72} height={52} rx={14} fill={white} stroke={stone} strokeWidth={3} />
    <rect x={200} y={72} width={32} height={14} rx={3} fill={butter} />
    <path
      d="M 198 40 A 20 20 0 1 0 234 40"
      fill="none"
      stroke={slate}
      strokeWidth={7}
      strokeLinecap="round"
    />
    <Arrow x={216} y={100} isUp />
    <Arrow x={216} y={108} isUp={false} />
  </Drawing>
);

/** The sensor on a stretch of pipe between its nuts. */
export const PipePicture = () => (
  <Drawing>
    <rect x={0} y={44} width={280} height={22} fill={butter} />
    <rect x={0} y={48} width={280} height={4} fill={white} opacity={0.4} />
    {[22, 236].map((x) => (
      <rect key={x} x={x} y={38} width={22} height={34} rx={4} fill={graphite} />
    ))}
    <rect x={118} y={36} width={44} height={38} rx={8} fill={slate} />
    <rect x={100} y={72} width={80} height={62} rx={16} fill={white} stroke={stone} strokeWidth={3} />
    <circle cx={140} cy={103} r={7} fill={sapphire} />
  </Drawing>
);

/** A stop tap on its pipe. */
export const StopTapPicture = () => (
  <Drawing>
    <rect x={0} y={92} width={280} height={22} fill={butter} />
    <rect x={108} y={82} width={64} height={42} rx={8} fill={graphite} />
    <rect x={134} y={48} width={12} height={36} fill={graphite} />
    <rect x={98} y={34} width={84} height={18} rx={9} fill={sapphire} />
    <circle cx={140} cy={43} r={5} fill={chalk} />
  </Drawing>
);
