import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { asAction, heatingThermostatEncoders } from "@/nodes/encoders";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { encodeWeekly, weekOf } from "@/nodes/weekly";
import { getAlertItems } from "@/state/alerts/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { HeatingControl } from "./heating-control";

let store: TestStore;

beforeEach(async () => {
  store = await openTestHome();
  store.setChannel(true);
  render(
    <Provider store={store}>
      <HeatingControl id="zone1-heating" />
    </Provider>,
  );
});
afterEach(cleanup);

const press = (name: RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const activeMode = () => screen.queryByRole("button", { name: /selected/ })?.textContent;
const report = (id: string, values: Record<string, unknown>) =>
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, 2000))));

test("a refused mode returns to what the zone holds, with one message", async () => {
  let refuse = () => {};
  vi.mocked(sendNodeUpdate).mockReturnValue(
    new Promise((_, reject) => {
      refuse = () => reject(new Error("INVALID"));
    }),
  );
  press(/^Off/);
  await vi.waitFor(() => expect(activeMode()).toBe("Off"));
  refuse();
  await vi.waitFor(() => expect(activeMode()).toBe("Manual"));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

test("a boost can be made longer and stopped", async () => {
  press(/^Boost/);
  press(/1 hour and 0 minutes remaining/);
  fireEvent.click(screen.getByRole("option", { name: "30" }));
  press(/^Done/);
  await vi.waitFor(() => expect(screen.getByText("01:30")).toBeTruthy());
  await vi.waitFor(() => press(/^Stop/));
  await vi.waitFor(() => expect(activeMode()).toBe("Manual"));
});

test("a boost that was started at the thermostat keeps its length when the user confirms it", async () => {
  report("zone1-heating", {
    "heating_thermostat_v1.temporaryOperatingModeOverride": "TRANSIENT",
    "transient_mode_v1.duration": 2.5 * 3600,
  });
  await vi.waitFor(() => press(/remaining/));
  press(/^Done/);
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
  const [, updates] = vi.mocked(sendNodeUpdate).mock.lastCall ?? [];
  expect(updates).toContainEqual(expect.objectContaining({ attribute: "duration", value: 2.5 * 3600 }));
});

test("the next event replaces a target that the dial still waits to send", async () => {
  const week = weekOf(() => [0, 720].map((start) => ({ start, value: start ? 20 : 18 })));
  const toActions = (target: number) => [asAction(heatingThermostatEncoders.targetHeatTemperature(target))];
  report("zone1-heating", {
    "heating_thermostat_v1.operatingMode": "SCHEDULE",
    "heating_thermostat_v1.heatSchedule": encodeWeekly(week, 6, toActions),
  });
  const dial = screen.getByRole("slider");
  const advance = await vi.waitFor(() => screen.getByRole("button", { name: /^Advance to (18|20)°.*12:00/ }));
  // Half of the day it is one of them, and half the other.
  const [target = "", held] = advance.textContent?.includes("20°") ? ["20°", "18"] : ["18°", "20"];
  await vi.waitFor(() => expect(dial.getAttribute("aria-valuetext")).toBe(`${held}°`));
  fireEvent.keyDown(dial, { key: "ArrowUp" });
  expect(dial.getAttribute("aria-valuetext")).toBe(`${held}.5°`);
  fireEvent.click(advance);
  await vi.waitFor(() => expect(dial.getAttribute("aria-valuetext")).toBe(target));
  // It has begun, and isn't offered again.
  const isOffered = () =>
    !screen.getByRole("button", { name: /^Advance to/ }).matches(":disabled, [aria-disabled=true]");
  await vi.waitFor(() => expect(isOffered()).toBe(false));
  fireEvent.keyDown(dial, { key: "ArrowUp" });
  await vi.waitFor(() => expect(isOffered()).toBe(true));
});

test("the page follows a zone that goes out of reach and comes back, also during a holiday", async () => {
  report("zone1", { "standby_v1.isEnabled": true, "standby_v1.isActive": true });
  await vi.waitFor(() => expect(screen.queryByRole("slider")).toBeNull());
  report("zone1-heating", { "physical_device_v1.presence": "ABSENT" });
  await vi.waitFor(() => expect(screen.getByText("Offline")).toBeTruthy());
  report("zone1", { "standby_v1.isEnabled": false, "standby_v1.isActive": false });
  await vi.waitFor(() => expect(screen.getByText("Offline")).toBeTruthy());
  expect(screen.queryByRole("slider")).toBeNull();
  report("zone1-heating", { "physical_device_v1.presence": "PRESENT" });
  await vi.waitFor(() => expect(screen.getByRole("slider")).toBeTruthy());
});
