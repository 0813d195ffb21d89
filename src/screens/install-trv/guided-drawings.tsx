/*
 * Builds the still pictures of the guided set-up and shows one of them by name. Small part
 * components and tables of shapes are combined into a table of finished elements when the module
 * loads; FittingDrawing then only looks up an entry and puts it on a Canvas. A picture is painted
 * in the order of its elements, so what comes later covers what comes before. Because the table is
 * filled at load, the constants it uses have to stand above it.
 */
import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { Battery, batteries, Display, Radiator, Valve } from "@/parts/valves/drawings";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

/**
 * Read once at load, like the pictures that use them, so a later change to theme.colors would not
 * reach a finished drawing.
 */
const { slate, evening, graphite, stone, lightGrey, white, orange, sapphire, cranberry, merigold } =
  theme.colors;

// Pictures of how a valve gets on to a radiator, put together from a few parts on a grid of 120 by 120 units.

interface PartProps {
  children?: ReactNode;
}
/**
 * At scales and turns a part around its own 0, 0 before moving it, so a part stays on its spot at
 * any size. An M30 adaptor is 58 units wide; at x 78 and scale 0.5 it becomes 29 wide and reaches
 * from 63.5 to 92.5.
 */
interface PlaceProps extends PartProps {
  /**
   * Where the middle of the part lands on the grid. Left out, it is 60, so a part with only y
   * given is centred from left to right.
   */
  x?: number;
  y?: number;
  /** Around the middle of the part, in degrees. */
  turn?: number;
  /**
   * Thins or thickens the strokes as well: a line of 2 units at scale 0.8 comes out as 1.6.
   */
  scale?: number;
}

