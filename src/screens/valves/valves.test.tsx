import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { DeviceItem } from "@/nodes/types";
import { TRVOrientation } from "@/parts/valves/orientation";
import { getAlertItems } from "@/state/alerts/selectors";
import { requestDevice } from "@/state/devices/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { beginCalibration, startTrvCalibration } from "@/state/valves/actions";
import { startWatcherLists, watchEvery } from "@/state/workflow-runner";
import { CookieStore } from "@/storage/cookie-store";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { CheckingBatteriesPage } from "./battery-pages";
import { TRVChildLock } from "./child-lock";
import { TRVControl } from "./valve-control";

const VALVE = "kitchen-valve";
const CONTROL = "kitchen-valve-control";
const BATTERY = "battery_device_v1.batteryLevel";
const PRESENCE = "physical_device_v1.presence";
const MOUNTING = "mounting_mode_v1.mountingModeActive";
const CALIBRATION = "trv_calibration_v1.status";

let store: TestStore;
async function openHome(values: Record<string, unknown> = {}) {
  const { graph } = new SimulatedHome();
  graph.report(VALVE, toReport(values));
  store = await openTestHome(graph.all("elm-road"));
}
beforeEach(async () => {
  await openHome();
  await CookieStore.reset();
});
const show = (page: ReactNode) => render(<Provider store={store}>{page}</Provider>);
/** Each report is newer than the last one. */
let moment = Date.now();
const nextMoment = () => (moment += 1000);
const pause = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
/** The page hears of it in its next frame. */
async function report(id: string, values: Record<string, unknown>) {
  const update = reported(values, nextMoment());
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, update)));
  await pause(50);
}
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const refuse = () =>
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
const told = () => getAlertItems(store.getState());

it.each([
  ["is offline", { [PRESENCE]: "ABSENT", [BATTERY]: 0 }, "Radiator valve Offline"],
  ["has flat batteries", { [BATTERY]: 0 }, "Flat Battery"],
  ["is in install mode", { [MOUNTING]: true }, "Install mode"],
  ["calibrates just after its set-up", { [MOUNTING]: true, [CALIBRATION]: "CALIBRATING" }, "Calibrating..."],
])("says why a valve can't heat when it %s, until that is over", async (_, values, title) => {
  show(<TRVControl id={CONTROL} />);
  expect(screen.getByRole("slider")).toBeTruthy();
  await report(VALVE, values);
  expect(screen.getByRole("heading", { name: title })).toBeTruthy();
  expect(screen.queryByRole("slider")).toBeNull();
  const isWell = { [PRESENCE]: "PRESENT", [BATTERY]: 80, [MOUNTING]: false, [CALIBRATION]: "NOT_CALIBRATED" };
  await report(VALVE, isWell);
  expect(screen.getByRole("slider")).toBeTruthy();
});

it.each([
  [20, true],
  [10, false],
  [30, false],
])("warns of a battery at %i per cent: %s", async (level, isWarning) => {
  await report(VALVE, { [BATTERY]: level });
  show(<TRVControl id={CONTROL} />);
  expect(screen.queryByText("Batteries Low") !== null).toBe(isWarning);
  if (!isWarning) return;
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  press("Need help changing batteries?");
  expect(push).toHaveBeenCalledExactlyOnceWith(screenIds.trvReplacingBatteries, {
    ...{ deviceId: VALVE, name: "Kitchen", battery: 1, showTip: true },
  });
  // Whoever comes back from there has been warned.
  await vi.waitFor(() => expect(screen.queryByText("Batteries Low")).toBeNull());
});

it("leaves the install mode at once, though the valve may go on reporting it, and stays in it when refused", async () => {
  await openHome({ [MOUNTING]: true });
  show(<TRVControl id={CONTROL} />);
  refuse();
  press("Exit install mode");
  await vi.waitFor(() => expect(told()).toHaveLength(1));
  await pause(50);
  expect(screen.getByRole("heading", { name: "Install mode" })).toBeTruthy();
  store.platform.writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  press("Exit install mode");
  expect(await screen.findByRole("slider")).toBeTruthy();
  expect(screen.getByText(/up to five minutes/)).toBeTruthy();
  await report(VALVE, { [MOUNTING]: true });
  expect(screen.getByRole("slider")).toBeTruthy();
});

it("explains once why the thermostat is turned up, and not while it can't be reached", async () => {
  const sheet = /has turned your/;
  const isShown = async () => {
    await pause(600);
    return screen.queryByText(sheet) !== null;
  };
  const reopen = () => {
    cleanup();
    show(<TRVControl id={CONTROL} />);
  };
  await report(CONTROL, { "heating_thermostat_v1.targetHeatTemperature": 21 });
  reopen();
  const boost = { "heating_thermostat_v1.operatingStateReason": "BM_INTERLOCK" };
  await report("downstairs-heating", { ...boost, [PRESENCE]: "ABSENT" });
  expect(await isShown()).toBe(false);
  await report("downstairs-heating", { [PRESENCE]: "PRESENT" });
  expect(await isShown()).toBe(true);
  // Whoever leaves without closing it sees it again.
  reopen();
  expect(await isShown()).toBe(true);
  // It goes when that is over, and comes with the next time.
  await report("downstairs-heating", { "heating_thermostat_v1.operatingStateReason": "" });
  expect(await isShown()).toBe(false);
  await report("downstairs-heating", boost);
  expect(await isShown()).toBe(true);
  press("OK");
  reopen();
  expect(await isShown()).toBe(false);
});

