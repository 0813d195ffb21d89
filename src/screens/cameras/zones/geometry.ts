import { type GridFrame, GridFrameRecord } from "@/state/cameras/zones";

// The picture is divided into cells. Zones count in cells from its upper left corner, touches in points.

export interface Size {
  width: number;
  height: number;
}
export interface Point {
  x: number;
  y: number;
}

export const corners = ["TOP-LEFT", "TOP-RIGHT", "BOTTOM-LEFT", "BOTTOM-RIGHT"] as const;
/** What a touch does with its zone. */
export type Anchor = "CREATE" | "MOVE" | (typeof corners)[number];

/** The work on one zone. */
export interface EditMode {
  anchor: Anchor;
  /** The place of the zone in the list. A new one comes last. */
  selectedGridFrameIndex: number;
  /** The zone as it was when the touch began. */
  gridFrame: GridFrame;
}

/** How many cells something goes to the right, and up. */
interface Vector {
  dx: number;
  dy: number;
}

/** From how far away a corner can be taken. */
const REACH = 16;

/** The corners of a zone in points; none as long as the size of a cell is unknown. */
export function convertGridFrameToCornerPoints(frame: GridFrame, unit: Size): (Point & { anchor: Anchor })[] {
  if (unit.width <= 0 || unit.height <= 0) return [];
  return corners.map((anchor) => ({
    anchor,
    x: (frame.x + (anchor.endsWith("RIGHT") ? frame.width : 0)) * unit.width,
    y: (frame.y + (anchor.startsWith("BOTTOM") ? frame.height : 0)) * unit.height,
  }));
}

/** The corner of a zone that a touch takes. */
export const adjustAnchorForPoint = (point: Point, frame: GridFrame, unit: Size): Anchor | undefined =>
  convertGridFrameToCornerPoints(frame, unit).find(
    ({ x, y }) => Math.abs(x - point.x) <= REACH && Math.abs(y - point.y) <= REACH,
  )?.anchor;

const limit = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** The cell in which a point lies, or the nearest one. */
export const cellAt = ({ x, y }: Point, unit: Size, grid: Size): Point => ({
  x: limit(Math.floor(x / unit.width), 0, grid.width - 1),
  y: limit(Math.floor(y / unit.height), 0, grid.height - 1),
});

const isInside = (cell: Point, { x, y, width, height }: GridFrame) =>
  cell.x >= x && cell.x < x + width && cell.y >= y && cell.y < y + height;

interface Grid {
  gridFrames: readonly GridFrame[];
  editMode?: EditMode;
  unit: Size;
  grid: Size;
}

/** What a touch begins: the selected zone's corners come first, then the zones, then free ground. */
export function editModeForPoint(point: Point, { gridFrames, editMode, unit, grid }: Grid): EditMode {
  const selected = editMode && gridFrames[editMode.selectedGridFrameIndex];
  const corner = selected && adjustAnchorForPoint(point, selected, unit);
  if (corner) return { ...editMode, anchor: corner, gridFrame: selected };
  const cell = cellAt(point, unit, grid);
  const index = gridFrames.findIndex((frame) => isInside(cell, frame));
  const touched = gridFrames[index];
  if (touched) return { anchor: "MOVE", selectedGridFrameIndex: index, gridFrame: touched };
  return {
    anchor: "CREATE",
    selectedGridFrameIndex: gridFrames.length,
    gridFrame: GridFrameRecord({ ...cell, width: 1, height: 1 }),
  };
}

export function transformGridFrameWithVector(
  frame: GridFrame,
  { dx, dy }: Vector,
  anchor: Anchor,
): GridFrame {
  const { x, y, width, height } = frame;
  switch (anchor) {
    case "CREATE":
      return frame.merge({
        x: x + Math.min(dx, 0),
        y: y - Math.max(dy, 0),
        width: width + Math.abs(dx),
        height: height + Math.abs(dy),
      });
    case "MOVE":
      return frame.merge({ x: x + dx, y: y - dy });
    case "TOP-LEFT":
      return frame.merge({ x: x + dx, y: y - dy, width: width - dx, height: height + dy });
    case "TOP-RIGHT":
      return frame.merge({ y: y - dy, width: width + dx, height: height + dy });
    case "BOTTOM-LEFT":
      return frame.merge({ x: x + dx, width: width - dx, height: height - dy });
    case "BOTTOM-RIGHT":
      return frame.merge({ width: width + dx, height: height - dy });
    default:
      return frame;
  }
}

/** As far as a zone can go without leaving the picture, and a corner without coming to the opposite one. */
function limitVector(frame: GridFrame, { dx, dy }: Vector, anchor: Anchor, grid: Size): Vector {
  const { x, y, width, height } = frame;
  const most = {
    left: -x,
    right: grid.width - x - width,
    up: y,
    down: -(grid.height - y - height),
  };
  return {
    dx: limit(
      dx,
      anchor.endsWith("RIGHT") ? 1 - width : most.left,
      anchor.endsWith("LEFT") ? width - 1 : most.right,
    ),
    dy: limit(
      dy,
      anchor.startsWith("TOP") ? 1 - height : most.down,
      anchor.startsWith("BOTTOM") ? height - 1 : most.up,
    ),
  };
}

/** The zones with one of them, or a new one, dragged from one cell to another. */
export function dragZone(
  gridFrames: readonly GridFrame[],
  { anchor, selectedGridFrameIndex, gridFrame }: EditMode,
  [from, to]: readonly [Point, Point],
  grid: Size,
): GridFrame[] {
  const vector = limitVector(gridFrame, { dx: to.x - from.x, dy: from.y - to.y }, anchor, grid);
  const changed = [...gridFrames];
  changed[selectedGridFrameIndex] = transformGridFrameWithVector(gridFrame, vector, anchor);
  return changed;
}

/** The zones without the selected one. The first of those that are left is selected then. */
export function deleteSelectedZone(gridFrames: readonly GridFrame[], { selectedGridFrameIndex }: EditMode) {
  const left = gridFrames.filter((_, index) => index !== selectedGridFrameIndex);
  const [first] = left;
  const editMode: EditMode | undefined = first && {
    anchor: "MOVE",
    selectedGridFrameIndex: 0,
    gridFrame: first,
  };
  return { gridFrames: left, editMode };
}
