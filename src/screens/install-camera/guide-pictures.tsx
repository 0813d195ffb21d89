/*
 * Draws the pictures of the fitting guide as SVG from small parts that are shared between them.
 * Each part is drawn around its own origin and gets its position, turn and scale from At, so one
 * shape can serve as a large picture of the box and as a detail of a drilling step. The finished
 * drawings are elements made once at load. guide-pages.tsx joins them with their texts, by key for
 * the box and by position for the drilling steps.
 */
import type { ReactNode } from "react";
import {
  Arrow,
  At,
  Drawing,
  Marker,
  type PlaceProps,
  PowerDrill,
  Screw,
  Screwdriver,
  Socket,
  toolPictures,
  Wall,
  WallPlug,
  Wire,
} from "@/parts/install/drawings";
import { theme } from "@/theme/theme";
import { Camera } from "./pictures";

const { slate, graphite, stone, lightGrey, white, sapphire, merigold } = theme.colors;

// What it takes to fit the camera for outdoors, and how that is done.

const WallMount = (place: PlaceProps) => (
  <At {...place}>
    <rect x={-14} y={-30} width={28} height={60} rx={8} fill={white} stroke={graphite} strokeWidth={2} />
    <circle cy={-19} r={3.5} fill={slate} />
    <circle cy={19} r={3.5} fill={slate} />
    <rect x={-7} y={-8} width={14} height={16} rx={4} fill={graphite} />
  </At>
);
/**
 * The arch spans x from -12 to 12, and the two feet run outwards from -6 and 6, which leaves the
 * middle open for the cable.
 */
const CableClip = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-12 10V0a12 12 0 0 1 24 0v10" fill="none" stroke={graphite} strokeWidth={6} />
    <path d="M-20 12h14M6 12h14" stroke={graphite} strokeWidth={6} strokeLinecap="round" />
  </At>
);
const Grommet = (place: PlaceProps) => (
  <At {...place}>
    <circle r={18} fill={lightGrey} stroke={graphite} strokeWidth={2} />
    <circle r={7} fill={slate} />
  </At>
);
const CablePin = (place: PlaceProps) => (
  <At {...place}>
    <path d="M0-30v44" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
    <path d="M0 14l-3 12h6z" fill={graphite} />
    <path d="M-16-16a16 16 0 0 1 16-16" fill="none" stroke={stone} strokeWidth={8} strokeLinecap="round" />
  </At>
);
/**
 * Both places lie 18 from x = 60, one on each side. The result is an array, so each draw function
 * has to set a key, for which x serves.
 */
const pair = (draw: (x: number) => ReactNode) => [42, 78].map(draw);

const small = (content: ReactNode) => <Drawing size={72}>{content}</Drawing>;

/**
 * The keys must also exist in boxMessages, and their order is that of the list on the screen. The
 * screwdriver isn't wrapped in small because it comes as a finished picture.
 */
export const boxPictures = {
  camera: small(<Camera isOutdoor />),
  wallMount: small(<WallMount scale={1.4} />),
  screwdriver: toolPictures.screwdriver,
  clipRawlplug: small(pair((x) => <WallPlug key={x} x={x} />)),
  mountScrew: small(pair((x) => <Screw key={x} x={x} scale={1.6} />)),
  clipScrew: small(pair((x) => <Screw key={x} x={x} />)),
  cableClip: small(<CableClip scale={1.6} />),
  wallGrommet: small(<Grommet scale={1.8} />),
  cablePin: small(pair((x) => <CablePin key={x} x={x} />)),
};

/**
 * SVG paints in document order, so the wall comes first; placed after the content, it would cover
 * it.
 */
const onWall = (content: ReactNode) => (
  <Drawing>
    <Wall />
    {content}
  </Drawing>
);
/**
 * The holes are 38 apart, just like the screws of WallMount at -19 and 19. A mount placed at y =
 * 56 has its screws at 37 and 75, almost exactly over these holes at 38 and 76, so the steps fit
 * together. Moving one means moving the other.
 */
const holes = (
  <>
    <circle cx={60} cy={38} r={4} fill={slate} />
    <circle cx={60} cy={76} r={4} fill={slate} />
  </>
);

/** One for each step, in their order. */
export const drillingPictures = [
  onWall(
    <>
      <WallMount x={48} y={56} />
      <Marker x={82} y={42} turn={60} scale={0.7} />
    </>,
  ),
  onWall(
    <>
      {holes}
      <PowerDrill x={94} y={48} scale={0.5} />
    </>,
  ),
  onWall(
    <>
      {holes}
      <WallPlug x={88} y={38} turn={90} scale={0.8} />
      <WallPlug x={88} y={76} turn={90} scale={0.8} />
    </>,
  ),
  onWall(
    <>
      <WallMount x={46} y={56} />
      <Screwdriver x={84} y={37} turn={90} scale={0.7} />
    </>,
  ),
  onWall(
    <>
      <WallMount x={34} y={48} />
      <Wire path="M40 54c6 26 20 30 42 28" />
      <Grommet x={88} y={82} scale={0.7} />
    </>,
  ),
  onWall(
    <>
      <WallMount x={94} y={54} scale={0.8} />
      <Camera isOutdoor x={34} y={54} scale={0.5} />
      <Arrow x={70} y={54} scale={0.6} />
    </>,
  ),
  onWall(
    <>
      <Camera isOutdoor x={46} y={34} scale={0.6} turn={-15} />
      <Wire path="M74 38v34a8 8 0 0 0 8 8h10" />
      <CableClip x={74} y={58} turn={90} scale={0.5} />
      <Socket x={98} y={82} scale={0.7} />
    </>,
  ),
];

/** High on the wall, and turned down a little. */
export const placePicture = (
  <Drawing>
    <Wall colour={white} />
    <Camera isOutdoor x={86} y={32} scale={0.5} turn={-30} />
    <path d="M64 40L14 66v34h34z" fill={merigold} opacity={0.35} />
    <path d="M100 50v48M94 56l6-8 6 8M94 92l6 8 6-8" fill="none" stroke={sapphire} strokeWidth={3} />
  </Drawing>
);