/** Parts are drawn around their own middle. */
const At = ({ x = 60, y = 60, turn = 0, scale = 1, children }: PlaceProps) => (
  <g transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`}>{children}</g>
);

// What stands on the radiator, and differs from home to home. Its top is at 56, its pin reaches up to 34.

type BodyKind = "thread" | "smooth" | "ra" | "ears" | "hexagon";

/**
 * Unlike the parts for At, these use grid coordinates and can't be moved. They run from 56 down to
 * 94, and the pipe that Body paints from 90 hides their foot. The stroke width comes from the
 * group in Body. A new BodyKind needs an entry here, or the type check fails.
 */
const necks: Record<BodyKind, ReactNode> = {
  thread: (
    <>
      <path d="M36 56h48v38H36z" fill={white} stroke={graphite} />
      <path d="M36 64h48M36 72h48M36 80h48" stroke={graphite} />
    </>
  ),
  smooth: <path d="M40 56h40v38H40z" fill={white} stroke={graphite} />,
  ra: (
    <path d="M42 56h36v10h-5v8h5v20H42V74h5v-8h-5z" fill={white} stroke={graphite} strokeLinejoin="round" />
  ),
  ears: (
    <>
      <path d="M30 64h10v12H30zM80 64h10v12H80z" fill={merigold} stroke={graphite} strokeLinejoin="round" />
      <path d="M40 56h40v38H40z" fill={white} stroke={graphite} />
    </>
  ),
  hexagon: (
    <>
      <path d="M42 56h36v38H42z" fill={white} stroke={graphite} />
      <path d="M32 66h56v18H32zM46 66v18M74 66v18" fill={white} stroke={graphite} strokeLinejoin="round" />
    </>
  ),
};

interface BodyProps {
  kind: BodyKind;
  /**
   * Left out, the pin is free. Use none where something sits over the valve and the pin would show
   * through or stick out.
   */
  pin?: "free" | "stuck" | "angled" | "none";
}

/**
 * Body paints its collar from 48 after the pin, which hides the pin's lower end. A free pin
 * therefore shows 14 units, from 34 to 48, and a stuck one only 6, from 42. The angled one ends
 * exactly at 48, where it has widened from 8 to 28 units.
 */
const pins = {
  free: <rect x={56} y={34} width={8} height={16} rx={3} fill={orange} stroke={graphite} />,
  stuck: <rect x={56} y={42} width={8} height={8} rx={2} fill={cranberry} stroke={graphite} />,
  angled: <path d="M56 34h8l10 14H46z" fill={orange} stroke={graphite} strokeLinejoin="round" />,
  none: null,
};

/**
 * The order matters: pin, collar, neck, pipe, each covering the end of a part before it. Anything
 * that goes on the valve has to follow Body in a picture, as the old head does, which hides the
 * pin that way.
 */
const Body = ({ kind, pin = "free" }: BodyProps) => (
  <g strokeWidth={2}>
    {pins[pin]}
    <path d="M48 48h24v8H48z" fill={lightGrey} stroke={graphite} />
    {necks[kind]}
    <path d="M8 90h104v16H8z" fill={lightGrey} stroke={stone} />
  </g>
);

/** The same from above. */
const tops: Record<"round" | "hexagon" | "ears" | "cap", ReactNode> = {
  round: <circle r={34} fill={white} stroke={graphite} />,
  hexagon: (
    <path d="M-38 0l19-33h38l19 33-19 33h-38z" fill={white} stroke={graphite} strokeLinejoin="round" />
  ),
  ears: (
    <>
      <path d="M-46-9h92V9h-92z" fill={merigold} stroke={graphite} strokeLinejoin="round" />
      <circle r={32} fill={white} stroke={graphite} />
    </>
  ),
  cap: (
    <>
      <circle r={34} fill={sapphire} stroke={graphite} />
      <path d="M-34 0h8M26 0h8M0-34v8M0 26v8" stroke={white} />
    </>
  ),
};
/**
 * The shapes in tops are drawn around 0, 0, so At is needed to bring them to the middle of the
 * grid. The outline is painted first, and the collar and the pin lie on it.
 */
const Top = ({ kind }: { kind: keyof typeof tops }) => (
  <At>
    <g strokeWidth={2}>
      {tops[kind]}
      <circle r={kind === "cap" ? 22 : 16} fill={lightGrey} stroke={graphite} />
      {kind !== "cap" && <circle r={6} fill={orange} stroke={graphite} />}
    </g>
  </At>
);

/** Keeps a pin clean until a valve comes on it. */
const Cap = () => <path d="M38 30h44v42H38z" fill={sapphire} stroke={graphite} strokeWidth={2} />;

// What lies between the two, from the side.

export type AdaptorKind = "M30" | "M28" | "RA" | "CALEFFI" | "GIACOMINI";

/**
 * A ribbed block around 0, 0, the base of several adaptors. Its ribs keep 4 units away from the
 * upper and lower edge, so the height has to be more than 8.
 */
const grip = (width: number, height: number) => {
  // Shares of half the width, so the ribs spread with the block. For 58 by 16 they stand at -17.4,
  // -8.7, 0, 8.7 and 17.4 and run from -4 to 4. Each piece starts with its own M, which lets them
  // be joined into one path.
  const lines = [-0.6, -0.3, 0, 0.3, 0.6].map(
    (part) => `M${(part * width) / 2} ${4 - height / 2}v${height - 8}`,
  );
  return (
    <>
      <rect
        x={-width / 2}
        y={-height / 2}
        width={width}
        height={height}
        rx={3}
        fill={evening}
        stroke={slate}
      />
      <path d={lines.join("")} stroke={graphite} />
    </>
  );
};

/**
 * Drawn around 0, 0 for Adaptor, which also sets the stroke width. What should peep out from
 * behind comes before the grip: the pin of M28 starts at -26 and the grip at -14, so 12 units of
 * it show. The legs of GIACOMINI reach 8 units below its grip and 4 beyond each side.
 */
const adaptors: Record<AdaptorKind, ReactNode> = {
  M30: grip(58, 16),
  M28: (
    <>
      <rect x={-5} y={-26} width={10} height={14} rx={3} fill={orange} stroke={slate} />
      {grip(64, 28)}
    </>
  ),
  RA: (
    <>
      {grip(52, 28)}
      <circle r={8} fill={lightGrey} stroke={slate} />
      <path d="M-4 0l2-3.5h4l2 3.5-2 3.5h-4z" fill={slate} />
    </>
  ),
  CALEFFI: (
    <>
      <path d="M-26-15h52v8h-52z" fill={graphite} stroke={slate} strokeLinejoin="round" />
      <path d="M-33-7h66v22h-66zM-16-7v22M16-7v22" fill={evening} stroke={slate} strokeLinejoin="round" />
    </>
  ),
  GIACOMINI: (
    <>
      <path d="M-32-6h10v24h-10zM22-6h10v24H22z" fill={graphite} stroke={slate} strokeLinejoin="round" />
      {grip(56, 20)}
    </>
  ),
};
/**
 * Takes out kind and hands the rest to At, so an adaptor is placed like the other parts.
 */
const Adaptor = ({ kind, ...place }: PlaceProps & { kind: AdaptorKind }) => (
  <At {...place}>
    <g strokeWidth={2}>{adaptors[kind]}</g>
  </At>
);

/** An adaptor lying on its side and standing, so that its hole shows, too. */
const AdaptorAlone = ({ kind }: { kind: AdaptorKind }) => (
  <>
    <At y={34}>
      <g strokeWidth={2}>
        {kind === "CALEFFI" ? (
          <path d="M-32 0l16-28h32l16 28-16 28h-32z" fill={evening} stroke={slate} strokeLinejoin="round" />
        ) : (
          <circle r={28} fill={evening} stroke={slate} />
        )}
        <circle r={16} fill={white} stroke={slate} />
        {kind === "M28" && <circle r={6} fill={orange} stroke={slate} />}
      </g>
    </At>
    <Adaptor kind={kind} y={92} />
  </>
);

/** The old head of a radiator, which is turned by hand. */
const OldHead = (place: PlaceProps) => (
  <At {...place}>
    <g strokeWidth={2}>
      <rect x={-20} y={-26} width={40} height={46} rx={9} fill={white} stroke={graphite} />
      <path d="M-10-18v26M0-18v26M10-18v26" stroke={stone} strokeLinecap="round" />
      <path d="M-24 20h48v10h-48z" fill={lightGrey} stroke={graphite} strokeLinejoin="round" />
    </g>
  </At>
);

// What the user does.

const arrow = {
  fill: "none",
  stroke: sapphire,
  strokeWidth: 3,
  strokeLinecap: "round",
  strokeLinejoin: "round",
} as const;
/**
 * Points down, with its tip 10 units below y. At y 18 the tip is at 28, just above a free pin,
 * which starts at 34.
 */
const Push = (place: PlaceProps) => (
  <At {...place}>
    <path d="M0-9V9M-7 3l7 7 7-7" {...arrow} />
  </At>
);
/** Clockwise as seen from above: the near side goes to the left. */
const Turn = ({ isBack = false, ...place }: PlaceProps & { isBack?: boolean }) => (
  <At {...place}>
    <path
      d="M30-4a30 9 0 0 1-60 0M-30-4l7 2M-30-4l-3 7"
      {...arrow}
      transform={isBack ? "scale(-1 1)" : undefined}
    />
  </At>
);

/**
 * The inner shift makes the point 60, 98 of the Valve drawing the origin. That point lands on x
 * and y and stays there when the scale changes, so y says where the valve stands, not where its
 * middle is.
 */
const SmallValve = (place: PlaceProps) => (
  <At {...place}>
    <g transform="translate(-60 -98)">
      <Valve>
        <Display />
      </Valve>
    </g>
  </At>
);

/** A display so near that it can be read. */
const NearDisplay = ({ children }: PartProps) => (
  <g strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none">
    <rect x={22} y={6} width={76} height={108} rx={22} fill={white} stroke={evening} strokeWidth={2} />
    <rect x={34} y={22} width={52} height={40} rx={8} fill={slate} />
    {children}
    <circle cx={60} cy={86} r={8} fill={orange} stroke={orange} />
  </g>
);
/**
 * Gives only its own colour. The width, the round ends and the missing fill come from the group in
 * NearDisplay, without which the path would be filled in.
 */
const LetterM = () => <path d="M50 52V33l10 10 10-10v19" stroke={white} />;

/**
 * The height tells how far the adaptor has gone down. M30 is 16 units high: at 47 it covers 39 to
 * 55 and rests just above the neck, at 66 it covers 58 to 74 and hides part of the thread. The pin
 * is left out, as a free one starts at 34 and would stick out above the adaptor in both cases.
 */
const onBody = (kind: BodyKind, adaptor: AdaptorKind, y: number, does: ReactNode) => (
  <>
    <Body kind={kind} pin="none" />
    <Adaptor kind={adaptor} y={y} />
    {does}
  </>
);

/**
 * The elements are made once and reused, so an entry can't depend on props or state. With
 * satisfies the values are checked while the exact keys are kept for DrawingName; an annotation as
 * Record would let any string through.
 */
const drawings = {
  // Before the set-up
  notSupported: (
    <>
      <At scale={0.9} x={66} y={66}>
        <g transform="translate(-60 -60)">
          <Valve>
            <Display />
          </Valve>
        </g>
      </At>
      <path d="M14 100L106 20" stroke={cranberry} strokeWidth={5} strokeLinecap="round" />
    </>
  ),
  beforeYouStart: (
    <>
      <Radiator />
      <path d="M46 96h42" stroke={graphite} strokeWidth={7} />
      <OldHead x={82} y={62} />
    </>
  ),
  removeOldControl: (
    <>
      <Body kind="thread" />
      <OldHead y={28} scale={0.8} />
      <Turn y={62} isBack />
    </>
  ),
  pinCheck: (
    <>
      <Body kind="thread" />
      <Push y={18} />
    </>
  ),
  pinStuck: <Body kind="thread" pin="stuck" />,

  // In the box
  valve: (
    <Valve>
      <Display />
    </Valve>
  ),
  hexKey: <path d="M34 26v56a12 12 0 0 0 12 12h44" {...arrow} stroke={graphite} strokeWidth={9} />,
  adaptorGuide: (
    <g strokeWidth={3}>
      <path d="M28 16h64v88H28z" fill={white} stroke={graphite} strokeLinejoin="round" />
      <path d="M40 32h40M40 44h40M40 56h24" stroke={stone} strokeLinecap="round" />
      <Adaptor kind="M30" y={82} scale={0.7} />
    </g>
  ),
  twoBatteries: (
    <g transform="translate(-36 -64) scale(1.9)">
      <Battery x={36} isPlusUp />
      <Battery x={54} isPlusUp />
    </g>
  ),

  // Valve shapes
  roundTop: <Top kind="round" />,
  screwThread: <Body kind="thread" />,
  noScrewThread: <Body kind="smooth" />,
  raBody: <Body kind="ra" />,
  plasticCap: (
    <>
      <Body kind="ra" pin="none" />
      <Cap />
    </>
  ),
  earsBody: <Body kind="ears" />,
  hasTwoEars: <Top kind="ears" />,
  hexagonBody: <Body kind="hexagon" />,
  largeHexagonalTop: <Top kind="hexagon" />,

  // Adaptors
  M30: <AdaptorAlone kind="M30" />,
  M28: <AdaptorAlone kind="M28" />,
  RA: <AdaptorAlone kind="RA" />,
  CALEFFI: <AdaptorAlone kind="CALEFFI" />,
  GIACOMINI: <AdaptorAlone kind="GIACOMINI" />,
  guide: onBody("thread", "M30", 26, <Push x={104} y={34} />),
  onTopOfThread: onBody("thread", "M30", 47, null),
  overThread: onBody("thread", "M30", 66, null),
  looseFit: (
    <>
      <Body kind="thread" pin="none" />
      <Adaptor kind="M30" y={64} turn={-9} />
    </>
  ),

  // Fitting
  fitM30: onBody("thread", "M30", 52, <Turn y={74} />),
  fitM30Angled: (
    <>
      <Body kind="thread" pin="angled" />
      <Adaptor kind="M30" y={62} />
      <Turn y={82} />
    </>
  ),
  fitRA: onBody("ra", "RA", 60, <Push y={24} />),
  fitM28: onBody("smooth", "M28", 62, <Push y={18} />),
  fitGiacomini: (
    <>
      {onBody("ears", "GIACOMINI", 66, null)}
      <Adaptor kind="M30" y={44} />
      <Turn y={24} />
    </>
  ),
  fitCaleffi: (
    <>
      {onBody("hexagon", "CALEFFI", 70, null)}
      <Adaptor kind="M30" y={44} />
      <Turn y={24} />
    </>
  ),

  // Power
  insertBatteries: batteries,
  fitOntoRadiator: (
    <>
      <Radiator />
      <path d="M46 98h34" stroke={graphite} strokeWidth={7} />
      <Adaptor kind="M30" x={78} y={90} scale={0.5} />
      <SmallValve x={78} y={76} scale={0.75} />
      <Turn x={78} y={78} scale={0.8} />
    </>
  ),
  checkTheScreen: (
    <NearDisplay>
      <LetterM />
    </NearDisplay>
  ),
  complete: (
    <>
      <Radiator />
      <path d="M46 98h34" stroke={graphite} strokeWidth={7} />
      <SmallValve x={78} y={98} scale={0.9} />
    </>
  ),
} satisfies Record<string, ReactNode>;

/**
 * Each AdaptorKind is also a key of the table, so a kind can be passed as the name of its picture.
 */
export type DrawingName = keyof typeof drawings;

interface FittingDrawingProps {
  name: DrawingName;
  /** What a screen reader says in place of the picture. */
  label?: MessageDescriptor;
  size: number;
}

/**
 * Without a label, Canvas gets undefined and formatMessage isn't called. The view box stays at 120
 * by 120 whatever the size, so the drawings never need to know it.
 */
export const FittingDrawing = ({ name, label, size }: FittingDrawingProps) => (
  <Canvas size={size} viewBox="0 0 120 120" label={label && formatMessage(label)}>
    {drawings[name]}
  </Canvas>
);
