import { Record as ImmutableRecord } from "immutable";
import { listOf, record, wholeNumber } from "@/api/shapes";
import { repeatChange } from "@/nodes/whole-values";
import type { RootState } from "@/state/root-reducer";
import { getCameraSetting } from "./selectors";

/** How many parts of its picture a camera can watch apart from the rest. */
export const MAXIMUM_ZONES = 3;
/** The cells into which a picture is divided. */
export const ZONE_GRID = { width: 16, height: 9 } as const;

/** A part of a camera's picture, in cells from the upper left corner. */
export const GridFrameRecord = ImmutableRecord({ x: 0, y: 0, width: 0, height: 0 }, "GridFrameRecord");
export type GridFrame = ReturnType<typeof GridFrameRecord>;

const readZones = listOf(record({ x: wholeNumber, y: wholeNumber, width: wholeNumber, height: wholeNumber }));

/** What the user has made of the zones that there were. */
export interface Drawing {
  from: readonly GridFrame[];
  to: readonly GridFrame[];
}

const toPlain = (zones: readonly GridFrame[]) => zones.map((zone) => zone.toObject());

/** The same with the zones that there are by now: what another phone has drawn meanwhile stays. */
export const drawOn = (present: readonly GridFrame[], { from, to }: Drawing): GridFrame[] =>
  (readZones(repeatChange(toPlain(from), toPlain(to), toPlain(present))) ?? []).map((zone) =>
    GridFrameRecord(zone),
  );

/** What a camera watches; an empty list for the whole picture. */
export const getActivityZones = (state: RootState, id: string): GridFrame[] =>
  (readZones(getCameraSetting(state, id, "activityZones")) ?? []).map((zone) => GridFrameRecord(zone));
