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

const CELL_GAP = size.ss4;
/** The ring begins above the middle and runs clockwise. */
const START_ANGLE = -Math.PI / 2;
const ANGLE_STEP = Math.PI / 3;
const NARROW_PAGE_WIDTH = size.bp1;
/** What the page buttons and the raised delete buttons take above the cells. */
const NARROW_LIFT_OFFSET = 36;
const LARGEST_DIAMETER = 176;

export const getContainerMaxHeight = (diameter: number) => 3 * diameter + 2 * CELL_GAP;
export const getWhiteSpaceHeightHalved = (pageHeight: number, height: number) => (pageHeight - height) / 2;
export const pageLeftMarginFromCellDiameter = (diameter: number) => Math.round(diameter / 4);

/** The largest cells with which a page has room for its buttons above and its menu below, however it is lifted. */
export function getCellDiameter(pageWidth: number, pageHeight: number): number {
  const height = pageHeight - 2 * CELL_GAP;
  const ringWidth = 2 * Math.cos(Math.PI / 6);
  const largest = Math.min(
    (pageWidth - 2 * size.ss6 - ringWidth * CELL_GAP) / (1 + ringWidth),
    (height - 2 * NARROW_LIFT_OFFSET) / 3.5,
    (height - 2 * MENU_HEIGHT) / 2.5,
    (height - NARROW_LIFT_OFFSET - MENU_HEIGHT) / 3,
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
  const angle = START_ANGLE + (itemPosition - 1) * ANGLE_STEP;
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
