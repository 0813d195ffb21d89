import { Arrow, Device, Drawing, Socket, Wire } from "@/parts/install/drawings";
import { theme } from "@/theme/theme";

const { sapphire, graphite } = theme.colors;

// What the pages of an audio hub's set-up show.

const SIZE = 160;
/** For more than one thing. */
const WIDE = 200;

const hub = (
  <Drawing size={SIZE}>
    <Device name="hub-quenta" />
  </Drawing>
);

/** Its light spins blue: it waits for a phone. */
const waitingHub = (
  <Drawing size={SIZE}>
    <Device name="hub-quenta" />
    <ellipse
      cx={60}
      cy={40}
      rx={30}
      ry={14}
      fill="none"
      stroke={sapphire}
      strokeWidth={3}
      strokeDasharray="14 9"
    />
  </Drawing>
);

export const pictures = {
  generic1: hub,
  /** On a shelf, near a socket. */
  positionPowerIntro: (
    <Drawing size={WIDE}>
      <Wire path="M66 74c16 2 8 28 22 28 10 0 12-10 12-32" />
      <Socket x={100} y={58} />
      <path d="M4 92h76" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
      <Device name="hub-quenta" x={40} y={50} scale={0.95} />
    </Drawing>
  ),
  bluetoothConnectIntro: waitingHub,
  /** From the old hub to the new one. */
  transferring: (
    <Drawing size={WIDE}>
      <Device name="hub" x={26} y={54} scale={0.52} />
      <Arrow x={61} y={62} scale={0.7} />
      <Device name="hub-quenta" x={95} y={58} scale={0.62} />
    </Drawing>
  ),
};
