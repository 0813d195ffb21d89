import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { take } from "typed-redux-saga";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { HolidayMode as HolidayWrapper } from "@/parts/holiday-mode/holiday-mode";
import { moveClock, resetClock } from "@/phone/clock";
import { phoneProfile } from "@/phone/profile";
import { getAlertItems } from "@/state/alerts/selectors";
import { getHeatingZones } from "@/state/heating-control/selectors";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { becomeGuest, openTestHome, type TestStore } from "@/state/nodes/test-store";
import { redrawInformationWidgets } from "@/state/widgets/actions";
import { HolidayMode } from "./holiday-mode";

const RECEIVER = "zone1";
const ZONE = "zone1-heating";
const HOT_WATER = "zone1-hot-water";
const NO_HOLIDAY = { "standby_v1.isEnabled": false, "standby_v1.isActive": false };
const HOLIDAY = {
  "standby_v1.isEnabled": true,
  "standby_v1.isActive": false,
  "standby_v1.schedule": {
    startDateTime: "2024-07-01T12:00:00+01:00",
    endDateTime: "2024-07-08T18:30:00+01:00",
    temperature: "12",
  },
};
const ABSENT = { "physical_device_v1.presence": "ABSENT" };

let store: TestStore;
let time = 2000;

/** The home's nodes tell something new. */
const report = (id: string, values: Record<string, unknown>) => {
  time += 1000;
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, time))));
  store.dispatch(nodesChanged());
};
const loseTouch = async (...ids: string[]) => {
  for (const id of ids) report(id, ABSENT);
  const offline = () => getHeatingZones(store.getState()).filter(({ props }) => !props.online);
  await vi.waitFor(() => expect(offline()).toHaveLength(ids.length));
};
const draw = (page = <HolidayMode />) => render(<Provider store={store}>{page}</Provider>);
const button = (name: string | RegExp) => screen.findByRole("button", { name });
const press = async (name: string | RegExp) => fireEvent.click(await button(name));
const sent = () =>
  vi.mocked(sendNodeUpdate).mock.calls.map(([{ id }, updates]) => [id, ...updates.map(({ value }) => value)]);
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text?.defaultMessage);

beforeEach(async () => {
  moveClock(DateTime.fromISO("2024-07-01T10:00:00").toMillis());
  store = await openTestHome();
  store.setChannel(true);
  report(RECEIVER, NO_HOLIDAY);
});
afterEach(() => {
  cleanup();
  resetClock();
});

test("a new holiday goes to the receiver in the home's time, and then shows", async () => {
  draw();
  await press("Set Holiday mode");
  await screen.findByText("Returning on");
  await button("Edit");
  const schedule = {
    startDateTime: "2024-07-01T11:01:00+01:00",
    endDateTime: "2024-07-02T11:01:00+01:00",
    temperature: "7",
  };
  expect(sent()).toEqual([[RECEIVER, schedule, true]]);
});

test("a refused holiday leaves the form as it was filled in, with one message", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  draw();
  await press(/^Temperature while away/);
  fireEvent.click(screen.getByRole("option", { name: "12°" }));
  await press("Done");
  await press("Set Holiday mode");
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  expect(await button(/^Temperature while away.*12°/)).toBeTruthy();
  expect(screen.queryByText("Edit")).toBeNull();
});

test("nothing is sent while a zone is offline", async () => {
  await loseTouch(ZONE);
  draw();
  await press("Set Holiday mode");
  expect(alerts()).toEqual([expect.stringContaining("at least 1 of your zones is offline")]);
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});

test.each([
  [NO_HOLIDAY, "Set Holiday mode"],
  [HOLIDAY, "Holiday mode"],
])("a guest is told why they can't change the holiday", async (values, name) => {
  becomeGuest(store);
  report(RECEIVER, values);
  draw();
  fireEvent.click((await screen.findAllByRole("button", { name })).at(-1) as HTMLElement);
  expect(alerts()).toEqual([expect.stringContaining("but not change them")]);
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});

test("a set holiday tells what holds meanwhile and afterwards, and can be changed", async () => {
  report(RECEIVER, HOLIDAY);
  report(HOT_WATER, { "water_heater_v1.operatingMode": "SCHEDULE" });
  draw();
  await screen.findByText("Mon, July 08");
  expect(screen.getByText("12°")).toBeTruthy();
  expect(screen.getByText("20°")).toBeTruthy();
  expect(screen.getByText("Schedule: On")).toBeTruthy();

  await press("Edit");
  expect(await button(/^Temperature while away.*12°/)).toBeTruthy();
  await press("Update Holiday mode");
  await button("Edit");
  expect(sent()).toEqual([[RECEIVER, HOLIDAY["standby_v1.schedule"], true]]);
});

