import { expect, it } from "vitest";
import { GridFrameRecord } from "@/state/cameras/zones";
import { type Anchor, deleteSelectedZone, dragZone, editModeForPoint, type Point } from "./geometry";

const grid = { width: 16, height: 9 };
const unit = { width: 40, height: 40 };
const zone = (x: number, y: number, width: number, height: number) =>
  GridFrameRecord({ x, y, width, height });
const values = ({ x, y, width, height }: ReturnType<typeof zone>) => [x, y, width, height];

const held = zone(4, 3, 3, 2);

it.each<[Anchor, to: Point, expected: number[]]>([
  ["MOVE", { x: 6, y: 3 }, [6, 2, 3, 2]],
  ["MOVE", { x: 15, y: 0 }, [13, 0, 3, 2]],
  ["MOVE", { x: 0, y: 8 }, [0, 7, 3, 2]],
  ["TOP-LEFT", { x: 3, y: 3 }, [3, 2, 4, 3]],
  // A corner stops before the opposite one.
  ["TOP-LEFT", { x: 15, y: 8 }, [6, 4, 1, 1]],
  ["TOP-RIGHT", { x: 15, y: 0 }, [4, 0, 12, 5]],
  ["TOP-RIGHT", { x: 0, y: 8 }, [4, 4, 1, 1]],
  ["BOTTOM-LEFT", { x: 0, y: 8 }, [0, 3, 7, 6]],
  ["BOTTOM-LEFT", { x: 15, y: 0 }, [6, 3, 1, 1]],
  ["BOTTOM-RIGHT", { x: 5, y: 5 }, [4, 3, 4, 3]],
  ["BOTTOM-RIGHT", { x: 0, y: 0 }, [4, 3, 1, 1]],
])("drags a zone by %s to %o", (anchor, to, expected) => {
  const mode = { anchor, selectedGridFrameIndex: 0, gridFrame: held };
  const [dragged] = dragZone([held], mode, [{ x: 4, y: 4 }, to], grid);
  expect(values(dragged as typeof held)).toEqual(expected);
});

it.each([
  [{ x: 9, y: 6 }, [7, 5, 3, 2]],
  [{ x: 5, y: 2 }, [5, 2, 3, 4]],
])("draws a new zone from the first cell to %o", (to, expected) => {
  const mode = editModeForPoint({ x: 290, y: 210 }, { gridFrames: [], unit, grid });
  const [drawn] = dragZone([], mode, [{ x: 7, y: 5 }, to], grid);
  expect(values(drawn as typeof held)).toEqual(expected);
});

it("takes a corner of the selected zone before the zones, and the zones before free ground", () => {
  const other = zone(6, 4, 5, 4);
  const gridFrames = [other, held];
  const touch = (x: number, y: number, selected?: number) => {
    const selection = selected === undefined ? undefined : gridFrames[selected];
    const editMode = selection && {
      anchor: "MOVE" as const,
      selectedGridFrameIndex: selected ?? 0,
      gridFrame: selection,
    };
    const mode = editModeForPoint({ x, y }, { gridFrames, editMode, unit, grid });
    return [mode.anchor, mode.selectedGridFrameIndex];
  };
  // The lower right corner of the held zone lies in the other one.
  expect(touch(290, 205, 1)).toEqual(["BOTTOM-RIGHT", 1]);
  expect(touch(290, 205)).toEqual(["MOVE", 0]);
  expect(touch(180, 140)).toEqual(["MOVE", 1]);
  expect(touch(20, 20, 1)).toEqual(["CREATE", 2]);
  // Nothing is hit before the picture was measured.
  const unmeasured = { gridFrames, unit: { width: 0, height: 0 }, grid };
  const editMode = { anchor: "MOVE" as const, selectedGridFrameIndex: 1, gridFrame: held };
  expect(editModeForPoint({ x: 0, y: 0 }, { ...unmeasured, editMode }).anchor).not.toMatch(/LEFT|RIGHT/);
});

it("selects the first zone that is left after a deletion, if there is one", () => {
  const mode = { anchor: "MOVE" as const, selectedGridFrameIndex: 0, gridFrame: held };
  const other = zone(0, 0, 1, 1);
  expect(deleteSelectedZone([held, other], mode)).toMatchObject({
    gridFrames: [other],
    editMode: { selectedGridFrameIndex: 0, gridFrame: other },
  });
  expect(deleteSelectedZone([held], mode)).toEqual({ gridFrames: [], editMode: undefined });
});
