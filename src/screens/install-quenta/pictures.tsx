import { Arrow, Device, Drawing, Socket, Wire } from "@/parts/install/drawings";
import { SignedPicture } from "@/parts/install/signed-picture";
import { theme } from "@/theme/theme";

const { sapphire, graphite, turquoise, cranberry } = theme.colors;

// What the pages of an audio hub's set-up show.

const SIZE = 160;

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
    <Drawing size={SIZE}>
      <path d="M6 92h72" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
      <Wire path="M62 78c14 0 10 30 22 30 12 0 14-10 14-30" />
      <Socket x={98} y={62} scale={0.9} />
      <Device name="hub-quenta" x={40} y={56} scale={0.75} />
    </Drawing>
  ),
  bluetoothConnectIntro: <SignedPicture icon="BLUETOOTH">{waitingHub}</SignedPicture>,
  wifiConnectIntro: <SignedPicture icon="WIFI_3_BARS">{hub}</SignedPicture>,
  /** From the old hub to the new one. */
  transferring: (
    <Drawing size={SIZE}>
      <Device name="hub" x={26} y={56} scale={0.45} />
      <Arrow x={60} y={60} scale={0.8} />
      <Device name="hub-quenta" x={94} y={58} scale={0.5} />
    </Drawing>
  ),
  onboardingComplete: (
    <SignedPicture icon="TICK_SIMPLE" colour={turquoise}>
      {hub}
    </SignedPicture>
  ),
  onboardingFailed: (
    <SignedPicture icon="EXCLAMATION" colour={cranberry}>
      {hub}
    </SignedPicture>
  ),
  hubOrbitComplete: hub,
};
