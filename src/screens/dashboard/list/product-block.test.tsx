import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { testProduct as item } from "@/nodes/test-product";
import type { ProductItem } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { attemptTriggerQuickAction, triggerQuickActionError } from "@/state/automations/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { toReport } from "../../../../simulator/attributes";
import { SimulatedHome } from "../../../../simulator/simulated-home";
import { ProductBlock } from "./product-block";
import { QuickActionBlock } from "./quick-action-block";

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2024-07-03T09:00:00Z") });
});
afterEach(() => void vi.useRealTimers());

/** In a home of London, where it is an hour later than in these. */
const at = (time: string) => Date.parse(`2024-07-${time}Z`);
const zone = (mode?: string, target?: number, props = {}) =>
  item("heating", { temperature: 19.5, ...props }, { mode, target });
const valve = (mode: string | undefined, trvs = ["valve"]) =>
  item("trvcontrol", { temperature: 19.5, trvs, zone: "z" }, { mode, target: 22 });

test.each<[string, ProductItem, string]>([
  ["zone by hand", zone("MANUAL", 21), "HeatingNow: 19.5° Manual: Heating21°"],
  ["zone that is warm enough", zone("MANUAL", 17.5), "HeatingNow: 19.5° Manual: Reached17.5°"],
  ["boosted zone", zone("BOOST", 22), "HeatingNow: 19.5° Boost: 22.0°22°"],
  ["zone that is off", zone("OFF", 21), "HeatingNow: 19.5° ProtectOff"],
  ["zone that has told nothing but its temperature", zone(undefined), "HeatingNow: 19.5°"],
  ["zone without a target", zone("MANUAL"), "HeatingNow: 19.5° Manual"],
  ["zone without a temperature", zone("MANUAL", 21, { temperature: undefined }), "HeatingManual21°"],
  ["zone in the frost", zone("MANUAL", 21, { temperature: 0 }), "HeatingNow: 0.0° Manual: Heating21°"],
  ["zone that can't be reached", zone("OFF", 21, { online: false }), "HeatingOffline"],
  ["boosted valve that isn't calibrated", valve("BOOST"), "Own nameNow: 19.5° Boost: 22.0°"],
  ["valve without a mode", valve(undefined), ""],
  ["hot water by its week", item("hotwater", { zone: "z" }, { mode: "SCHEDULE" }), "Hot waterSchedule: Off"],
  [
    "door that was closed today",
    item("contactsensor", { status: "CLOSED", statusChanged: at("03T07:05:00") }),
    "Own nameClosed today 08:05",
  ],
  [
    "door that was opened yesterday, by the home's clock",
    item("contactsensor", { status: "OPEN", statusChanged: at("02T22:59:00") }),
    "Own nameOpened Tue 23:59",
  ],
  ["motion sensor that never reported", item("motionsensor"), "Own nameLast motion"],
  [
    "motion sensor",
    item("motionsensor", { statusChanged: at("02T23:06:00"), motion: { end: at("02T23:01:00") } }),
    "Own nameLast motion: today 00:01",
  ],
  [
    "display of an energy meter",
    item("cad", { statusChanged: at("03T07:05:00") }),
    "Energy displayLast seen: today 08:05",
  ],
  ["silenced leak", item("leakdetector", { leaking: "USER_OVERRIDE_HIGH" }), "Own nameHigh water flow"],
  ["leak of an unknown kind", item("leakdetector", { leaking: "DRIP" }), "Own nameNo leak"],
  ["failing boiler", item("heatsage", { failure: { failureStatus: "FAILURE" } }), "Own nameNeeds attention"],
  ["dimmed light", item("warmwhitelight", {}, { status: "ON", brightness: 40 }), "Own nameOn 40%"],
  ["plug", item("activeplug", {}, { status: "OFF" }), "Own nameOff"],
  ["paused charger", item("evcharger", { status: "OPTIMISED" }), "Own namePaused"],
  ["charger without a network", item("evcharger", { status: "NO_NETWORK" }), "Own name"],
  ["camera in an unknown mode", item("corvelcamera", {}, { mode: "PATROL" }), "Own nameOnline"],
])("a %s", (_, product, text) => {
  renderInHome(<ProductBlock id="it" />, [product]);
  expect(document.body.textContent).toBe(text);
});

test.each([
  ["a valve", valve("BOOST"), "Radiator valve Own name. Now: 19.5° Boost: 22.0°"],
  ["a leak", item("leakdetector", { leaking: "HIGH" }), "Own name. High water flow"],
])("%s speaks of its state in words", (_, product, name) => {
  renderInHome(<ProductBlock id="it" />, [product]);
  expect(screen.getByRole("button", { name })).toBeTruthy();
});

