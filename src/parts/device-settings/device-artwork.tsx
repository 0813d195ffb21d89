/*
 * Draws devices as pieces of SVG and offers them in one record, looked up by picture name. A few
 * helpers give cases, circles, dots, lines and readings a common look that each use can vary.
 * Drawings needed on their own or more than once are built as constants when the module loads, and
 * the groups reuse them scaled down. No entry brings an svg element, so whoever shows one must
 * supply it, with a view box that fits the grid. Within a drawing, later elements cover earlier
 * ones, so their order matters.
 */
import type { ReactElement, SVGProps } from "react";
import { fonts } from "@/theme/text";
import { theme } from "@/theme/theme";

/**
 * Read once at load and fixed into the elements built then; a theme colour that changes afterwards
 * does not reach them.
 */
const { slate, evening, graphite, stone, lightGrey, white, orange, sapphire, emerald, merigold } =
  theme.colors;

// Pictures of devices on a grid of 120 by 120 units: white cases with a grey edge, and what tells them apart.

type Point = [x: number, y: number];
/**
 * The order is x, y, width, height: [34, 14, 52, 74] reaches from x 34 to 86 and from y 14 to 88.
 */
type Area = [...Point, width: number, height: number];

/**
 * The look is spread last, so what a caller passes wins over the defaults: rx={18} replaces 12
 * while fill and edge stay. SVG centres a stroke on the outline, so the edge reaches one unit
 * beyond the area.
 */
const Case = ({ at: [x, y, width, height], ...look }: { at: Area } & SVGProps<SVGRectElement>) => (
  <rect
    x={x}
    y={y}
    width={width}
    height={height}
    rx={12}
    fill={white}
    stroke={stone}
    strokeWidth={2}
    {...look}
  />
);
/**
 * There is no default radius and the type doesn't ask for one, yet a circle without r draws
 * nothing, so each use has to pass it.
 */
const Round = ({ at: [cx, cy], ...look }: { at: Point } & SVGProps<SVGCircleElement>) => (
  <circle cx={cx} cy={cy} fill={white} stroke={stone} strokeWidth={2} {...look} />
);
/**
 * Has no edge and accepts only radius and fill; with neither it is a slate dot six units across.
 */
const Dot = ({ at: [cx, cy], r = 3, fill = slate }: { at: Point; r?: number; fill?: string }) => (
  <circle cx={cx} cy={cy} r={r} fill={fill} />
);
/**
 * The fill has to be turned off, since SVG otherwise fills a path with black, even an open one,
 * and the arcs would become solid shapes.
 */
const Line = (line: SVGProps<SVGPathElement>) => (
  <path fill="none" stroke={slate} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" {...line} />
);
const TEMPERATURE = "20°";
/**
 * The point is the middle of the text across, but its baseline in height. To look centred, a
 * reading therefore sits lower than the middle: the thermostat's dial is centred on y 60, and its
 * reading of size 20 stands at y 67.
 */
const Reading = ({
  at: [x, y],
  text = TEMPERATURE,
  ...look
}: { at: Point; text?: string } & SVGProps<SVGTextElement>) => (
  <text
    x={x}
    y={y}
    textAnchor="middle"
    fontFamily={`${fonts.medium}, sans-serif`}
    fontSize={20}
    fill={white}
    {...look}
  >
    {text}
  </text>
);

/**
 * The graphite foot comes first so that the case covers its top: it runs from y 84 to 104 and the
 * case ends at 88. The pair in trv-group is this drawing at 0.8, which puts the two cases at about
 * x 9 to 51 and 69 to 111.
 */
const valve = (
  <>
    <rect x={46} y={84} width={28} height={20} rx={3} fill={graphite} />
    <Case at={[34, 14, 52, 74]} rx={18} />
    <rect x={42} y={28} width={36} height={24} rx={6} fill={slate} />
    <Reading at={[60, 45]} fontSize={14} />
    <Line d="M44 70h32" stroke={orange} />
  </>
);

/**
 * The arc takes the long way round, from (42, 78) over the top to (78, 78), and leaves its gap
 * below. With radius 26 and ends 36 apart its centre falls near y 59, so it runs almost evenly
 * inside the dial of radius 32 around y 60.
 */
