import { configureStore } from "@reduxjs/toolkit";
import { expect, test } from "vitest";
import { withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { receiveListCustomisation } from "@/state/dashboard/actions";
import { initialListState, type ListCustomisation } from "@/state/dashboard/layout";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { modifyProductState } from "@/state/products/actions";
import { rootReducer } from "@/state/root-reducer";
import { getDistinctNames, getListedActionIds, getListedName, getListedProductIds } from "./list-order";

const product = (id: string, type: string, sortOrder: number) => ({
  id,
  type,
  sortOrder,
  props: { online: true },
  state: { name: id },
});
const quickAction = (id: string) => ({
  id,
  name: id,
  enabled: true,
  events: [
    { id: "", group: "when" as const, type: "quick-action" },
    { id: "lamp", group: "then" as const, type: "activeplug" },
  ],
});

/** As the home sends them: Zone, Warm, Amber, Desk, Blue. */
const products = [
  product("Blue", "contactsensor", 5),
  product("Desk", "activeplug", 4),
  product("Amber", "colourlight", 3),
  product("Warm", "warmwhitelight", 2),
  product("Zone", "heating", 1),
  product("Loft", "heating", 1),
];

function createHome(listCustomisation: Partial<ListCustomisation>, listed = products) {
  const store = configureStore({ reducer: rootReducer });
  const actions = [quickAction("Night"), quickAction("Day"), quickAction("Away")];
  const homes = { homes: [{ id: "home", name: "Elm Road", primary: true }] };
  store.dispatch(receiveNodesSuccess({ homes, homeId: "home", products: listed, actions }));
  const customisation = { listCustomisation: { ...initialListState, ...listCustomisation } };
  store.dispatch(receiveListCustomisation({ actions, products, customisation }));
  return store;
}

test.each<[string, Partial<ListCustomisation>, string]>([
  ["by type at first", {}, "Loft Zone Amber Warm Desk Blue"],
  [
    "by type, in the user's order of types, with all lights together",
    { deviceTypes: ["activeplug", "colourlight"] },
    "Desk Amber Warm Loft Zone Blue",
  ],
  [
    "one by one, with new products last",
    { productListMode: "individually", products: ["Blue", "gone", "Zone"] },
    "Blue Zone Loft Amber Warm Desk",
  ],
  ["by name", { productListMode: "alphabetically" }, "Amber Blue Desk Loft Warm Zone"],
])("products stand %s", (_, customisation, order) => {
  expect(getListedProductIds(createHome(customisation).getState()).join(" ")).toBe(order);
});

test.each<[ListCustomisation["actionsListMode"], string]>([
  ["alphabetically", "Away Day Night"],
  ["type", "Away Day Night"],
  ["individually", "Night Away Day"],
])("quick actions stand in the order '%s'", (actionsListMode, order) => {
  const store = createHome({ actionsListMode, actions: ["Night"] });
  expect(getListedActionIds(store.getState()).join(" ")).toBe(order);
});

test("the list stays the same while a product only changes its state", () => {
  const store = createHome({});
  const before = getListedProductIds(store.getState());
  store.dispatch(modifyProductState({ productId: "Desk", productStateChanges: { status: "ON" } }));
  expect(getListedProductIds(store.getState())).toBe(before);
});

test("a new name shows at once, though the order follows only later", async () => {
  const { dispatch, getState } = await openTestHome(testHome(2));
  const rename = changeNodes("home", ["zone1-heating"], (node) =>
    withReports(node, reported({ "device_management_v1.deviceName": "Attic" }, Date.now())),
  );
  dispatch(rename);
  expect(getListedName(getState(), { id: "zone1-heating" })).toBe("Attic");
});

test("products of the same name tell what they are", () => {
  const hall = (id: string, type: string, more = {}) => ({
    ...product(id, type, 1),
    state: { name: "Hall" },
    ...more,
  });
  const rows = [
    hall("sensor", "motionsensor"),
    hall("lamp", "warmwhitelight"),
    hall("lamps", "warmwhitelight", { isGroup: true }),
    product("Desk", "activeplug", 1),
  ];
  const { getState } = createHome({}, rows);
  expect([...getDistinctNames(getState()).values()]).toEqual([
    "Desk",
    "Hall (Motion sensor)",
    "Hall (Light)",
    "Hall (Group)",
  ]);
});
