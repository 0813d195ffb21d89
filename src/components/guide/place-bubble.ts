export const PLACEMENT = { top: "top", bottom: "bottom", right: "right" } as const;
export type Placement = keyof typeof PLACEMENT;

export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  left: number;
  top: number;
}

interface Request {
  /** What the bubble points at, in the window. */
  target: Rectangle;
  bubble: Size;
  window: Size;
  placement: Placement;
  /** How far from the target's left edge the bubble points; without it, at the middle. */
  anchorPointX?: number;
  /** False leaves the bubble where it belongs, though a part of it may lie outside the window. */
  pushIntoView?: boolean;
}

/** Between the bubble and its target there is room for the pointer. */
const GAP = 10;
const MARGIN = 12;
/** The pointer keeps clear of the bubble's round corners. */
const CORNER = 20;

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** The side that is asked for, if there is room. Else the bubble goes above or below, where there is more. */
function chooseSide({ target, bubble, window, placement }: Request): Placement {
  const room = {
    top: target.top,
    bottom: window.height - target.top - target.height,
    right: window.width - target.left - target.width,
  };
  const length = placement === "right" ? bubble.width : bubble.height;
  if (room[placement] >= length + GAP + MARGIN) return placement;
  return room.top > room.bottom ? "top" : "bottom";
}

/** Where the bubble stands in the window, and how far along its edge the pointer is. */
export function placeBubble(request: Request) {
  const { target, bubble, window, anchorPointX = target.width / 2, pushIntoView = true } = request;
  const side = chooseSide(request);
  const pointed = { x: target.left + anchorPointX, y: target.top + target.height / 2 };
  const wanted = {
    top: { left: pointed.x - bubble.width / 2, top: target.top - GAP - bubble.height },
    bottom: { left: pointed.x - bubble.width / 2, top: target.top + target.height + GAP },
    right: { left: target.left + target.width + GAP, top: pointed.y - bubble.height / 2 },
  }[side];
  const place = pushIntoView
    ? {
        left: clamp(wanted.left, MARGIN, window.width - bubble.width - MARGIN),
        top: clamp(wanted.top, MARGIN, window.height - bubble.height - MARGIN),
      }
    : wanted;
  const pointer =
    side === "right"
      ? clamp(pointed.y - place.top, CORNER, bubble.height - CORNER)
      : clamp(pointed.x - place.left, CORNER, bubble.width - CORNER);
  return { ...place, side, pointer };
}