const thermostat = (
  <>
    <Case at={[18, 18, 84, 84]} rx={22} />
    <Round at={[60, 60]} r={32} fill={slate} stroke={graphite} />
    <Line d="M42 78a26 26 0 1 1 36 0" stroke={orange} />
    <Reading at={[60, 67]} />
  </>
);

/**
 * The glass ends at y 80 between x 47 and 73, exactly where the socket begins and as wide as it
 * is, so the two have to move together. The inner shape is mostly see-through and tints the white
 * beneath it. The light-group entry draws this twice, at 0.8 and 0.7.
 */
const bulb = (
  <>
    <path
      d="M60 14a30 30 0 0 1 18 54c-4 4-5 8-5 12H47c0-4-1-8-5-12a30 30 0 0 1 18-54z"
      fill={white}
      stroke={stone}
      strokeWidth={2}
    />
    <path
      d="M60 24a20 20 0 0 1 14 34c-4 4-6 9-6 14H52c0-5-2-10-6-14a20 20 0 0 1 14-34z"
      fill={merigold}
      opacity={0.35}
    />
    <rect x={47} y={80} width={26} height={20} rx={4} fill={graphite} />
    <Line d="M48 87h24M48 93h24" stroke={lightGrey} strokeWidth={2} />
  </>
);

/**
 * The stand is drawn before the case, which hides its upper end: the line starts at y 84 and the
 * case reaches down to 86. The lens is layered from large to small, ending with a white glint up
 * and left of its centre.
 */
const camera = (
  <>
    <Line d="M60 84v14M42 100h36" stroke={graphite} strokeWidth={6} />
    <Case at={[30, 20, 60, 66]} rx={28} />
    <Round at={[60, 48]} r={20} fill={slate} stroke={graphite} />
    <Dot at={[60, 48]} r={9} fill={evening} />
    <Dot at={[55, 43]} r={3} fill={white} />
    <Dot at={[60, 76]} fill={sapphire} />
  </>
);

/**
 * One path holds both lower slots as two closed shapes, mirrored about the middle at x 60: one
 * from 40 to 54, the other from 66 to 80.
 */
const plug = (
  <>
    <Case at={[26, 16, 68, 88]} rx={18} />
    <Round at={[60, 36]} r={8} />
    <Dot at={[60, 36]} fill={emerald} />
    <rect x={56} y={56} width={8} height={14} rx={2} fill={slate} />
    <path d="M40 78h14v7H40zM66 78h14v7H66z" fill={slate} />
  </>
);

/**
 * Both arcs have their centre near (60, 48), the middle of the case's upper edge: radius 20 with
 * ends 28 apart, radius 32 with ends 44 apart. A radius changed alone would move its centre and
 * spoil the even rings.
 */
const hub = (
  <>
    <Line d="M46 34a20 20 0 0 1 28 0M38 25a32 32 0 0 1 44 0" stroke={sapphire} />
    <Case at={[16, 48, 88, 44]} rx={16} />
    <Dot at={[60, 70]} r={5} fill={emerald} />
  </>
);

/**
 * A component and not a finished element, because the ring's colour varies: sapphire for the lit
 * hub, stone for the one that is off. The upper ellipse spans x 24 to 96 like the body and covers
 * its open top. The strokes of length 0.1 become round dots four units wide through the line caps
 * of Line.
 */
const HubOrbit = ({ light }: { light: string }) => (
  <>
    <path d="M24 40v36c0 14 16 26 36 26s36-12 36-26V40z" fill={white} stroke={stone} strokeWidth={2} />
    <ellipse cx={60} cy={40} rx={36} ry={18} fill={white} stroke={stone} strokeWidth={2} />
    <ellipse cx={60} cy={40} rx={22} ry={10} fill="none" stroke={light} strokeWidth={3} />
    <Line d="M40 80h.1M50 85h.1M60 87h.1M70 85h.1M80 80h.1" stroke={graphite} strokeWidth={4} />
  </>
);
/**
 * The case is a path because its lower end is half an ellipse: the sides stop at y 56 and the
 * curve goes 30 further, to 86. The three strokes start at y 92 or below and stay clear of it.
 */
