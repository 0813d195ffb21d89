import { BUTTON_MIN_HEIGHT } from "@/components/button/base-button";
import { size } from "@/theme/theme";
import { CELLS_PER_PAGE, MENU_HEIGHT } from "./constants";
import type { Point } from "./events-handler";

/** Where a slot lies in the frame that all pages share, and which one it is. */
export interface Coordinates {
  left: number;
  top: number;
  /** The page. */
  groupPosition: number;
  /** The slot on the page. */
  itemPosition: number;
}

export interface GridMeasures {
  pageWidth: number;
  pageHeight: number;
  diameter: number;
}

const CELL_GAP = size.ss2;
const ANGLE_STEP = Math.PI / 3;
/** The ring begins above the middle and runs clockwise. On a phone on its side it lies, too: so it is lower. */
const START_ANGLE = { upright: -Math.PI / 2, sideways: 0 };
const NARROW_PAGE_WIDTH = 320;
/** What the page buttons and the raised delete buttons take above the cells. */
const NARROW_LIFT_OFFSET = 26;
/** Down to where the buttons of the menu reach up. */
export const FOOT = (MENU_HEIGHT + BUTTON_MIN_HEIGHT) / 2;
const LARGEST_DIAMETER = 176;

/** A notice that takes some of a small phone's height lets every cell keep its place in the ring. */
const isSideways = (pageWidth: number, pageHeight: number) => pageWidth > 1.1 * pageHeight;

export const getContainerMaxHeight = (diameter: number) => 3 * diameter + 2 * CELL_GAP;
export const getWhiteSpaceHeightHalved = (pageHeight: number, height: number) => (pageHeight - height) / 2;
export const pageLeftMarginFromCellDiameter = (diameter: number) => Math.round(diameter / 4);

/** The largest cells with which a page has room for its buttons above and its menu below, however it is lifted. */
export function getCellDiameter(pageWidth: number, pageHeight: number): number {
  // From the middle of the ring to the middles of its outermost cells, for each unit between two neighbours.
  const [across, down] = isSideways(pageWidth, pageHeight)
    ? [1, Math.sin(ANGLE_STEP)]
    : [Math.sin(ANGLE_STEP), 1];
  const [width, height] = [pageWidth / 2 - size.ss4 - across * CELL_GAP, pageHeight / 2 - down * CELL_GAP];
  const largest = Math.min(
    width / (across + 0.5),
    // A quarter of a cell is the lift.
    (height - NARROW_LIFT_OFFSET) / (down + 0.75),
    (height - FOOT) / (down + 0.25),
    (2 * height - NARROW_LIFT_OFFSET - FOOT) / (2 * down + 1),
    LARGEST_DIAMETER,
  );
  return Math.max(0, Math.floor(largest));
}

function getLift({ pageWidth, pageHeight, diameter }: GridMeasures): number {
  const isTall = pageHeight / pageWidth > 2;
  if (isTall || pageWidth >= NARROW_PAGE_WIDTH) return diameter / 4;
  return getWhiteSpaceHeightHalved(pageHeight, getContainerMaxHeight(diameter)) - NARROW_LIFT_OFFSET;
}

interface Slot {
  groupPosition: number;
  itemPosition: number;
}

export function generateCoordinate(props: GridMeasures & Slot): Coordinates {
  const { pageWidth, pageHeight, diameter, groupPosition, itemPosition } = props;
  const radius = diameter / 2;
  const shift = groupPosition * (pageWidth + pageLeftMarginFromCellDiameter(diameter));
  const centreLeft = pageWidth / 2 - radius + shift;
  const centreTop = pageHeight / 2 - radius - getLift(props);
  if (itemPosition === 0) return { left: centreLeft, top: centreTop, groupPosition, itemPosition };
  const start = isSideways(pageWidth, pageHeight) ? START_ANGLE.sideways : START_ANGLE.upright;
  const angle = start + (itemPosition - 1) * ANGLE_STEP;
  const distance = diameter + CELL_GAP;
  return {
    left: Math.floor(centreLeft + distance * Math.cos(angle)),
    top: Math.floor(centreTop + distance * Math.sin(angle)),
    groupPosition,
    itemPosition,
  };
}

const slotsOfPage = (measures: GridMeasures, groupPosition: number) =>
  Array.from({ length: CELLS_PER_PAGE }, (_, itemPosition) =>
    generateCoordinate({ ...measures, groupPosition, itemPosition }),
  );

/** Every slot of every page, in order. */
export const generateCellCoordinates = ({
  productGroups,
  ...measures
}: GridMeasures & { productGroups: readonly unknown[] }): Coordinates[] =>
  productGroups.flatMap((_, groupPosition) => slotsOfPage(measures, groupPosition));

/** Whether a point lies in the square around a slot. */
export const isInSlot = ({ x, y }: Point, { left, top }: Coordinates, diameter: number) =>
  x >= left && x <= left + diameter && y >= top && y <= top + diameter;

/** Where a cell lands. The squares of two neighbours may share a corner: then it is the nearer one. */
export function findSlot(point: Point, slots: readonly Coordinates[], diameter: number) {
  const distanceTo = ({ left, top }: Coordinates) =>
    Math.hypot(point.x - left - diameter / 2, point.y - top - diameter / 2);
  return slots
    .filter((slot) => isInSlot(point, slot, diameter))
    .toSorted((a, b) => distanceTo(a) - distanceTo(b))
    .at(0);
}

/** Whether a cell that is dropped there lands in this slot. */
export const isTarget = (point: Point, slot: Coordinates, measures: GridMeasures) =>
  isInSlot(point, slot, measures.diameter) &&
  findSlot(point, slotsOfPage(measures, slot.groupPosition), measures.diameter)?.itemPosition ===
    slot.itemPosition;

/** The slot as the dashboard's actions name it. */
export const positionOf = ({ groupPosition, itemPosition }: Slot) => `${groupPosition}:${itemPosition}`;
