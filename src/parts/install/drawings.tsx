/*
 * Builds SVG pictures from small parts that are all placed in the same way. Most parts hand their
 * PlaceProps to At, which wraps their shapes in one transform, and Drawing sets one or more of
 * them on a canvas. Wall, House and Wire take no place and draw straight in the grid's
 * coordinates. Shapes are painted in the order in which they are written, so a later one covers an
 * earlier one and the order within a part matters. The ready pictures at the end of a group are
 * elements made once, as the module loads.
 */
import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { findArtwork } from "@/parts/device-settings/device-picture";
import { Battery } from "@/parts/valves/drawings";
import { theme } from "@/theme/theme";

const { slate, evening, graphite, stone, lightGrey, chalk, white, orange, sapphire, merigold, amber } =
  theme.colors;

// One set of parts from which the pictures of these journeys are made, on a grid of 120 by 120 units. Parts are drawn around
// their own middle.

export interface PlaceProps {
  /**
   * Where the middle of the part goes. Left out, x and y are both 60, the middle of the grid.
   */
  x?: number;
  y?: number;
  /** In degrees. */
  turn?: number;
  /**
   * Lines are scaled along with the shapes, so a part at 0.5 also has lines half as thick.
   */
  scale?: number;
}
/**
 * SVG applies the transforms from right to left: the part is scaled and turned around its own
 * middle and only then moved. With turn 90 and scale 2 the point (10, 0) becomes (20, 0), then (0,
 * 20), and ends at (60, 80). In another order the turn would swing the part around the corner of
 * the grid. Inside another At the defaults still add 60 each way, so a nested part that should
 * stay in the middle needs x and y of 0.
 */