const sensor = (
  <>
    <path d="M34 16h52v40a26 30 0 0 1-52 0z" fill={white} stroke={stone} strokeWidth={2} />
    <Round at={[60, 42]} r={14} fill={lightGrey} />
    <Dot at={[60, 42]} r={4} fill={sapphire} />
    <Line d="M42 92l-6 12M60 96v12M78 92l6 12" stroke={graphite} />
  </>
);

/**
 * The arc in the flame asks for radius 4 between ends that are 11 apart. SVG enlarges a radius
 * that is too small until it fits, so a half circle of 5.5 is drawn.
 */
const boilerMonitor = (
  <>
    <Case at={[32, 14, 56, 92]} rx={16} />
    <path
      d="M60 34q3 10 10 16 8 6 8 14a18 18 0 0 1-36 0q0-5 3-9a4 4 0 0 0 11 0c0-5-3-7-3-12q0-5 7-9z"
      fill={orange}
    />
    <Dot at={[60, 94]} fill={emerald} />
  </>
);

/**
 * The knob's mark runs from its centre at y 68 up to 62, half the radius, in the default colour
 * and width of Line.
 */
const receiver = (
  <>
    <Case at={[20, 22, 80, 76]} />
    <Dot at={[60, 40]} r={4} fill={emerald} />
    <Round at={[60, 68]} r={12} fill={lightGrey} />
    <Line d="M60 62v6" />
  </>
);

/**
 * The ellipse lies on the upper edge of the body and shares its span, x 32 to 88, so it reads as
 * the open, glowing front. The body ends at y 72, where the base begins.
 */
const gu10 = (
  <>
    <path d="M32 32h56l-10 40H42z" fill={white} stroke={stone} strokeWidth={2} />
    <ellipse cx={60} cy={32} rx={28} ry={9} fill={merigold} opacity={0.6} />
    <rect x={44} y={72} width={32} height={16} rx={4} fill={graphite} />
    <Line d="M52 90v8M68 90v8" />
  </>
);

/**
 * Built like the bulb, with a translucent glow inside the glass. The glass ends at y 68 and the
 * base starts at 70, which leaves the lower edge of the outline in view.
 */
const candle = (
  <>
    <path
      d="M60 10c8 14 20 26 20 42a20 20 0 0 1-7 16H47a20 20 0 0 1-7-16c0-16 12-28 20-42z"
      fill={white}
      stroke={stone}
      strokeWidth={2}
    />
    <path d="M60 26c5 9 12 18 12 27a12 12 0 0 1-24 0c0-9 7-18 12-27z" fill={merigold} opacity={0.4} />
    <rect x={48} y={70} width={24} height={26} rx={4} fill={graphite} />
    <Line d="M49 79h22M49 86h22" stroke={lightGrey} strokeWidth={2} />
  </>
);