test("a change that is made before the home has taken the last one keeps that", async () => {
  report(RECEIVER, HOLIDAY);
  let answer = () => {};
  vi.mocked(sendNodeUpdate).mockImplementationOnce(() => new Promise<void>((resolve) => (answer = resolve)));
  const first = draw();
  await press("Edit");
  await press(/^Temperature while away/);
  fireEvent.click(screen.getByRole("option", { name: "15°" }));
  await press("Done");
  await press("Update Holiday mode");
  first.unmount();

  draw();
  await press("Edit");
  const { textContent } = await button(/^Temperature while away/);
  answer();
  expect(textContent).toContain("15°");
});

test.each([
  { values: NO_HOLIDAY, name: "Set Holiday mode" },
  { values: HOLIDAY, name: "Cancel" },
])("$name is still at work for somebody who comes back before the home has answered", async (row) => {
  report(RECEIVER, row.values);
  let answer = () => {};
  vi.mocked(sendNodeUpdate).mockImplementationOnce(() => new Promise<void>((resolve) => (answer = resolve)));
  const first = draw();
  await press(row.name);
  first.unmount();

  draw();
  const isBusy = (await button(row.name)).getAttribute("aria-busy");
  answer();
  expect(isBusy).toBe("true");
  await vi.waitFor(() => expect(screen.queryByRole("button", { name: row.name })).toBeNull());
});

test("what is being changed when somebody ends the holiday is a new one", async () => {
  report(RECEIVER, HOLIDAY);
  draw();
  await press("Edit");
  report(RECEIVER, NO_HOLIDAY);
  expect(await button(/^Temperature while away.*12°/)).toBeTruthy();
  await press("Set Holiday mode");
  await button("Edit");
});

test("the holiday page stands in for a control page for as long as the holiday lasts", async () => {
  draw(
    <HolidayWrapper id={ZONE}>
      <Text>controls</Text>
    </HolidayWrapper>,
  );
  report(RECEIVER, HOLIDAY);
  expect(screen.getByText("controls")).toBeTruthy();
  report(RECEIVER, { "standby_v1.isActive": true });
  await button("Stop Holiday mode");
  expect(screen.queryByText("controls")).toBeNull();
  report(RECEIVER, NO_HOLIDAY);
  await screen.findByText("controls");
});

test("a zone that has ended its holiday shows its own controls, though another one still has it", async () => {
  store = await openTestHome(testHome(2));
  for (const id of [RECEIVER, "zone2"]) report(id, { ...HOLIDAY, "standby_v1.isActive": true });
  draw(
    <HolidayWrapper id={ZONE}>
      <Text>controls</Text>
    </HolidayWrapper>,
  );
  await button("Stop Holiday mode");
  report(RECEIVER, NO_HOLIDAY);
  await screen.findByText("controls");
});

test.each(["android", "ios"] as const)(
  "stopping it ends it and draws the widgets of %s anew",
  async (system) => {
    phoneProfile.set({ ...phoneProfile.get(), system });
    const redraw = vi.fn();
    void store.runWorkflow(function* () {
      yield* take(redrawInformationWidgets.type);
      redraw();
    });
    report(RECEIVER, { ...HOLIDAY, "standby_v1.isActive": true });
    draw();
    await press("Stop Holiday mode");
    await button("Set Holiday mode");
    expect(sent()).toEqual([[RECEIVER, false]]);
    expect(redraw).toHaveBeenCalledTimes(system === "ios" ? 0 : 1);
  },
);

test("it can't be stopped while no zone can be reached, but one to come can be cancelled", async () => {
  await loseTouch(ZONE, HOT_WATER);
  report(RECEIVER, { ...HOLIDAY, "standby_v1.isActive": true });
  draw();
  await press("Stop Holiday mode");
  expect(alerts()).toEqual([expect.stringContaining("all of your zones are offline")]);
  expect(sendNodeUpdate).not.toHaveBeenCalled();

  report(RECEIVER, { "standby_v1.isActive": false });
  await press("Cancel");
  await vi.waitFor(() => expect(sent()).toEqual([[RECEIVER, false]]));
});
