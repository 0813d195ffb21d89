import { At, Drawing, type PlaceProps, Plate, StickyPads, Wall } from "@/parts/install/drawings";
import { theme } from "@/theme/theme";

const { slate, graphite, stone, lightGrey, chalk, white, sapphire, orange } = theme.colors;

// What the pictures of several sensors share.

/** Two walls below a ceiling. */
export const Corner = () => (
  <>
    <path d="M4 4h112v112H4z" fill={chalk} />
    <path d="M4 4h112L60 26z" fill={white} />
    <path d="M60 26v72l56 18V4z" fill={lightGrey} />
    <path
      d="M4 4l56 22 56-22M60 26v72M4 116l56-18 56 18"
      fill="none"
      stroke={stone}
      strokeWidth={2}
      strokeLinejoin="round"
    />
  </>
);

/** Keeps the battery from its contact until it is pulled out. */
export const PullTab = (place: PlaceProps) => (
  <At {...place}>
    <path d="M-14-6h22a6 6 0 0 1 0 12h-22z" fill={orange} />
    <path d="M18 0h16M28-6l6 6-6 6" fill="none" stroke={slate} strokeWidth={3} strokeLinecap="round" />
  </At>
);

/** Wipes the place to which a sensor sticks. */
export const Cloth = (place: PlaceProps) => (
  <At {...place}>
    <path
      d="M-24-16q12-8 24 0t24 0l4 30q-14 8-28 0t-28 0z"
      fill={sapphire}
      stroke={graphite}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <path d="M-14-8l-3 20M0-6v20M14-6l3 18" stroke={white} strokeWidth={2} strokeLinecap="round" />
  </At>
);
/** Shows that it has been wiped. */
export const Shine = (place: PlaceProps) => (
  <At {...place}>
    <path d="M0-12l3 9 9 3-9 3-3 9-3-9-9-3 9-3z" fill={sapphire} />
  </At>
);

/** From which a pet would come too close to a sensor. */
export const Shelf = () => (
  <>
    <path d="M8 74l34-11v5L8 80z" fill={graphite} />
    <path
      d="M16 70c0-12 4-16 9-17l1-7 4 4 4-3 1 7c0 4-3 5-4 6v6z"
      fill={slate}
      stroke={slate}
      strokeLinejoin="round"
    />
  </>
);

// Steps that are the same for all sensors that stick to a wall.

export const wipeStep = (
  <Drawing size={180}>
    <Wall />
    <Cloth x={48} y={60} turn={-12} scale={1.2} />
    <Shine x={94} y={32} />
    <Shine x={98} y={62} scale={0.6} />
  </Drawing>
);
export const padsStep = (
  <Drawing size={180}>
    <Plate scale={1.3} />
    <StickyPads />
  </Drawing>
);