/** By the names of device pictures, or by how they begin where several models look alike. */
export const deviceArtwork: Readonly<Record<string, ReactElement>> = {
  thermostat,
  "thermostat-qpx1": (
    <>
      <Case at={[14, 28, 92, 64]} />
      <rect x={24} y={38} width={50} height={34} rx={4} fill={slate} />
      <Reading at={[49, 61]} />
      <Round at={[90, 46]} r={6} fill={lightGrey} />
      <Round at={[90, 66]} r={6} fill={lightGrey} />
    </>
  ),
  "thermostat-qpx6": (
    <>
      <Case at={[34, 14, 52, 92]} rx={24} />
      <Reading at={[60, 56]} fill={slate} />
      <Round at={[60, 82]} r={10} fill={lightGrey} />
    </>
  ),
  receiver,
  "receiver-zdw2": (
    <>
      <Case at={[14, 22, 92, 76]} />
      <Dot at={[40, 40]} r={4} fill={emerald} />
      <Dot at={[80, 40]} r={4} fill={emerald} />
      <Round at={[40, 68]} r={11} fill={lightGrey} />
      <Round at={[80, 68]} r={11} fill={lightGrey} />
    </>
  ),
  trv: valve,
  "trv-group": (
    <>
      <g transform="translate(-18 8) scale(.8)">{valve}</g>
      <g transform="translate(42 8) scale(.8)">{valve}</g>
    </>
  ),
  "heat-sage": boilerMonitor,
  "heat-pump": (
    <>
      <Case at={[14, 26, 92, 66]} />
      <Round at={[46, 59]} r={25} fill={lightGrey} />
      <Line d="M46 59V39M46 59l17 10M46 59l-17 10" stroke={graphite} strokeWidth={6} />
      <Line d="M82 44h14M82 54h14M82 64h14" stroke={stone} />
      <Line d="M26 98h10M84 98h10" stroke={graphite} strokeWidth={5} />
    </>
  ),
  "hot-water-tank": (
    <>
      <Case at={[34, 10, 52, 96]} rx={22} />
      <path d="M35 54h50v30a21 21 0 0 1-21 21h-8a21 21 0 0 1-21-21z" fill={orange} opacity={0.35} />
      <Round at={[60, 36]} r={9} fill={lightGrey} />
      <Line d="M60 36v-5" strokeWidth={2} />
    </>
  ),
  hub,
  "hub-connected": (
    <>
      <Case at={[30, 12, 60, 30]} rx={8} />
      <Dot at={[42, 27]} fill={emerald} />
      <Dot at={[52, 27]} fill={emerald} />
      <Line d="M70 12V4M80 12V4" stroke={graphite} />
      <Line d="M60 42v24" stroke={sapphire} />
      <Case at={[22, 66, 76, 36]} rx={14} />
      <Dot at={[60, 84]} r={4} fill={emerald} />
      <Line d="M98 84h14v20" stroke={graphite} />
    </>
  ),
  "hub-id": (
    <>
      <Case at={[14, 26, 92, 68]} rx={18} />
      <rect x={24} y={42} width={72} height={36} rx={4} fill={lightGrey} />
      <Line d="M32 51h24" stroke={graphite} strokeWidth={2} />
      <Reading at={[60, 71]} fontSize={14} fill={slate} text="ABC-123" />
    </>
  ),
  "hub-off": (
    <>
      <Case at={[16, 48, 88, 44]} rx={16} />
      <Dot at={[60, 70]} r={5} fill={stone} />
    </>
  ),
  "hub-placed": (
    <>
      <Case at={[22, 24, 32, 44]} rx={8} />
      <Dot at={[38, 58]} fill={emerald} />
      <Line d="M30 24V12M46 24V12" stroke={graphite} />
      <Line d="M62 46h10" stroke={sapphire} strokeDasharray="1 6" />
      <Case at={[74, 46, 34, 22]} rx={8} />
      <Dot at={[91, 57]} fill={emerald} />
      <Line d="M10 70h100M20 70v36M100 70v36" stroke={graphite} strokeWidth={5} />
    </>
  ),
  "hub-quenta": <HubOrbit light={sapphire} />,
  "hub-quenta-off": <HubOrbit light={stone} />,
  "hue-bridge": (
    <>
      <Case at={[18, 18, 84, 84]} rx={18} />
      <Round at={[60, 64]} r={18} fill={lightGrey} />
      <Dot at={[44, 34]} fill={sapphire} />
      <Dot at={[60, 34]} fill={sapphire} />
      <Dot at={[76, 34]} fill={sapphire} />
    </>
  ),
  "signal-booster": (
    <>
      <Case at={[30, 30, 60, 74]} rx={16} />
      <Line d="M48 20a17 17 0 0 1 24 0M40 12a28 28 0 0 1 40 0" stroke={sapphire} />
      <Dot at={[60, 48]} r={4} fill={emerald} />
      <rect x={56} y={64} width={8} height={12} rx={2} fill={slate} />
      <path d="M42 82h12v6H42zM66 82h12v6H66z" fill={slate} />
    </>
  ),
  plug,
  bulb,
  "light-group": (
    <>
      <g transform="translate(-16 8) scale(.8)">{bulb}</g>
      <g transform="translate(44 22) scale(.7)">{bulb}</g>
    </>
  ),
  candlelight: candle,
  gu10,
  "contact-sensor": (
    <>
      <Case at={[26, 16, 42, 88]} rx={10} />
      <Case at={[74, 38, 18, 44]} rx={6} />
      <Dot at={[47, 34]} fill={sapphire} />
      <Line d="M84 54v12" stroke={stone} />
    </>
  ),
  "motion-sensor": sensor,
  "motion-sensor-pfmvx": (
    <>
      <Case at={[36, 12, 48, 72]} rx={20} />
      <path d="M44 24h32v20a16 16 0 0 1-32 0z" fill={lightGrey} />
      <Dot at={[60, 72]} fill={sapphire} />
      <Dot at={[50, 98]} r={4} fill={graphite} />
      <Dot at={[60, 94]} r={4} fill={graphite} />
      <Dot at={[70, 98]} r={4} fill={graphite} />
      <ellipse cx={60} cy={107} rx={9} ry={6} fill={graphite} />
    </>
  ),
  "leak-sensor": (
    <>
      <Line d="M8 92h104" stroke={graphite} strokeWidth={8} />
      <Case at={[32, 24, 56, 68]} rx={22} />
      <path d="M60 36c7 9 12 15 12 22a12 12 0 0 1-24 0c0-7 5-13 12-22z" fill={sapphire} />
    </>
  ),
  siren: (
    <>
      <Round at={[60, 60]} r={44} />
      <Round at={[60, 60]} r={30} fill={lightGrey} />
      <Line d="M46 52h28M42 60h36M46 68h28" stroke={graphite} />
      <Line d="M28 34a40 40 0 0 1 64 0" stroke={sapphire} strokeWidth={4} />
    </>
  ),
  "siren-blue-light": (
    <>
      <circle cx={60} cy={60} r={58} fill={sapphire} opacity={0.12} />
      <circle cx={60} cy={60} r={51} fill={sapphire} opacity={0.25} />
      <Round at={[60, 60]} r={44} />
      <Round at={[60, 60]} r={30} fill={lightGrey} />
      <Line d="M46 52h28M42 60h36M46 68h28" stroke={graphite} />
      <Line d="M28 34a40 40 0 0 1 64 0" stroke={sapphire} strokeWidth={8} />
    </>
  ),
  keypad: (
    <>
      <Case at={[26, 10, 68, 100]} />
      {[36, 54, 72, 90].flatMap((y) =>
        [42, 60, 78].map((x) => (
          <Dot key={`${x}-${y}`} at={[x, y]} r={6} fill={y === 90 ? sapphire : slate} />
        )),
      )}
    </>
  ),
  button: (
    <>
      <Case at={[24, 24, 72, 72]} rx={22} />
      <Round at={[60, 60]} r={22} fill={lightGrey} />
      <Dot at={[60, 60]} fill={sapphire} />
    </>
  ),
  camera,
  "camera-ktx001": (
    <>
      <Line d="M100 22v44M100 44H84" stroke={graphite} strokeWidth={7} />
      <Case at={[12, 28, 76, 42]} rx={18} />
      <Round at={[32, 49]} r={15} fill={slate} stroke={graphite} />
      <Dot at={[32, 49]} r={6} fill={evening} />
      <Dot at={[68, 49]} fill={sapphire} />
    </>
  ),
  "energy-display": (
    <>
      <Case at={[14, 22, 92, 64]} />
      <rect x={22} y={30} width={76} height={48} rx={6} fill={slate} />
      <path d="M62 36L48 56h10l-4 16 16-21H60z" fill={emerald} />
      <Line d="M42 98h36" stroke={graphite} strokeWidth={6} />
    </>
  ),
  "smart-meter": (
    <>
      <Case at={[26, 12, 68, 92]} />
      <rect x={36} y={24} width={48} height={24} rx={4} fill={slate} />
      <Line d="M42 36h6M54 36h6M66 36h10" stroke={emerald} />
      <Round at={[60, 74]} r={14} fill={lightGrey} />
      <Line d="M60 74l6-7" />
    </>
  ),
  "ev-charger": (
    <>
      <Case at={[30, 12, 60, 84]} rx={20} />
      <Round at={[60, 40]} r={16} fill={slate} stroke={graphite} />
      <Dot at={[54, 37]} fill={white} />
      <Dot at={[66, 37]} fill={white} />
      <Dot at={[60, 47]} fill={white} />
      <path d="M63 62l-12 15h8l-3 11 12-15h-8z" fill={emerald} />
      <Line d="M60 96c0 12 34 12 34-6V60" stroke={graphite} />
    </>
  ),
  default: (
    <>
      <Case at={[22, 22, 76, 76]} rx={18} />
      <Dot at={[60, 60]} r={5} fill={sapphire} />
    </>
  ),
};
