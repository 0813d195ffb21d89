import type { Action } from "@reduxjs/toolkit";
import { afterEach, expect, it } from "vitest";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { ProductItem } from "@/nodes/types";
import { moveClock, resetClock } from "@/phone/clock";
import { disableSecurityLiteForDevice, modifyDeviceState } from "@/state/devices/actions";
import { getDeviceById } from "@/state/devices/selectors";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { homeTells } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import * as actions from "@/state/products/actions";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import { rootReducer } from "@/state/root-reducer";

const NOW = Date.parse("2024-07-01T12:00:00Z");
const HOUR = 3_600_000;

const product = (
  type: string,
  state: ProductItem["state"],
  props: ProductItem["props"] = {},
): ProductItem => ({
  id: "a",
  type,
  sortOrder: 1,
  props,
  state,
});
const homes = { homes: [{ id: "home", name: "Home" }] };
const open = (...products: ProductItem[]) =>
  [receiveNodesSuccess({ homes }), ...homeTells({ products })].reduce(
    rootReducer,
    rootReducer(undefined, { type: "" }),
  );
const [productId, defaultTargetTemperature] = ["a", 20];
const modeOf = (productType: string, mode: actions.ChosenMode, rest = {}) =>
  actions.requestChangeProductMode({ productId, mode, productType, defaultTargetTemperature, ...rest });

afterEach(resetClock);

it.each([
  [
    "a boost",
    product("heating", { mode: "MANUAL", target: 18 }),
    actions.setBoostHeatingTakeEvery({ productId, duration: 60 }),
    {
      props: { scheduleOverride: true, previous: { mode: "MANUAL", target: 18 } },
      state: { mode: "BOOST", status: "ON", boost: 60, boostEnd: expect.closeTo(NOW + HOUR, -3), target: 18 },
    },
  ],
  [
    "another boost, which returns to what was before the first",
    product("hotwater", { mode: "BOOST" }, { previous: { mode: "SCHEDULE", status: "OFF" } }),
    actions.setBoostHeatingTakeEvery({ productId, duration: 30 }),
    { props: { previous: { mode: "SCHEDULE", status: "OFF" } }, state: { boost: 30 } },
  ],
  [
    "the end of a boost",
    product(
      "heating",
      { mode: "BOOST", boost: 5 },
      { previous: { mode: "SCHEDULE", target: 18 }, working: true },
    ),
    actions.stopBoostHeatingTakeEvery({ productId, currentScheduledStatus: "ON" }),
    { props: { working: false }, state: { mode: "SCHEDULE", status: "ON", target: 18 } },
  ],
  [
    "the end of a boost whose record calls the target a status",
    product("heating", { mode: "BOOST", target: 22 }, { previous: { mode: "MANUAL", status: 18 } }),
    actions.stopBoostHeatingTakeEvery({ productId }),
    { state: { mode: "MANUAL", target: 18 } },
  ],
  [
    "the end of a boost that nobody remembers the beginning of",
    product("hotwater", { mode: "BOOST" }),
    actions.stopBoostHeatingTakeEvery({ productId }),
    { state: { mode: "OFF" } },
  ],
  ["heating off", product("heating", { target: 20 }), modeOf("heating", "OFF"), { state: { target: 7 } }],
  [
    "heating by hand",
    product("heating", { target: 7 }),
    modeOf("heating", "MANUAL", { cookieTarget: "21.5" }),
    { state: { target: 21.5 } },
  ],
  [
    "hot water by a week that has it on",
    product("hotwater", {}),
    modeOf("hotwater", "SCHEDULE", { currentSchedule: { value: { status: "ON" } } }),
    { state: { mode: "SCHEDULE", status: "ON" } },
  ],
])("shows %s at once, and takes it back", (_, item, action, expected) => {
  moveClock(NOW);
  const before = open(item);
  const changed = rootReducer(before, action);
  expect(getProductItems(changed)).toMatchObject([{ ...expected, isUpdating: true }]);
  const undone = rootReducer(changed, actions.undoProductChange(action.type));
  expect(getProductItems(undone)).toEqual(getProductItems(before));
});

