/*
 * Draws the sensor's pictures as SVG from shared shapes. OnFrame is the large part and OnLeaf the
 * small one; both are drawn around their own origin, so a picture merely has to place them. Edge
 * gives the frame and the leaf behind them. The pictures object serves whole pages, and steps the
 * fitting guide.
 */
import { Fragment, type ReactNode } from "react";
import {
  Arrow,
  At,
  Device,
  Door,
  Drawing,
  Light,
  type PlaceProps,
  Wall,
  Window,
} from "@/parts/install/drawings";
import { theme } from "@/theme/theme";
import { Cloth, PullTab, Shine } from "../sensor-drawings";

/**
 * Read once when the module loads, because the pictures below are built as elements at that moment
 * too.
 */
const { graphite, stone, lightGrey, chalk, white, sapphire, orange } = theme.colors;

/** Where a door or window meets its frame. */
const Edge = () => (
  <>
    <path d="M4 4h54v112H4z" fill={lightGrey} stroke={stone} strokeWidth={2} />
    <path d="M62 4h54v112H62z" fill={chalk} stroke={stone} strokeWidth={2} />
  </>
);

/**
 * Children take the place of the blue dot and are drawn in the part's own coordinates, from -14 to
 * 14 across and -32 to 32 down.
 */
const OnFrame = ({ children, ...place }: PlaceProps & { children?: ReactNode }) => (
  <At {...place}>
    <rect x={-14} y={-32} width={28} height={64} rx={7} fill={white} stroke={graphite} strokeWidth={2} />
    {children ?? <circle cy={-20} r={3} fill={sapphire} />}
  </At>
);
const OnLeaf = ({ children, ...place }: PlaceProps & { children?: ReactNode }) => (
  <At {...place}>
    <rect x={-8} y={-18} width={16} height={36} rx={5} fill={white} stroke={graphite} strokeWidth={2} />
    {children ?? <path d="M0-6V6" stroke={stone} strokeWidth={2} strokeLinecap="round" />}
  </At>
);
/**
 * The large part at 42 reaches from 28 to 56 and the small one at 72 from 64 to 80, which leaves a
 * gap of 8 across the line between frame and leaf.
 */
const bothParts = (
  <>
    <OnFrame x={42} />
    <OnLeaf x={72} />
  </>
);

/**
 * SVG paints in order, so what must lie behind comes first: the pull tab before the device, the
 * wall before the door. In tips each pair sets the small part 11 below the large one, so 24 gives
 * 35; x also serves as the key and must stay unique.
 */
export const pictures = {
  sensor: (
    <Drawing>
      <Device name="contact-sensor" />
    </Drawing>
  ),
  tips: (
    <Drawing>
      <Wall />
      <Door x={36} y={66} />
      <Window x={86} y={50} scale={0.9} />
      {[
        [36, 24],
        [86, 20],
      ].map(([x = 0, y]) => (
        <Fragment key={x}>
          <OnFrame x={x} y={y} scale={0.3} turn={90} />
          <OnLeaf x={x} y={(y ?? 0) + 11} scale={0.35} turn={90} />
        </Fragment>
      ))}
    </Drawing>
  ),
  power: (
    <Drawing>
      <PullTab x={84} y={94} />
      <Device name="contact-sensor" />
      <Light x={47} y={34} />
    </Drawing>
  ),
  test: (
    <Drawing>
      <Edge />
      <OnFrame x={42}>
        <Light x={0} y={-14} scale={0.7} />
      </OnFrame>
      <OnLeaf x={76} />
      <Arrow x={101} scale={0.7} />
    </Drawing>
  ),
};

const step = (shapes: ReactNode) => (
  <Drawing size={180}>
    <Edge />
    {shapes}
  </Drawing>
);
export const steps = {
  surface: step(
    <>
      <Cloth x={46} y={62} turn={-12} scale={1.1} />
      <Shine x={92} y={36} />
      <Shine x={98} y={70} scale={0.6} />
    </>,
  ),
  position: step(
    <>
      <OnFrame x={28} />
      <OnLeaf x={92} />
      <Arrow x={50} scale={0.5} />
      <Arrow x={74} scale={0.5} turn={180} />
    </>,
  ),
  align: step(
    <>
      <path d="M10 60h100" stroke={sapphire} strokeWidth={2} strokeDasharray="5 4" />
      {bothParts}
    </>,
  ),
  pads: step(
    <>
      <OnFrame x={34}>
        <path d="M-9-26H9v52H-9z" fill={orange} opacity={0.8} />
        <path d="M1-26l8 8v-8z" fill={white} />
      </OnFrame>
      <OnLeaf x={84}>
        <path d="M-5-13H5v26H-5z" fill={orange} opacity={0.8} />
      </OnLeaf>
    </>,
  ),
};
