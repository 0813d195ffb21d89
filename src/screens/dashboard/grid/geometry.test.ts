/*
 * Checks the layout of the grid by its outcome, over page sizes from small to wide: cells keep
 * clear of each other, the edges and the menu, the ring turns with the page's shape, and a slot
 * includes its border.
 */
import { expect, test } from "vitest";
import { FOOT, generateCellCoordinates, getCellDiameter, isInSlot } from "./geometry";

const SCREENS: [pageWidth: number, pageHeight: number][] = [
  [320, 303],
  [320, 480],
  [320, 640],
  [359, 780],
  [390, 700],
  [412, 860],
  [520, 600],
  [844, 306],
  [740, 280],
];

const measure = (pageWidth: number, pageHeight: number) => {
  const diameter = getCellDiameter(pageWidth, pageHeight);
  const measures = { pageWidth, pageHeight, diameter };
  // Only the number of groups matters to the coordinates, so two plain numbers stand for two
  // pages.
  return { diameter, slots: generateCellCoordinates({ ...measures, productGroups: [1, 2] }) };
};

test.each(SCREENS)(
  "on a page of %i by %i no cell touches another, an edge, or a button of the menu",
  (width, height) => {
    const { diameter, slots } = measure(width, height);
    const first = slots.filter(({ groupPosition }) => groupPosition === 0);
    expect(diameter).toBeGreaterThan(60);
    // One cell in the middle and six around it, 60 degrees apart.
    expect(first).toHaveLength(7);
    for (const slot of first) {
      expect(slot.left).toBeGreaterThanOrEqual(0);
      expect(slot.left + diameter).toBeLessThanOrEqual(width);
      // A delete button is raised by 8.
      expect(slot.top).toBeGreaterThanOrEqual(8);
      expect(slot.top + diameter).toBeLessThanOrEqual(height - FOOT);
      for (const other of first.filter((one) => one !== slot)) {
        // The ring is rounded down to whole units.
        expect(Math.hypot(slot.left - other.left, slot.top - other.top)).toBeGreaterThan(diameter);
      }
    }
  },
);

test("the ring lies only where a phone does, not where a notice has taken some of the height", () => {
  const isUpright = (width: number, height: number) => {
    // Slots come in order, so the first two are the middle and the start of the ring. In an
    // upright ring that start is straight above the middle; rounding down may shift it by less
    // than one unit.
    const [middle, first] = measure(width, height).slots;
    return Math.abs((first?.left ?? 0) - (middle?.left ?? 0)) < 1;
  };
  // The ring lies down once the width exceeds 1.1 times the height. For 320 by 303 the limit is
  // 333.3, so it stays upright; for 568 by 264 it is 290.4, so it turns.
  expect([isUpright(320, 480), isUpright(320, 303), isUpright(568, 264)]).toEqual([true, true, false]);
});

test("pages lie side by side, each as wide as what is seen", () => {
  const { slots } = measure(390, 700);
  const second = slots.filter(({ groupPosition }) => groupPosition === 1);
  expect(Math.min(...second.map(({ left }) => left))).toBeGreaterThanOrEqual(390);
  expect(
    generateCellCoordinates({ pageWidth: 390, pageHeight: 700, diameter: 100, productGroups: [] }),
  ).toEqual([]);
});

test("a slot's edge belongs to it", () => {
  const slot = { left: 10, top: 20, groupPosition: 0, itemPosition: 0 };
  // With a diameter of 100 the slot reaches from 10 to 110, both included, so 111 is the first
  // whole unit outside.
  expect(isInSlot({ x: 110, y: 20 }, slot, 100)).toBe(true);
  expect(isInSlot({ x: 111, y: 20 }, slot, 100)).toBe(false);
});