/** Two zones whose user has pressed something, and what shows of it after more has happened. */
const zones = ["a", "b"].map((id) => ({ ...product("heating", { mode: "MANUAL", target: 18 }), id }));
const boost = (id: string) => actions.setBoostHeatingTakeEvery({ productId: id, duration: 60 });
const undoBoost = (id?: string) => actions.undoProductChange(boost("").type, id);
const rename = (id: string) =>
  actions.modifyProductState({ productId: id, productStateChanges: { name: "Attic" } });
/** What the home reports of the first zone. */
const tell = (state: ProductItem["state"]) =>
  homeTells({ products: zones.map((zone, place) => (place ? zone : { ...zone, state })) });
const modesAfter = (...happening: Action[]) =>
  getProductItems(happening.reduce(rootReducer, open(...zones))).map(({ state }) => state.mode);

it.each([
  [
    "takes back the change of the product that is named",
    [boost("a"), boost("b"), undoBoost("a")],
    ["MANUAL", "BOOST"],
  ],
  ["takes back the last change of all", [boost("a"), boost("b"), undoBoost()], ["BOOST", "MANUAL"]],
  [
    "keeps another change of the same product",
    [boost("a"), rename("a"), undoBoost("a")],
    ["MANUAL", "MANUAL"],
  ],
  [
    "keeps a change while the home tells of other things",
    [boost("a"), ...tell({ mode: "MANUAL", target: 18, brightness: 50 })],
    ["BOOST", "MANUAL"],
  ],
  [
    "shows what the home tells of a value that the change has only repeated",
    [
      actions.modifyProductState({
        productId: "a",
        productStateChanges: { name: "Attic", mode: "MANUAL" },
      }),
      ...tell({ mode: "OFF" }),
    ],
    ["OFF", "MANUAL"],
  ],
  ["ends a change with the home's word on it", [boost("a"), ...tell({ mode: "OFF" })], ["OFF", "MANUAL"]],
  [
    "doesn't bring back what the home has answered",
    [boost("a"), ...tell({ mode: "OFF" }), ...tell(zones[0]?.state ?? {})],
    ["MANUAL", "MANUAL"],
  ],
  [
    "takes nothing back after that",
    [boost("a"), ...tell({ mode: "OFF" }), undoBoost("a")],
    ["OFF", "MANUAL"],
  ],
  [
    "keeps a change against a read that began before it",
    [boost("a"), receiveNodesData({ readAt: NOW - 1 })],
    ["BOOST", "MANUAL"],
  ],
  [
    "ends a change with a read that began after it",
    [boost("a"), receiveNodesData({ readAt: NOW + HOUR })],
    ["MANUAL", "MANUAL"],
  ],
  ["changes nothing that isn't there", [boost("c")], ["MANUAL", "MANUAL"]],
])("%s", (_, happening, modes) => {
  moveClock(NOW);
  expect(modesAfter(...happening)).toEqual(modes);
});

it("shows a change of the user's on top of what the home holds now", async () => {
  const { dispatch, getState } = await openTestHome();
  const heating = () => getProductItemById(getState(), { id: "zone1-heating" });
  const device = (id: string) => getDeviceById(getState(), { id });
  const isAway = { "physical_device_v1.presence": "ABSENT" };
  const leave = changeNodes("home", ["hub", "zone1", "zone1-thermostat", "zone1-heating"], (node) =>
    withReports(node, reported(isAway, Date.now())),
  );
  dispatch(rename("zone1-heating"));
  dispatch(leave);
  expect(heating()).toMatchObject({ state: { name: "Attic" }, props: { online: false } });

  dispatch(modifyDeviceState({ deviceId: "hub", deviceStateChanges: { name: "Cellar" } }));
  expect(device("hub")).toMatchObject({ state: { name: "Cellar" }, props: { online: false } });
  dispatch(disableSecurityLiteForDevice({ id: "zone1-thermostat" }));
  expect(device("zone1-thermostat")?.props).toMatchObject({ isSecurityLite: false, online: false });
});
