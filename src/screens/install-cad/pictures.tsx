/*
 * Draws the illustrations of the set-up as SVG, from a few shared shapes. Each shape is drawn
 * around its own origin and moved into place by a translate, and a Scene gives the pictures one
 * common coordinate space. Later elements paint over earlier ones, so the order within a Scene
 * matters. The steps with a flashing light export a pair of frames that differ only in what is
 * lit.
 */
import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

/**
 * Read once, when the module loads, so the pictures keep these colours even if theme.colors is
 * replaced later.
 */
const { sapphire, slate, stone, chalk, white, graphite, emerald, cranberry, lightGrey } = theme.colors;

/**
 * The size and the viewBox agree, so one unit is one pixel at the natural size. New shapes have to
 * stay within 320 by 200: a Phone at x 246 is 60 wide and ends at 306.
 */
const Scene = ({ children }: { children: ReactNode }) => (
  <Canvas width={320} height={200} viewBox="0 0 320 200">
    {children}
  </Canvas>
);

/**
 * For the devices this is the top left corner. For Waves it is the point from which the arcs rise:
 * they reach 27 to either side of x and lie above y, so they need free room there.
 */
interface Place {
  x: number;
  y: number;
}
/**
 * Gives for x 112 and y 50 the text "translate(112 50)", in units of the surrounding group. A
 * CloudSign at 60, 38 inside that Bridge therefore lands at 172, 88 of the scene.
 */
const at = ({ x, y }: Place) => `translate(${x} ${y})`;

/**
 * Bridge takes the two lights out and passes what is left to at, so the position needs no names of
 * its own.
 */
interface BridgeProps extends Place {
  /** Its lights from the left: that of the link, and that of the cloud. Others are off. */
  link?: boolean;
  /**
   * Lights the right circle, 72 from the bridge's left edge. Left out, it stays grey.
   */
  cloud?: boolean;
}

/** The bridge from the front, 96 wide and 72 high. */
const Bridge = ({ link = false, cloud = false, ...place }: BridgeProps) => (
  <g transform={at(place)}>
    <rect width={96} height={72} rx={16} fill={white} stroke={stone} strokeWidth={3} />
    <circle cx={24} cy={20} r={5} fill={link ? emerald : lightGrey} />
    <circle cx={72} cy={20} r={5} fill={cloud ? emerald : lightGrey} />
    <path
      d="M18 48l5-5m-7 9a5 5 0 0 1 0-7l3-3m11-1a5 5 0 0 1 0 7l-3 3"
      fill="none"
      stroke={slate}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <CloudSign x={60} y={38} />
  </g>
);

/** 24 wide and 16 high. */
const CloudSign = (place: Place) => (
  <path
    transform={at(place)}
    d="M6 15h13a4.5 4.5 0 0 0 0-9 7 7 0 0 0-13-1A5 5 0 0 0 6 15z"
    fill="none"
    stroke={slate}
    strokeWidth={2.5}
    strokeLinejoin="round"
  />
);

/** 56 wide and 76 high. */
const Meter = (place: Place) => (
  <g transform={at(place)}>
    <rect width={56} height={76} rx={8} fill={white} stroke={stone} strokeWidth={3} />
    <rect x={10} y={12} width={36} height={20} rx={3} fill={slate} />
    <path d="M15 22h5M25 22h5M35 22h6" stroke={emerald} strokeWidth={3} />
    <circle cx={28} cy={54} r={9} fill={lightGrey} />
    <path d="M28 54l4-5" stroke={slate} strokeWidth={2.5} strokeLinecap="round" />
  </g>
);

/** 68 wide and 56 high. */
const Router = (place: Place) => (
  <g transform={at(place)}>
    <path d="M14 30V4M54 30V4" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
    <rect y={28} width={68} height={26} rx={8} fill={slate} />
    <path d="M14 41h4M26 41h4M38 41h4" stroke={emerald} strokeWidth={4} strokeLinecap="round" />
  </g>
);

/** 60 wide and 112 high. */
const Phone = ({ children, ...place }: Place & { children?: ReactNode }) => (
  <g transform={at(place)}>
    <rect width={60} height={112} rx={12} fill={slate} />
    <rect x={5} y={8} width={50} height={96} rx={6} fill={white} />
    {children}
  </g>
);

/** Wi-Fi that goes up from its place. */
const Waves = ({ colour = sapphire, turn = 0, ...place }: Place & { colour?: string; turn?: number }) => (
  <g
    transform={`${at(place)} rotate(${turn})`}
    fill="none"
    stroke={colour}
    strokeWidth={5}
    strokeLinecap="round"
  >
    <path d="M-9 -8a13 13 0 0 1 18 0" />
    <path d="M-18 -18a26 26 0 0 1 36 0" />
    <path d="M-27 -28a39 39 0 0 1 54 0" />
  </g>
);

/**
 * A dash of length 0 with round caps becomes a dot as wide as the stroke, here 4, and the gap of
 * 10 sets the distance between dots. From 82 to 104 the line is 22 long and carries three dots, at
 * 82, 92 and 102. With butt caps nothing would show.
 */
const Dots = ({ from, to, y }: { from: number; to: number; y: number }) => (
  <path
    d={`M${from} ${y}H${to}`}
    stroke={graphite}
    strokeWidth={4}
    strokeDasharray="0 10"
    strokeLinecap="round"
  />
);

