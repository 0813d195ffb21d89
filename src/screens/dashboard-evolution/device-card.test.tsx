import { act, cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { Profiler } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { DEFAULT_POLLING_INTERVAL } from "@/state/dashboard/node-filters";
import { getProductNodeCards } from "@/state/dashboard-evolution/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { becomeGuest, openTestHome, type TestStore } from "@/state/nodes/test-store";
import { largeHome } from "../../../simulator/large-home";
import { DeviceCard } from "./device-card";

const drawn: string[] = [];
let store: TestStore;

const Cards = ({ isVisible = true }) => (
  <Provider store={store}>
    <ScreenContext value={{ id: "dashboard", key: 1, isVisible }}>
      {getProductNodeCards(store.getState()).map(({ id, type }) => (
        <Profiler key={id} id={id} onRender={(card) => drawn.push(card)}>
          <div data-testid={id}>
            <DeviceCard id={id} type={type} />
          </div>
        </Profiler>
      ))}
    </ScreenContext>
  </Provider>
);
let draw: ReturnType<typeof render>["rerender"];

beforeEach(async () => {
  store = await openTestHome(largeHome(1));
  store.setChannel(true);
  draw = render(<Cards />).rerender;
});
afterEach(cleanup);

const report = (id: string, values: Record<string, unknown>) =>
  act(async () => {
    store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, 2000))));
  });
const card = (id: string) => within(screen.getByTestId(id));
const textOf = (id: string) => screen.getByTestId(id).textContent;
const press = (id: string, name: string | RegExp) => fireEvent.click(card(id).getByRole("button", { name }));

const OFFLINE = { "physical_device_v1.presence": "ABSENT" };
const HELP = "Can't reach this device right nowLet's fix it";

test.each<[id: string, text: string | RegExp, values?: Record<string, unknown>, source?: string]>([
  ["hot-water", "Hot WaterOn"],
  ["hot-water", "Hot WaterOff", { "water_heater_v1.isOn": false }],
  ["kitchen-valve-control", "KitchenReached 18°18°Actual"],
  [
    "kitchen-valve-control",
    "KitchenReached 18°18°ActualLow battery",
    { "battery_device_v1.batteryState": "CRITICAL", "radio_device_v1.signalStrength": 10 },
    "kitchen-valve",
  ],
  ["boiler-monitor", "Boiler monitorAll okay"],
  ["boiler-monitor", "Boiler monitorNeeds attention", { "failure_alert_v1.failureStatus": "FAILURE" }],
  ["heat-pump", `Heat pumpOffline${HELP}`, OFFLINE],
  ["hot-water-tank", "Hot-water tank65%"],
  [
    "hot-water-tank",
    "Hot-water tankBoosting",
    { "mixergy_hot_water_tank_v1.targetChargeSource": "BOOST", "mixergy_hot_water_tank_v1.targetCharge": 66 },
  ],
  ["hot-water-tank", "Hot-water tank0%", { "mixergy_hot_water_tank_v1.charge": undefined }],
  ["car-charger", "Car chargerCharging", { "ev_charger_v1.status": "CHARGING" }],
  ["car-charger", "Car charger", { "ev_charger_v1.status": "FAULTED" }],
  ["energy-display", "Energy displayMonitoring"],
  ["leak-sensor", "Leak sensorHigh flow", { "liquid_leak_detector_v1.isLeaking": "USER_OVERRIDE_HIGH" }],
  ["leak-sensor", "Leak sensorAll okay", { "liquid_leak_detector_v1.isLeaking": "LEAK_FIXED" }],
  ["front-door-sensor", /^Front doorOpen/, { "contact_sensor_v1.isOpen": true }],
  ["hallway-motion-sensor", /^HallwayActivitySince /, { "motion_hysteresis_v1.inMotionHysteresis": true }],
  ["garage-motion-sensor", /^GarageOfflineSince Thu 1 Jan.*fix it$/],
  ["audio-hub", /Monitoring off$/],
  ["kitchen-light", "Kitchen lightPoor connection", { "radio_device_v1.signalStrength": 24 }],
  ["kitchen-light", "Kitchen light", { "radio_device_v1.signalStrength": 0 }],
  ["upstairs-lights", "Upstairs lights1/2 lights on", { "on_off_device_v1.mode": "ON" }, "hallway-light"],
  ["upstairs-lights", "Upstairs lights", undefined],
])("the card of %s reads %s", async (id, text, values = {}, source = id) => {
  await report(source, values);
  expect(textOf(id)).toEqual(typeof text === "string" ? text : expect.stringMatching(text));
});

