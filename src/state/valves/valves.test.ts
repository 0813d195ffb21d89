import { beforeEach, expect, it } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { moveClock } from "@/phone/clock";
import { phoneId } from "@/phone/phone-id";
import { setAppSettings } from "@/state/app-settings/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import {
  beginCalibration,
  finishCalibration,
  setShowTrvIncompleteScreen,
  setTrvMountingMode,
} from "./actions";
import { TRV_CALIBRATION_COMPLETE_SEEN, TRV_CALIBRATION_INCOMPLETE_SEEN } from "./constants";
import * as readers from "./readers";
import * as selectors from "./selectors";

const VALVE = "kitchen-valve";
const [WINDOW, DOOR] = ["bedroom-window-valve", "bedroom-door-valve"] as const;
const GROUP = "bedroom-valve-control";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
});
const state = () => store.getState();
/** Each report is newer than the last one. */
let moment = Date.now();
const nextMoment = () => (moment += 1000);
const report = (id: string, values: Record<string, unknown>) =>
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, nextMoment()))));

it("finds the valve that a product stands for: of a group the first one that works", () => {
  const read = () => readers.getTrvDeviceIdFromProduct(state(), GROUP);
  expect(read()).toBe(WINDOW);
  report(WINDOW, { "battery_device_v1.batteryLevel": 0 });
  expect(read()).toBe(DOOR);
  report(DOOR, { "physical_device_v1.presence": "ABSENT" });
  expect(read()).toBe(WINDOW);
  expect(readers.getTrvDeviceIdFromProduct(state(), "downstairs-heating")).toBe("");
});

it("knows the zone, the control and the group of a valve", () => {
  const read = (id: string) => [
    readers.getTRVHeatingNodeIdByDeviceId(state(), id),
    readers.getTrvProductByDeviceId(state(), id)?.id,
    readers.getTrvGroupMembersBySiblingId(state(), id).map((member) => member.id),
  ];
  expect(read(VALVE)).toEqual(["downstairs-heating", "kitchen-valve-control", []]);
  expect(read(DOOR)).toEqual(["upstairs-heating", GROUP, [WINDOW, DOOR]]);
  expect(read("study-valve")).toEqual([undefined, "study-valve-control", []]);
  expect(read("spare-valve")).toEqual([undefined, undefined, []]);
  report("downstairs-heating", { "physical_device_v1.presence": "ABSENT" });
  expect(readers.getIsZoneOnlineByDeviceId(state(), VALVE)).toBe(false);
  expect(readers.getIsZoneOnlineByDeviceId(state(), DOOR)).toBe(true);
});

it("calibrates those valves of a group that need it, and a single valve in any case", () => {
  report(WINDOW, { "trv_calibration_v1.status": "CALIBRATED" });
  report(VALVE, { "trv_calibration_v1.status": "CALIBRATED" });
  expect(readers.getTrvsIdsNotCalibrated(state(), WINDOW)).toEqual([DOOR]);
  expect(readers.getTrvsIdsNotCalibrated(state(), VALVE)).toEqual([VALVE]);
});

it.each([
  ["NORMAL", false],
  ["LOW", true],
  ["CRITICAL", true],
])("a battery that is %s is low: %s", (batteryState, isLow) => {
  report(VALVE, { "battery_device_v1.batteryState": batteryState });
  expect(readers.getHasLowOrEmptyBatteryState(state(), VALVE)).toBe(isLow);
  expect(readers.getLowBattery(state(), "kitchen-valve-control")).toBe(isLow);
});

it("takes a valve for out of its install mode for five minutes after it was told to leave", () => {
  const isMounting = () => selectors.getTrvMountingModeActive(state(), { id: VALVE });
  report(VALVE, { "mounting_mode_v1.mountingModeActive": true });
  expect(isMounting()).toBe(true);
  const start = Date.now();
  moveClock(start, 0);
  store.dispatch(setTrvMountingMode({ id: VALVE, mountingModeActive: false }));
  expect(isMounting()).toBe(false);
  moveClock(start + 301_000, 0);
  expect(isMounting()).toBe(true);
});

/** What the account holds for the valve; a second phone has flags of its own. */
const setFlag = (setting: string, flag: boolean, phone: string = phoneId) =>
  store.dispatch(setAppSettings({ [setting]: { [`${VALVE}-${phone}`]: flag } }));

it("tells of a success only on the phone that has begun the calibration", () => {
  const isSeen = () => selectors.getHasSeenCalibrationCompleteScreen(state(), { id: VALVE });
  expect(isSeen()).toBe(true);
  setFlag(TRV_CALIBRATION_COMPLETE_SEEN, false, "another-phone");
  expect(isSeen()).toBe(true);
  setFlag(TRV_CALIBRATION_COMPLETE_SEEN, false);
  expect(isSeen()).toBe(false);
});

it("tells of a failure until the user has heard of it or the valve is calibrated anew", () => {
  const shows = () => selectors.getTrvShowCalibrationIncomplete(state(), { id: VALVE });
  report(VALVE, { "trv_calibration_v1.failureReason": "FAILED" });
  expect(shows()).toBe(false);
  setFlag(TRV_CALIBRATION_INCOMPLETE_SEEN, false);
  expect(shows()).toBe(true);
  report(VALVE, { "trv_calibration_v1.status": "CALIBRATING" });
  expect(shows()).toBe(false);
  for (const end of [beginCalibration, finishCalibration]) {
    store.dispatch(setShowTrvIncompleteScreen({ id: VALVE }));
    expect(shows()).toBe(true);
    store.dispatch(end({ deviceId: VALVE }));
    expect(shows()).toBe(false);
  }
});