/** What the meter measures comes to the phone. */
export const IntroPicture = () => (
  <Scene>
    <Meter x={14} y={64} />
    <Dots from={82} to={104} y={102} />
    <Bridge x={112} y={66} link cloud />
    <Dots from={220} to={242} y={102} />
    <Phone x={246} y={46}>
      <path
        d="M14 84V64M25 84V48M36 84V58M47 84V38"
        stroke={sapphire}
        strokeWidth={6}
        strokeLinecap="round"
      />
    </Phone>
  </Scene>
);

/** Between the meter and the router, at a socket. */
export const PlacementPicture = () => (
  <Scene>
    <path d="M0 186H320" stroke={stone} strokeWidth={3} />
    <Meter x={10} y={40} />
    <Bridge x={110} y={46} link cloud />
    <Router x={242} y={58} />
    <Dots from={76} to={104} y={82} />
    <Dots from={214} to={238} y={82} />
    <path d="M158 118v24" stroke={graphite} strokeWidth={4} />
    <rect x={140} y={142} width={36} height={28} rx={6} fill={chalk} stroke={stone} strokeWidth={3} />
    <path d="M152 152v8M164 152v8" stroke={slate} strokeWidth={4} strokeLinecap="round" />
  </Scene>
);

/**
 * The cable comes first so that the other shapes hide its ends. It starts at y 100, just inside
 * the bridge, whose lower edge is at 30 + 72 = 102, and it ends at x 224, just inside the socket
 * that begins at 222. Moving either of them means moving the path too.
 */
const PowerPicture = ({ isOn }: { isOn: boolean }) => (
  <Scene>
    <path d="M164 100v26q0 20 22 20h38" fill="none" stroke={graphite} strokeWidth={5} />
    <Bridge x={112} y={30} link={isOn} />
    <rect x={222} y={124} width={44} height={44} rx={8} fill={chalk} stroke={stone} strokeWidth={3} />
    <path d="M237 139v12M251 139v12" stroke={slate} strokeWidth={4} strokeLinecap="round" />
  </Scene>
);
/** Its lights flash, and that of the link stays. */
export const powerPictures = [<PowerPicture key="off" isOn={false} />, <PowerPicture key="on" isOn />];

/**
 * The link light is on in both frames, since that step is already done, and only the cloud light
 * and the green waves come and go. The waves stand at x 184 because the cloud light does: 112 for
 * the bridge and 72 within it. The finger is drawn after the bridge so that it lies on top.
 */
const PairingPicture = ({ isOn }: { isOn: boolean }) => (
  <Scene>
    <Bridge x={112} y={50} link cloud={isOn} />
    {/* A finger on the button with the cloud. */}
    <path
      d="M172 194v-22q-16-8-12-19 5-7 14 1v-34a8.5 8.5 0 0 1 17 0v22q27 1 27 18v34"
      fill={white}
      stroke={slate}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    {isOn && <Waves x={184} y={48} colour={emerald} />}
  </Scene>
);
/** The light of the cloud flashes. */
export const pairingPictures = [<PairingPicture key="off" isOn={false} />, <PairingPicture key="on" isOn />];

/** The code on the back, in front of the phone's camera. */
export const ConnectToBridgePicture = () => (
  <Scene>
    <rect x={40} y={56} width={112} height={88} rx={18} fill={white} stroke={stone} strokeWidth={3} />
    <g transform="translate(70 74)" fill={slate}>
      <path d="M0 0h18v18H0zM34 0h18v18H34zM0 34h18v18H0zM24 0h6v12h-6zM22 22h12v6H22zM38 24h14v6H38zM24 34h8v8h-8zM38 38h6v14h-6zM48 36h4v8h-4zM24 46h10v6H24z" />
      <path d="M5 5h8v8H5zM39 5h8v8h-8zM5 39h8v8H5z" fill={white} />
    </g>
    <Dots from={168} to={206} y={100} />
    <Phone x={214} y={44}>
      <path
        d="M14 46v-8h8M46 46v-8h-8M14 66v8h8M46 66v8h-8"
        fill="none"
        stroke={sapphire}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Phone>
  </Scene>
);

/** The phone in the network of the bridge. */
export const AccessPointPicture = () => (
  <Scene>
    <Phone x={32} y={44}>
      <Waves x={30} y={70} colour={sapphire} />
    </Phone>
    <Dots from={108} to={164} y={100} />
    <Bridge x={184} y={64} link cloud />
    <Waves x={232} y={58} colour={emerald} />
  </Scene>
);

/**
 * The middle waves stand over the bridge's centre, 112 + 48 = 160, and the grey ones 60 to either
 * side. Each turns about its own place, as the rotation follows the translation: -60 leans to the
 * left and 60 to the right.
 */
export const SearchPicture = () => (
  <Scene>
    <Bridge x={112} y={88} link cloud />
    <Waves x={160} y={80} />
    <Waves x={100} y={106} colour={stone} turn={-60} />
    <Waves x={220} y={106} colour={stone} turn={60} />
  </Scene>
);

/** The bridge in the network of the home. */
export const HomeWifiPicture = () => (
  <Scene>
    <path
      d="M40 92L160 14l120 78M62 82v102h196V82"
      fill="none"
      stroke={stone}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Bridge x={80} y={98} link cloud />
    <Router x={180} y={114} />
    <Waves x={214} y={112} />
  </Scene>
);

/** The bridge hasn't come through to the router. */
export const FailurePicture = () => (
  <Scene>
    <Bridge x={40} y={64} link />
    <Router x={212} y={74} />
    <Dots from={148} to={200} y={106} />
    <path d="M164 96l20 20M184 96l-20 20" stroke={cranberry} strokeWidth={6} strokeLinecap="round" />
  </Scene>
);