it("explains it after another sheet, not over that", async () => {
  await report(CONTROL, { "heating_thermostat_v1.targetHeatTemperature": 21 });
  show(<TRVControl id={CONTROL} />);
  press("Calibrate");
  await report("downstairs-heating", { "heating_thermostat_v1.operatingStateReason": "BM_INTERLOCK" });
  await pause(600);
  expect(screen.queryByText(/has turned your/)).toBeNull();
  press("Skip for now");
  expect(await screen.findByText(/has turned your/)).toBeTruthy();
});

it("tells of a valve that doesn't heat with the others of its group", async () => {
  await report("bedroom-door-valve", { [MOUNTING]: true });
  show(<TRVControl id="bedroom-valve-control" />);
  expect(screen.getByText("Bedroom door is in install mode and doesn't heat")).toBeTruthy();
  press("Exit install mode");
  await vi.waitFor(() => expect(screen.queryByText(/install mode/)).toBeNull());
});

it("offers calibration to a valve that needs it, and starts none with low batteries", async () => {
  const started = vi.fn(function* () {});
  await store.runWorkflow(startWatcherLists, [[watchEvery(startTrvCalibration, started)]]);
  const calibrate = () => {
    press("Calibrate");
    press("Calibrate now");
  };
  await report(VALVE, { "battery_device_v1.batteryState": "LOW" });
  show(<TRVControl id={CONTROL} />);
  calibrate();
  expect(screen.getByText(/the batteries are too low/)).toBeTruthy();
  press("Ok");
  expect(started).not.toHaveBeenCalled();
  await report(VALVE, { "battery_device_v1.batteryState": "NORMAL" });
  calibrate();
  expect(started).toHaveBeenCalledOnce();
  await report(VALVE, { "trv_calibration_v1.status": "CALIBRATED" });
  expect(screen.queryByRole("button", { name: "Calibrate" })).toBeNull();
});

const { trvReplacedBatteries, trvNotFoundBatteries } = screenIds;

it.each([
  [1, 40, trvReplacedBatteries],
  [1, 20, trvNotFoundBatteries],
  [0, 20, trvReplacedBatteries],
  [0, undefined, trvNotFoundBatteries],
  [0, new Error("Timeout"), trvNotFoundBatteries],
])("checks new batteries: from level %i, an answer of %s leads to %s", (battery, answer, outcome) => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const dispatch = vi.spyOn(store, "dispatch");
  const { unmount } = show(<CheckingBatteriesPage name="Kitchen" deviceId={VALVE} battery={battery} />);
  const request = dispatch.mock.calls.map(([action]) => action as unknown).find(requestDevice.match);
  expect(request?.payload).toMatchObject({ deviceId: VALVE, delay: 60_000 });
  const tell = () =>
    answer instanceof Error
      ? request?.payload.completed(answer)
      : request?.payload.completed(null, { props: { battery: answer } } as unknown as DeviceItem);
  tell();
  expect(push).toHaveBeenCalledExactlyOnceWith(outcome, expect.objectContaining({ name: "Kitchen" }));
  const isFound = outcome === trvReplacedBatteries;
  expect(dispatch.mock.calls.some(([action]) => beginCalibration.match(action))).toBe(isFound);
  unmount();
  tell();
  expect(push).toHaveBeenCalledOnce();
});

const written = () =>
  store.platform.writeNode.mock.calls.map(([id, body]) => [id, JSON.stringify(body)] as const);

it("locks the dial of a valve, and shows it open again when that is refused", async () => {
  show(<TRVChildLock id={VALVE} />);
  const toggle = () => screen.getByRole("switch", { name: "Child lock" });
  const isOn = () => toggle().getAttribute("aria-checked") === "true";
  refuse();
  fireEvent.click(toggle());
  await vi.waitFor(() => expect(isOn()).toBe(true));
  await vi.waitFor(() => expect(isOn()).toBe(false));
  expect(written().map(([id]) => id)).toEqual([VALVE]);
  expect(told()).toHaveLength(1);
});

it("tells a valve how it's mounted, display and sensor together, and goes back when that is refused", async () => {
  show(<TRVOrientation id={VALVE} />);
  const chosen = () => screen.getByRole("button", { pressed: true }).textContent;
  expect(chosen()).toBe("Horizontal");
  press("Vertical");
  await vi.waitFor(() => expect(written()).toHaveLength(1));
  const [[id, body] = []] = written();
  expect(id).toBe(VALVE);
  expect(body).toMatch(/ANGLE_180.*VERTICAL/);
  expect(chosen()).toBe("Vertical");
  refuse();
  press("Horizontal");
  await vi.waitFor(() => expect(told()).toHaveLength(1));
  expect(chosen()).toBe("Vertical");
});