export const At = ({
  x = 60,
  y = 60,
  turn = 0,
  scale = 1,
  children,
}: PlaceProps & { children?: ReactNode }) => (
  <g transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`}>{children}</g>
);

/**
 * The grid stays the same whatever the size, so a picture needs no other coordinates when it is
 * small. At a size of 72 a unit is 0.6 long, and a line of 2 units is 1.2 thick.
 */
interface DrawingProps {
  children: ReactNode;
  /** The length of a side. */
  size?: number;
}
/** It leaves room for the words while the phone is turned. */
export const Drawing = ({ children, size = 200 }: DrawingProps) => (
  <Canvas size={size} viewBox="0 0 120 120" style={{ maxHeight: "35vh" }}>
    {children}
  </Canvas>
);

/** A device by the name of its picture. */
export const Device = ({ name, ...place }: PlaceProps & { name: string }) => (
  <At {...place}>
    <g transform="translate(-60 -60)">{findArtwork(name)}</g>
  </At>
);

/** The light with which a device tells that it wants to be paired. */
export const Light = ({ colour = amber, ...place }: PlaceProps & { colour?: string }) => (
  <At {...place}>
    <circle r={5} fill={colour} />
    <path
      d="M0-16v6M0 10v6M-16 0h6M10 0h6M-11-11l4 4M7 7l4 4M11-11l-4 4M-7 7l-4 4"
      stroke={colour}
      strokeWidth={3}
      strokeLinecap="round"
    />
  </At>
);

// Where devices go.

/** On a page's grey background it is white. */
export const Wall = ({ colour = chalk }: { colour?: string }) => (
  <>
    <path d="M4 4h112v98H4z" fill={colour} />
    <path d="M4 102h112" stroke={graphite} strokeWidth={4} strokeLinecap="round" />
  </>
);
/**
 * The foot lies 36 below the middle. To stand on a floor, y must be the floor less 36 times the
 * scale.
 */
export const Door = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-20-36h40v72h-40z" fill={white} stroke={graphite} strokeWidth={2} />
    <path d="M-12-28h24v24h-24zM-12 6h24v22h-24z" fill={lightGrey} stroke={stone} strokeWidth={2} />
    <circle cx={14} cy={2} r={3} fill={merigold} />
  </At>
);
/**
 * Only the colour of the two panes depends on isLit; frame and size stay the same, so a lit and an
 * unlit window can be swapped without a shift.
 */
export const Window = ({ isLit = false, ...place }: PlaceProps & { isLit?: boolean }) => (
  <At {...place}>
    <path d="M-24-26h48v52h-48z" fill={white} stroke={graphite} strokeWidth={2} />
    <path
      d="M-18-20h16v40h-16zM2-20h16v40H2z"
      fill={isLit ? merigold : lightGrey}
      stroke={stone}
      strokeWidth={2}
    />
  </At>
);
export const Socket = (place: PlaceProps) => (
  <At {...place}>
    <rect x={-18} y={-18} width={36} height={36} rx={5} fill={white} stroke={graphite} strokeWidth={2} />
    <path d="M-3-10h6v8h-6zM-11 3h7v5h-7zM4 3h7v5H4z" fill={slate} />
  </At>
);
/** It is on. */
export const Lamp = (place: PlaceProps) => (
  <At {...place}>
    <path d="M0-6v34M-12 30h24" stroke={graphite} strokeWidth={4} strokeLinecap="round" />
    <path d="M-10-30h20L18-4h-36z" fill={merigold} stroke={graphite} strokeWidth={2} strokeLinejoin="round" />
  </At>
);
/**
 * Fills the grid and can't be moved by itself; put it in an At to do so. The roof comes after the
 * walls and reaches 2 units below their top, which hides the line there. The door at 0.55 ends at
 * 86 + 36 × 0.55 = 105.8, just on the bottom of the walls at 106. Without isLit the window falls
 * back to its own default and is dark.
 */
export const House = ({ isLit }: { isLit?: boolean }) => (
  <>
    <path d="M14 56h92v50H14z" fill={chalk} stroke={graphite} strokeWidth={2} />
    <path d="M6 58L60 12l54 46z" fill={evening} stroke={slate} strokeWidth={2} strokeLinejoin="round" />
    <Door x={38} y={86} scale={0.55} />
    <Window x={82} y={84} scale={0.6} isLit={isLit} />
  </>
);

// What holds them there.

const hole = (x: number, y: number) => <circle key={`${x} ${y}`} cx={x} cy={y} r={3.5} fill={slate} />;
/**
 * The signs of the four corners: (-1, -1), (-1, 1), (1, -1) and (1, 1). Plate multiplies them by
 * the distance of its holes. On the round plate 19 each way puts a hole about 26.9 from the
 * middle, and with its radius of 3.5 it stays inside the 34 of the plate.
 */
const corners = [-1, 1].flatMap((x) => [-1, 1].map((y) => [x, y] as const));

/** The part of a device that is fixed to the wall. */
export const Plate = ({ isRound = false, ...place }: PlaceProps & { isRound?: boolean }) => (
  <At {...place}>
    {isRound ? (
      <circle r={34} fill={white} stroke={graphite} strokeWidth={2} />
    ) : (
      <rect x={-25} y={-36} width={50} height={72} rx={8} fill={white} stroke={graphite} strokeWidth={2} />
    )}
    <circle r={isRound ? 9 : 7} fill={lightGrey} stroke={stone} strokeWidth={2} />
    {corners.map(([x, y]) => hole(x * (isRound ? 19 : 16), y * (isRound ? 19 : 26)))}
  </At>
);
/** On a plate of the same place and size. */
export const StickyPads = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-20-32h40v16h-40zM-20 16h40v16h-40z" fill={orange} opacity={0.8} />
    <path d="M12-32l8 8v-8z" fill={white} />
  </At>
);
/**
 * The thread is drawn last, since the shaft would cover it otherwise.
 */
export const Screw = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-9-22H9l-4 8H-5z" fill={graphite} />
    <path d="M-4-14h8v26L0 20l-4-8z" fill={evening} />
    <path d="M-7-8L7-4M-7 0L7 4M-6 8l12 4" stroke={slate} strokeWidth={2} strokeLinecap="round" />
  </At>
);
export const WallPlug = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-8-20H8v5H5v27l-5 8-5-8v-27h-3z" fill={orange} />
    <path d="M0-12v26" stroke={white} strokeWidth={2} strokeLinecap="round" />
  </At>
);
/**
 * Sets three of a kind side by side, evenly around the middle at 60. The result is an array, so
 * `draw` must give each element a key; x serves, as it differs for each.
 */
const three = (draw: (x: number) => ReactNode) => [30, 60, 90].map(draw);
/**
 * At a scale of 1.3 a head is 18 × 1.3 = 23.4 wide. With 30 from one middle to the next that
 * leaves 6.6 between them; beyond about 1.66 they would touch.
 */
export const screws = three((x) => <Screw key={x} x={x} scale={1.3} />);
export const wallPlugs = three((x) => <WallPlug key={x} x={x} scale={1.3} />);

/** What comes in many boxes. */
export const Adaptor = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-10-34h5v14h-5zM5-34h5v14H5z" fill={graphite} />
    <rect x={-22} y={-22} width={44} height={40} rx={8} fill={white} stroke={graphite} strokeWidth={2} />
    <path d="M0 18v18" stroke={slate} strokeWidth={4} strokeLinecap="round" />
  </At>
);
/**
 * The two loose ends start at 30 and -30, the outermost points of the larger ellipse, so they seem
 * to grow out of the coil. The group's fill of "none" holds for all shapes in it; without it the
 * ellipses would be filled in.
 */
export const Cable = (place: PlaceProps) => (
  <At {...place}>
    <g fill="none" stroke={slate} strokeWidth={4} strokeLinecap="round">
      <ellipse rx={30} ry={22} />
      <ellipse rx={22} ry={15} />
      <path d="M30 0c4 20 10 24 18 26M-30 0c-4-20-8-24-14-28" />
    </g>
  </At>
);
/**
 * Takes a finished path in the units of whatever surrounds it, and so has to be drawn again if the
 * devices it joins are moved.
 */
export const Wire = ({ path }: { path: string }) => (
  <path d={path} fill="none" stroke={slate} strokeWidth={4} strokeLinecap="round" />
);
/**
 * The shift moves the pair as a whole around the middle. The second battery stands 18 to the right
 * of the first and the other way up.
 */
export const Batteries = (place: PlaceProps) => (
  <At {...place}>
    <g transform="translate(-15 -55)">
      <Battery x={0} isPlusUp />
      <Battery x={18} isPlusUp={false} />
    </g>
  </At>
);

/**
 * It is 84 high, so in the middle of the grid it fits up to a scale of about 1.4. At 1.2 it
 * reaches from 9.6 to 110.4.
 */
export const Phone = (place: PlaceProps) => (
  <At {...place}>
    <rect x={-22} y={-42} width={44} height={84} rx={8} fill={slate} />
    <rect x={-18} y={-34} width={36} height={66} rx={2} fill={white} />
    <path d="M-4-38h8" stroke={evening} strokeWidth={2} strokeLinecap="round" />
  </At>
);
/**
 * The aerials come first so that the body hides their lower ends. The three lights are lines of no
 * length: only the round caps make them visible, as dots as wide as the stroke.
 */
export const Router = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-26-4v-30M26-4v-30" stroke={graphite} strokeWidth={5} strokeLinecap="round" />
    <rect x={-42} y={-6} width={84} height={30} rx={8} fill={white} stroke={graphite} strokeWidth={2} />
    <path d="M-28 9h0M-18 9h0M-8 9h0" stroke={sapphire} strokeWidth={5} strokeLinecap="round" />
  </At>
);

// Tools.

export const Screwdriver = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-3-6h6v40l-3 6-3-6z" fill={graphite} />
    <rect x={-9} y={-42} width={18} height={38} rx={8} fill={sapphire} />
    <path d="M-3-36v24M3-36v24" stroke={white} strokeWidth={2} strokeLinecap="round" />
  </At>
);
/**
 * Among the tools it appears three times with the scale x / 75, which gives 0.4, 0.8 and 1.2 from
 * left to right.
 */
const DrillBit = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-4-38h8v62l-4 12-4-12z" fill={evening} />
    <path d="M-4-14L4-8M-4-4L4 2M-4 6l8 6M-4 16l8 6" stroke={white} strokeWidth={2} />
  </At>
);
/**
 * Not even around its middle: it reaches from -50 to 42. Placed at x 64 it covers 14 to 106 and
 * has the same room on both sides.
 */
export const PowerDrill = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-50-22h16v4h-16z" fill={evening} />
    <path d="M-36-28h10v16h-10z" fill={graphite} />
    <path d="M-26-34h58a10 10 0 0 1 10 10v6a10 10 0 0 1-10 10H20l6 40H6L0-8h-26z" fill={sapphire} />
    <path d="M2 32h30v10H2z" fill={slate} />
    <path d="M-2-4h6" stroke={slate} strokeWidth={5} strokeLinecap="round" />
  </At>
);
/**
 * The dark point must fit the white cone. The cone narrows from 6 either side at 20 to nothing at
 * 38, so at 32 it is 2 either side, which is where the point begins.
 */
export const Marker = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-6-36H6v56H-6z" fill={merigold} />
    <path d="M-6 20H6L0 38z" fill={white} stroke={graphite} strokeWidth={2} strokeLinejoin="round" />
    <path d="M-2 32h4l-2 6z" fill={slate} />
  </At>
);
/**
 * The body is 96 wide, 98 with its outline, and so fits the grid up to a scale of about 1.2.
 */
export const SpiritLevel = (place: PlaceProps) => (
  <At {...place}>
    <rect x={-48} y={-11} width={96} height={22} rx={4} fill={merigold} stroke={graphite} strokeWidth={2} />
    <rect x={-14} y={-6} width={28} height={12} rx={6} fill={white} stroke={graphite} strokeWidth={2} />
    <circle r={4} fill={sapphire} />
  </At>
);
/**
 * Rails and rungs are one path, so they share one stroke and overlap without a seam. The rungs lie
 * 17 apart, from -34 to 34.
 */
export const Ladder = (place: PlaceProps) => (
  <At {...place}>
    <path
      d="M-14-48v96M14-48v96M-14-34h28M-14-17h28M-14 0h28M-14 17h28M-14 34h28"
      stroke={graphite}
      strokeWidth={5}
      strokeLinecap="round"
    />
  </At>
);

/** Points to where something goes. */
export const Arrow = (place: PlaceProps) => (
  <At {...place}>
    <path
      d="M-12 0h24M4-8l8 8-8 8"
      fill="none"
      stroke={sapphire}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </At>
);

/** Leads from one device to another by radio. */
export const Signal = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-5 0h0M0 0h0M5 0h0" stroke={sapphire} strokeWidth={3} strokeLinecap="round" />
  </At>
);

/** The same for every device that is screwed to a wall. */
export const toolPictures = {
  screwdriver: (
    <Drawing size={72}>
      <Screwdriver turn={30} scale={1.2} />
    </Drawing>
  ),
  drillBits: (
    <Drawing size={72}>
      {three((x) => (
        <DrillBit key={x} x={x} scale={x / 75} />
      ))}
    </Drawing>
  ),
  powerDrill: (
    <Drawing size={72}>
      <PowerDrill x={64} />
    </Drawing>
  ),
  marker: (
    <Drawing size={72}>
      <Marker turn={30} scale={1.2} />
    </Drawing>
  ),
  spiritLevel: (
    <Drawing size={72}>
      <SpiritLevel />
    </Drawing>
  ),
  ladder: (
    <Drawing size={72}>
      <Ladder turn={8} />
    </Drawing>
  ),
};
