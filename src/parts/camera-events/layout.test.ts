import { expect, it } from "vitest";
import type { LogSection } from "@/state/camera-events/records";
import { makeCameraEvent } from "@/state/cameras/records";
import { Layout } from "./layout";

const day = (key: string, ...events: string[]): LogSection => ({
  key,
  data: events.map((eventId) =>
    eventId === "-" ? { type: "EMPTY_SECTION", key: `${key}-` } : makeCameraEvent({ eventId }),
  ),
});
const sections = [day("3", "a", "b", "c"), day("2", "-"), day("1", "d", "e")];

it.each([
  [0, 0, 1, 52, 72],
  [0, 2, 3, 196, 72],
  [1, 0, 6, 320, 74],
  [2, 1, 10, 518, 72],
])(
  "places item %i %i as row %i, %i points from the top",
  (sectionIndex, itemIndex, index, offset, length) => {
    expect(Layout.indexPathToIndex({ sectionIndex, itemIndex }, sections)).toBe(index);
    expect(Layout.listItemLayout(sections, index)).toEqual({ length, offset, index });
  },
);

it.each([
  ["two events of the same day", [day("3", "x", "y", "a", "b", "c"), ...sections.slice(1)], 144],
  ["a new day", [day("4", "x"), ...sections], 124],
  ["nothing", sections, undefined],
  ["other events than before", [day("4", "x")], undefined],
])("makes up for %s in front", (_, next, distance) => {
  const at = (all: readonly LogSection[]) => ({
    sections: all,
    firstIndexPathToMaintainOnPrepend: { sectionIndex: 0, itemIndex: 0 },
  });
  expect(Layout.contentOffsetAfterPrepend(at(sections), at(next))).toBe(distance);
});
