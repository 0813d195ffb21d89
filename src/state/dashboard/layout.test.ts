import { expect, it } from "vitest";
import {
  cleanPages,
  dashboardLayout,
  defaultCustomisation,
  getItemPosition,
  getNextFreeSlot,
  moveItem,
  placeItem,
} from "./layout";
import { pagesOf, textsOf } from "./test-store";

const records = (ids: string) => [...ids].map((id) => ({ id }));

it("starts with seven to a page, products first", () => {
  expect(textsOf(defaultCustomisation(records("abcdefghi"), records("xy")).pages)).toEqual([
    "abcdefg",
    "hixy",
  ]);
  expect(defaultCustomisation([], []).pages).toEqual([]);
});

it.each([
  [
    "whose numbers are texts",
    [
      { id: "a", position: "0" },
      { id: "b", position: "1" },
    ],
    ["ab"],
  ],
  ["with a broken item", [null, { id: "b", position: 1 }], [".b"]],
  ["without a readable item", [{ id: null, position: null }], undefined],
])("reads a stored page %s", (_, items, texts) => {
  const pages = dashboardLayout({ pages: [{ position: 0, items }] })?.pages;
  expect(pages && textsOf(pages)).toEqual(texts);
});

it.each([
  [["ab.c"], 0, 2],
  [["a"], 0, 1],
  [[""], 0, 0],
  [["abcdefg", ".h"], 1, 0],
  [["abcdefg"], -1, -1],
])("finds the first free slot of %j", (texts, page, position) => {
  expect(getNextFreeSlot(pagesOf(...texts))).toEqual({ page, position });
});

it.each([
  ["into a free slot", "0:3", ["ab.x"]],
  ["beside a taken one", "0:0", ["abx"]],
  ["where nothing is said", undefined, ["abx"]],
  ["on a page that is still to come", "4:2", ["ab", "..x"]],
])("places an item %s", (_, wanted, texts) => {
  expect(textsOf(placeItem(pagesOf("ab"), "x", wanted))).toEqual(texts);
});

it("opens a page when all are full, and places nothing twice", () => {
  expect(textsOf(placeItem(pagesOf("abcdefg"), "x"))).toEqual(["abcdefg", "x"]);
  expect(textsOf(placeItem(pagesOf("ab"), "a"))).toEqual(["ab"]);
});

it("moves an item, and swaps it with what lies there", () => {
  expect(textsOf(moveItem(pagesOf("ab", "c"), "a", "1:4"))).toEqual([".b", "c...a"]);
  expect(textsOf(moveItem(pagesOf("ab", "c"), "a", "1:0"))).toEqual(["cb", "a"]);
  expect(getItemPosition(pagesOf("ab", ".....c"), "c")).toBe("1:5");
});

it("stores only what the home has, one item to a slot, and no empty page", () => {
  const pages = pagesOf("x", "ab", "x.c");
  pages[1]?.items.push({ id: "d", position: 1, type: "node" });
  const cleaned = cleanPages(pages, (id) => id !== "x");
  expect(textsOf(cleaned)).toEqual(["ab", "..c"]);
  expect(cleaned.map(({ position }) => position)).toEqual([0, 1]);
});