test("all that heats says that the home has a holiday, and offers nothing else meanwhile", async () => {
  for (const id of ["downstairs-receiver", "upstairs-receiver"])
    await report(id, { "standby_v1.isEnabled": true, "standby_v1.isActive": true });
  for (const id of ["downstairs-heating", "upstairs-heating", "hot-water", "kitchen-valve-control"]) {
    expect(textOf(id)).toMatch(/Holiday mode/);
    expect(card(id).getAllByRole("button")).toHaveLength(1);
  }
  await report("upstairs-receiver", { "standby_v1.isEnabled": false, "standby_v1.isActive": false });
  expect(textOf("upstairs-heating")).toMatch(/^UpstairsOff.*Turn on$/);
});

test("an audio hub names what it hears, as long as it listens", async () => {
  await report("audio-hub-dog-bark", { "audio_quenta_software_sensor_activity_v1.isActive": true });
  expect(textOf("audio-hub")).toMatch(/Monitoring off$/);
  await report("audio-hub", { "mute_v1.mute": false });
  expect(textOf("audio-hub")).toMatch(/Dog Barking$/);
  await report("audio-hub-dog-bark", { "audio_quenta_software_sensor_activity_v1.isActive": false });
  expect(textOf("audio-hub")).toMatch(/Monitoring on$/);
});

test("one device's change draws its card alone", async () => {
  drawn.length = 0;
  await report("kitchen-light", { "on_off_device_v1.mode": "ON" });
  expect([...new Set(drawn)]).toEqual(["kitchen-light"]);
});

test("a refused switch goes back to what the home holds, with one alert", async () => {
  const light = () => card("kitchen-light").getByRole("switch").getAttribute("aria-checked");
  let refuse = () => {};
  vi.mocked(sendNodeUpdate).mockReturnValue(
    new Promise((_, reject) => {
      refuse = () => reject(new Error("OFFLINE"));
    }),
  );
  fireEvent.click(card("kitchen-light").getByRole("switch"));
  expect(light()).toBe("true");
  await act(async () => refuse());
  await vi.waitFor(() => expect(light()).toBe("false"));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

test("a group is switched as one, and opens to its lights", async () => {
  await report("hallway-light", { "on_off_device_v1.mode": "ON" });
  const [groupSwitch] = card("upstairs-lights").getAllByRole("switch");
  fireEvent.click(groupSwitch as HTMLElement);
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledOnce());
  expect(vi.mocked(sendNodeUpdate).mock.calls[0]).toMatchObject([
    { id: "upstairs-lights" },
    [{ attribute: "mode", value: "OFF" }],
  ]);
  press("upstairs-lights", "Lights of Upstairs lights");
  expect(textOf("upstairs-lights")).toBe("Upstairs lightsBedroom lightHallway light");
});

test("a siren's light shows as the siren, and a tap opens the light's page", async () => {
  await report("landing-lights", { "links_v1.links": [] });
  draw(<Cards />);
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  press("siren-light", "Siren");
  expect(push).toHaveBeenCalledWith(screenIds.dashboardBulbs, expect.objectContaining({ id: "siren-light" }));
});

test("a zone that goes offline drops the question that the user was asked", async () => {
  press("downstairs-heating", "Skip");
  expect(textOf("downstairs-heating")).toMatch(/Do you want to advance to 20° from \d\d:\d\d to \d\d:\d\d\?/);
  await report("downstairs-receiver", OFFLINE);
  await report("downstairs-heating", OFFLINE);
  expect(textOf("downstairs-heating")).toBe(`DownstairsOffline${HELP}`);
  await report("downstairs-receiver", { "physical_device_v1.presence": "PRESENT" });
  await report("downstairs-heating", { "physical_device_v1.presence": "PRESENT" });
  expect(textOf("downstairs-heating")).toBe("DownstairsHeating to 20°19.5°ActualSkip");
});

test("a zone without a next event offers to turn it off in place of skipping", async () => {
  await report("downstairs-heating", {
    "heating_thermostat_v1.heatSchedule": { setpoints: [], setpointOverridden: true },
  });
  expect(textOf("downstairs-heating")).toMatch(/Turn off$/);
});

test("cards read their devices again only while they can be seen", async () => {
  vi.useFakeTimers();
  const countReads = () =>
    store.platform.readNodes.mock.calls.filter(([query]) => query.includes("car-charger")).length;
  draw(<Cards isVisible={false} />);
  await act(() => vi.advanceTimersByTimeAsync(DEFAULT_POLLING_INTERVAL * 2));
  const atRest = countReads();
  await act(() => vi.advanceTimersByTimeAsync(DEFAULT_POLLING_INTERVAL * 2));
  expect(countReads()).toBe(atRest);
  draw(<Cards />);
  await act(() => vi.advanceTimersByTimeAsync(DEFAULT_POLLING_INTERVAL * 1.5));
  expect(countReads()).toBeGreaterThan(atRest);
  vi.useRealTimers();
});

test("closes the heating's buttons for a guest, who hears why", async () => {
  act(() => becomeGuest(store));
  press("downstairs-heating", "Heating");
  const [alert] = getAlertItems(store.getState());
  expect(alert?.text?.defaultMessage).toContain("but not change them");
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});
