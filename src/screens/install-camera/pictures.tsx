import type { ReactNode } from "react";
import {
  Arrow,
  At,
  Device,
  Drawing,
  House,
  type PlaceProps,
  Router,
  Screw,
  Screwdriver,
  Wall,
  Wire,
} from "@/parts/install/drawings";
import { theme } from "@/theme/theme";

const { slate, graphite, stone, lightGrey, white, sapphire } = theme.colors;

// What the pages of a camera's set-up show.

/** Where the light ring runs around the lens, from the middle of the camera. */
const rings = { camera: [0, -12, 24], "camera-ktx001": [-28, -11, 19] } as const;

interface CameraProps extends PlaceProps {
  isOutdoor: boolean;
  /** The ring flashes blue: the camera waits for a phone. */
  isWaiting?: boolean;
}

export function Camera({ isOutdoor, isWaiting = false, ...place }: CameraProps) {
  const name = isOutdoor ? "camera-ktx001" : "camera";
  const [x, y, r] = rings[name];
  return (
    <At {...place}>
      <Device name={name} x={0} y={0} />
      {isWaiting && (
        <g fill="none" stroke={sapphire}>
          <circle cx={x} cy={y} r={r} strokeWidth={5} />
          <circle cx={x} cy={y} r={r + 8} strokeWidth={2} opacity={0.4} />
        </g>
      )}
    </At>
  );
}

/** The side of a camera with its power button and the pin hole. */
const Underside = ({ children }: { children: ReactNode }) => (
  <Drawing size={200}>
    <rect x={18} y={30} width={84} height={60} rx={22} fill={white} stroke={stone} strokeWidth={2} />
    <rect x={46} y={66} width={28} height={10} rx={3} fill={lightGrey} stroke={stone} strokeWidth={2} />
    <circle cx={44} cy={50} r={9} fill={lightGrey} stroke={graphite} strokeWidth={2} />
    <path d="M44 44v5" stroke={slate} strokeWidth={2} strokeLinecap="round" />
    <circle cx={80} cy={50} r={2.5} fill={slate} />
    {children}
  </Drawing>
);

const ofCamera = (isOutdoor: boolean) => {
  const scale = isOutdoor ? 1.05 : 1;
  const draw = (isWaiting: boolean) => (
    <Drawing size={200}>
      <Camera isOutdoor={isOutdoor} isWaiting={isWaiting} scale={scale} />
    </Drawing>
  );
  // Before it is paired, it waits for the phone.
  return { intro: draw(false), pairing: draw(true) };
};
/** It comes off its mount. */
export const screwPicture = (
  <Drawing size={200}>
    <Camera isOutdoor x={54} y={44} scale={0.9} />
    <Screw x={92} y={86} scale={0.7} turn={180} />
    <Screwdriver x={56} y={98} turn={-90} scale={0.6} />
  </Drawing>
);

const pictures = { indoor: ofCamera(false), outdoor: ofCamera(true) };

export const picturesOf = (isOutdoor: boolean) => pictures[isOutdoor ? "outdoor" : "indoor"];

export const powerButtonPicture = (
  <Underside>
    <Arrow x={44} y={16} turn={90} scale={0.9} />
  </Underside>
);
export const resetPicture = (
  <Underside>
    <Wire path="M80 48V22a7 7 0 0 1 14 0v18a4 4 0 0 1-8 0V24" />
  </Underside>
);

/** The place of a camera for indoors: on a shelf, with the router in reach. */
export const goodSpotPicture = (
  <Drawing>
    <Wall colour={white} />
    <path d="M12 68h48" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
    <Camera isOutdoor={false} x={36} y={42} scale={0.55} />
    <Router x={92} y={84} scale={0.45} />
    <path
      d="M70 56a18 18 0 0 1 14 14M72 46a28 28 0 0 1 22 22"
      fill="none"
      stroke={sapphire}
      strokeWidth={3}
      strokeLinecap="round"
    />
  </Drawing>
);

export const fittingPicture = (
  <Drawing>
    <Wall colour={white} />
    <Camera isOutdoor x={50} y={42} scale={0.7} />
    <Screwdriver x={98} y={70} turn={20} scale={0.7} />
  </Drawing>
);

/** What a camera sees, with the part of it that it watches. */
export const zonesPicture = (
  <Drawing>
    <House isLit />
    <rect
      x={22}
      y={62}
      width={36}
      height={46}
      rx={4}
      fill={sapphire}
      fillOpacity={0.25}
      stroke={sapphire}
      strokeWidth={3}
      strokeDasharray="6 4"
    />
  </Drawing>
);