test("a group is on while one of its lights is", () => {
  const light = (id: string, status: string) => ({ ...item("warmwhitelight", {}, { status }), id });
  const group = item(
    "warmwhitelight",
    { consumers: ["a", "b"] },
    { status: "OFF", brightness: 40 },
    { isGroup: true },
  );
  renderInHome(<ProductBlock id="it" />, [group, light("a", "OFF"), light("b", "ON")]);
  expect(document.body.textContent).toBe("Own nameOn");
  expect(screen.getByRole("switch", { checked: true })).toBeTruthy();
});

test("in a home of several zones each has its own name", () => {
  const other = { ...zone("MANUAL", 21), id: "other" };
  renderInHome(<ProductBlock id="it" />, [zone("MANUAL", 21), other]);
  expect(screen.getByText("Own name")).toBeTruthy();
});

test.each([
  ["a light", item("colourlight", {}, { status: "ON" }), true],
  ["a light that can't be reached", item("colourlight", { online: false }, { status: "ON" }), false],
  ["an alarm's camera", item("corvelcamera", { isSecurityLite: true }, { mode: "ARMED" }), true],
  ["another camera", item("corvelcamera", {}, { mode: "PRIVACY" }), true],
  ["a camera in an unknown mode", item("corvelcamera"), false],
  ["a sensor", item("contactsensor"), false],
])("%s has a switch: %s", (_, product, hasSwitch) => {
  renderInHome(<ProductBlock id="it" />, [product]);
  expect(screen.queryByRole("switch") !== null).toBe(hasSwitch);
});

test("a switch does nothing before the home has been read, and says so once", async () => {
  const store = renderInHome(<ProductBlock id="it" />, [item("activeplug", {}, { status: "ON" })]);
  act(() => void store.dispatch(rehydrationCompletedWhenLoggedIn()));
  fireEvent.click(screen.getByRole("switch"));
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(getAlertItems(store.getState())).toHaveLength(1);
  expect(screen.getByRole("switch", { checked: true })).toBeTruthy();
});

test("a camera of the alarm stays as it is and says why", () => {
  const camera = item("corvelcamera", { isSecurityLite: true }, { mode: "ARMED" });
  renderInHome(<ProductBlock id="it" />, [camera]);
  fireEvent.click(screen.getByRole("switch"));
  expect(screen.getByRole("alertdialog").textContent).toContain(
    "You cannot arm or disarm a security camera from the list view.",
  );
  expect(screen.getByRole("switch", { checked: true })).toBeTruthy();
});

test("a family member can't switch a camera, and hears why", () => {
  const store = renderInHome(<ProductBlock id="it" />, [item("corvelcamera", {}, { mode: "ARMED" })]);
  const homes = [{ id: "home", name: "Home", type: "FAMILY" }];
  act(() => void store.dispatch(receiveNodesSuccess({ homes: { homes } })));
  fireEvent.click(screen.getByRole("button", { name: "Own name" }));
  expect(getAlertItems(store.getState())[0]?.text).toMatchObject({ id: "camera.monitoring.not-for-family" });
});

test("a tile tells of a failure for three seconds", () => {
  const action = { id: "warm", name: "Warm up", enabled: true, events: [] };
  const store = renderInHome(<QuickActionBlock id="warm" index={0} containerWidth={390} />, []);
  act(() => void store.dispatch(receiveNodesSuccess({ homeId: "home", actions: [action] })));
  const payload = { actionId: "warm", isWidgetRequest: false };
  act(() => void store.dispatch(attemptTriggerQuickAction(payload)));
  expect(screen.getByRole("button", { name: "Warm up" }).getAttribute("aria-busy")).toBe("true");
  act(() => void store.dispatch(triggerQuickActionError(payload)));
  act(() => void vi.advanceTimersByTime(2999));
  expect(screen.getByText("Request not complete")).toBeTruthy();
  act(() => void vi.advanceTimersByTime(1));
  expect(screen.queryByText("Request not complete")).toBeNull();
});

test("heating and hot water say that the home has a holiday", async () => {
  vi.useRealTimers();
  const { graph } = new SimulatedHome();
  graph.report(
    "downstairs-receiver",
    toReport({ "standby_v1.isEnabled": true, "standby_v1.isActive": true }),
  );
  const store = await openTestHome(graph.all("elm-road"));
  const ids = ["downstairs-heating", "kitchen-valve-control", "hot-water"];
  renderOnScreen(
    store,
    ids.map((id) => <ProductBlock key={id} id={id} />),
  );
  const lines = ["Now: 19.5° Holiday mode", "Now: 18.0° Holiday mode", "Holiday mode"];
  for (const line of lines) expect(screen.getByText(line)).toBeTruthy();
});
