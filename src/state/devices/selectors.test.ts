import { expect, it } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { DeviceItem, Node, ProductItem } from "@/nodes/types";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";
import { getHubNode } from "@/state/hub/node-selectors";
import { getHasHub } from "@/state/hub/selectors";
import { getShowsInstallAsHome } from "@/state/install/selectors";
import { homeTells } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import { getProductItems } from "@/state/products/selectors";
import { rootReducer } from "@/state/root-reducer";
import { getDeviceSignalStrengthBarCount, transformNumber } from "./field-selectors";
import { getDeviceItems, getHubId } from "./selectors";
import { isHubHeatingOfflineTroubleShootingEnabled } from "./troubleshooting";

const item = (id: string, type: string, rest: Partial<DeviceItem> = {}): DeviceItem => ({
  id,
  type,
  sortOrder: 1,
  props: {},
  state: { name: id },
  ...rest,
});
const goTo = (homeId: string) => receiveNodesSuccess({ homes: { homes: [{ id: homeId, name: homeId }] } });
const open = (devices: DeviceItem[], products: ProductItem[] = []) =>
  [goTo("home"), ...homeTells({ devices, products })].reduce<ReturnType<typeof rootReducer>>(
    rootReducer,
    rootReducer(undefined, { type: "start" }),
  );

it("keeps the devices to the home that they are in", () => {
  const state = open([item("hub", "hub")]);
  expect(getHasHub(state)).toBe(true);
  const late = receiveNodesData({ homeId: "cottage", devices: [item("other", "hub")] });
  expect(getDeviceItems(rootReducer(state, late)).map(({ id }) => id)).toEqual(["hub"]);
  const moved = rootReducer(state, goTo("cottage"));
  expect([getDeviceItems(moved), getHasHub(moved)]).toEqual([[], undefined]);
});

it.each([
  ["PRESENT", "ABSENT", 2, "hub"],
  ["ABSENT", "PRESENT", 2, "old-hub"],
  ["ABSENT", "ABSENT", 2, "hub"],
  // Nobody can say which is the newer one.
  ["PRESENT", "PRESENT", 1, "old-hub"],
])("with a hub that is %s, and one that is %s, of year %i, all go by the %s", async (...home) => {
  const [presence, ofOld, createdOn, id] = home;
  const [hubNode, ...others] = testHome() as [Node, ...Node[]];
  const as = (name: string, value: string, year: number): Node => ({
    ...withAttributes(
      hubNode,
      reported({ "device_management_v1.deviceName": name, "physical_device_v1.presence": value }),
    ),
    createdOn: year,
  });
  const old = { ...as("A hub", ofOld, 1), id: "old-hub" };
  const { getState } = await openTestHome([as("The hub", presence, createdOn), old, ...others]);
  expect([getHubId(getState()), getHubNode(getState())?.id]).toEqual([id, id]);
  // What stands below the other one isn't lost.
  expect(getShowsInstallAsHome(getState())).toBe(false);
});

it("orders devices by their place in the home, and products by the language of the phone", () => {
  const named = (id: string, name: string | undefined, sortOrder = 1) =>
    item(id, "activeplug", { sortOrder, state: { name } });
  const items = [
    named("1", undefined, 0),
    named("2", "ähre"),
    named("3", "Zeta"),
    named("4", "beta"),
    named("5", "a", 2),
  ];
  const state = open(items, items);
  expect(getProductItems(state).map(({ id }) => id)).toEqual(["2", "4", "3", "5", "1"]);
  expect(getDeviceItems(state).map(({ id }) => id)).toEqual(["1", "4", "3", "2", "5"]);
  const renamed = items.map((other) => (other.id === "3" ? { ...other, state: { name: "alpha" } } : other));
  const next = homeTells({ devices: renamed, products: renamed }).reduce(rootReducer, state);
  expect(getDeviceItems(next).map(({ id }) => id)).toEqual(["1", "3", "4", "2", "5"]);
});

it("shows battery and signal in steps", () => {
  expect(["60", 60, 0, undefined].map(transformNumber).map(Math.round)).toEqual([3, 3, 0, 0]);
  const bars = [undefined, 1, 50, 51, 255].map((signal) =>
    getDeviceSignalStrengthBarCount(open([item("a", "siren", { props: { signal } })]), { id: "a" }),
  );
  expect(bars).toEqual([0, 1, 2, 3, 4]);
});

const hub = (online: boolean, model = "TAVIK2") => item("hub", "hub", { props: { online, model } });
const offline = (type: string, model?: string) => item("a", type, { props: { online: false, model } });

it.each([
  ["a hub that is offline", hub(false), offline("activeplug"), true],
  ["a hub that it doesn't know", hub(false, "OTHER"), offline("activeplug"), false],
  ["what needs no hub", hub(false), offline("leakdetector"), false],
  ["a thermostat", hub(true), offline("thermostatui", "QPX3c"), true],
  ["another device", hub(true), offline("activeplug", "SP1"), false],
  ["a thermostat behind a hub that is offline", hub(false, "OTHER"), offline("thermostatui", "QPX3c"), false],
])("offers help with %s: %#", (_, hubDevice, device, isOffered) => {
  const state = open([hubDevice, device]);
  const features = { heatingOfflineTroubleshootingEnabled: true, hubOfflineTroubleshootingEnabled: true };
  const config = { ...state.config, mergedConfig: { features } };
  expect(isHubHeatingOfflineTroubleShootingEnabled({ ...state, config }, { id: "a" })).toBe(isOffered);
});

it.each([
  ["heating", true],
  ["trvcontrol", false],
])("helps with the receiver of an offline product of the type %s: %s", (type, isOffered) => {
  const receiver = item("receiver", "boilermodule", { props: { online: true, model: "ZDW1" } });
  const product = item("a", type, { props: { online: false, zone: "receiver" } });
  const state = open([hub(true), receiver], [product]);
  const config = {
    ...state.config,
    mergedConfig: { features: { heatingOfflineTroubleshootingEnabled: true } },
  };
  expect(isHubHeatingOfflineTroubleShootingEnabled({ ...state, config }, { id: "a" })).toBe(isOffered);
});
