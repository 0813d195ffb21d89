import { expect, test } from "vitest";
import type { ProductItem } from "@/nodes/types";
import { availableBulbsForGroup, bulbsInOtherGroups } from "@/state/bulbs/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { rootReducer } from "@/state/root-reducer";
import { getGroupItems, getGroupName, getGroupOrProductIsOnline } from "./selectors";

const item = (id: string, name: string, rest: Partial<ProductItem> = {}): ProductItem => ({
  id,
  type: "warmwhitelight",
  sortOrder: 0,
  props: { online: false },
  state: { name },
  ...rest,
});
const group = (id: string, name: string, consumers: string[]) =>
  item(id, name, { type: "productgroup", isGroup: true, props: { online: false, consumers } });

const products = [
  group("b", "Banana", ["lamp"]),
  group("a", "apple", ["hall", "stairs"]),
  group("empty", "Cherry", []),
  item("lamp", "Lamp"),
  item("hall", "Hall"),
  item("stairs", "Stairs", { props: { online: true } }),
  item("desk", "Desk"),
];
const homes = { homes: [{ id: "home", name: "Home" }] };
const state = rootReducer(undefined, receiveNodesSuccess({ homes, homeId: "home", products }));

test("lists groups by name, whatever their case", () => {
  expect(getGroupItems(state).map(({ id }) => id)).toEqual(["a", "b", "empty"]);
  expect(getGroupName(state, { id: "unknown" })).toBe("");
});

test.each([
  ["a", true],
  ["b", false],
  ["empty", false],
  ["stairs", true],
  ["unknown", undefined],
])("knows whether %s can be reached: %s", (id, isOnline) => {
  expect(getGroupOrProductIsOnline(state, { id })).toBe(isOnline);
});

test("offers a group its own lights and the free ones", () => {
  const shown = (bulbs: { id: string; include: boolean }[]) => bulbs.map(({ id, include }) => [id, include]);
  expect(shown(availableBulbsForGroup(state, "b"))).toEqual([
    ["desk", false],
    ["lamp", true],
  ]);
  expect(shown(bulbsInOtherGroups(state, "b"))).toEqual([
    ["hall", false],
    ["stairs", false],
  ]);
  expect(shown(availableBulbsForGroup(state))).toEqual([["desk", false]]);
});
