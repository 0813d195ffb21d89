import { act, fireEvent, screen } from "@testing-library/react";
import mapValues from "lodash/mapValues";
import { beforeEach, expect, it, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { channelStatusChanged } from "@/state/channel/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { dateTimeInterval, type NodeResult, receiveNodesSuccess } from "@/state/hub/actions";
import { dayNames } from "@/state/schedules/events";
import * as saves from "@/state/schedules/save";
import type { ScheduleKey } from "@/state/schedules/variations";
import { DisplaySchedule } from "./display-schedule";
import { CameraNotificationsSchedule } from "./editors";
import { ScheduleConnect } from "./schedule-connect";

/** Ends the saves that are under way, in their order. */
let ends: (() => void)[] = [];
beforeEach(() => {
  ends = [];
  vi.spyOn(saves, "saveSchedule").mockImplementation(
    () => () => new Promise((resolve) => ends.push(() => resolve(false))),
  );
});
/** The changed days of each save, put on the week that the home holds. */
const saved = () =>
  vi
    .mocked(saves.saveSchedule)
    .mock.calls.map(([, changes]: [string, saves.ScheduleChanges]) =>
      mapValues(changes, (days) => (typeof days === "function" ? days(stored) : days)),
    );
const settle = () => act(async () => ends.shift()?.());

const weekOf = (value: object) => mapValues(dayNames, () => [{ start: 390, value: { ...value } }]);
let stored: ReturnType<typeof weekOf>;
const productsWith = (type: string, state: Record<string, unknown>): Pick<NodeResult, "products"> => ({
  products: [{ id: "it", type, sortOrder: 0, props: {}, state }],
});

/** Shows the week of a product, which has one event on each day. */
function show(type: string, value: object, scheduleKey: ScheduleKey = "schedule") {
  stored = weekOf(value);
  const render = scheduleKey === "schedule" ? DisplaySchedule : CameraNotificationsSchedule;
  const { products } = productsWith(type, { [scheduleKey]: stored });
  const store = renderInHome(
    <ScheduleConnect productId="it" scheduleKey={scheduleKey} render={render} />,
    products,
  );
  fireEvent.click(screen.getByRole("button", { name: "Day 1. Monday." }));
  return store;
}
/** The one in front, where a dialog lies over another. */
const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole("button", { name }).at(-1) as HTMLElement);
const dialogsGone = () => vi.waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
const flip = (name: string | RegExp) => fireEvent.click(screen.getByRole("switch", { name }));
const slide = (name: string, value: number) =>
  fireEvent.change(screen.getByRole("slider", { name }), { target: { value } });
const choose = (row: RegExp, option: string) => {
  press(row);
  fireEvent.click(screen.getByRole("option", { name: option }));
  press("Done");
};

type Case = [
  type: string,
  value: object,
  bubble: string,
  change: () => void,
  changed: object,
  key?: ScheduleKey,
];

const colour = { status: "ON", colourMode: "COLOUR", hue: 120, saturation: 80, value: 60 };
const white = { status: "ON", brightness: 100, colourTemperature: 2700 };
const blue = { status: "ON", hue: 240, saturation: 80, value: 60 };

it.each<Case>([
  ["heating", { target: 20 }, "20°", () => choose(/^Temperature/, "21.5°"), { target: 21.5 }],
  ["trvcontrol", { target: 1 }, "", () => choose(/^Temperature. Frost/, "7°"), { target: 7 }],
  ["hotwater", { status: "ON" }, "On", () => flip("Hot water"), { status: "OFF" }],
  ["activeplug", { status: "OFF" }, "Off", () => flip("Plug off/on"), { status: "ON" }],
  [
    "warmwhitelight",
    { status: "ON", brightness: 40 },
    "40%",
    () => slide("Brightness", 70),
    { status: "ON", brightness: 70 },
  ],
  ["tuneablelight", white, "100%", () => slide("Tone", 5000), { ...white, colourTemperature: 5000 }],
  [
    "colourtuneablelight",
    colour,
    "60%",
    () => choose(/^Light mode/, "Tone"),
    { ...white, colourMode: "WHITE" },
  ],
  ["colourlight", blue, "60%", () => flip("Colour"), { ...blue, hue: 40, saturation: 10 }],
  ["corvelcamera", { mode: "ARMED" }, "On", () => flip("Monitoring"), { mode: "PRIVACY" }],
  [
    "corvelcamera",
    { state: "DISABLE" },
    "Off",
    () => flip("Off/on"),
    { state: "ENABLE" },
    "notificationSchedule",
  ],
])("shows and changes an event of %s: %o", async (type, value, bubble, change, changed, key = "schedule") => {
  show(type, value, key);
  const row = screen.getByRole("button", { name: /06:30/ });
  expect(row.textContent).toContain(`${bubble}06:30 - 06:30 (Tue)`);
  fireEvent.click(row);
  change();
  press("Save changes");
  expect(saved()).toEqual([{ [key]: { monday: [{ start: 390, value: changed }] } }]);
  await settle();
  await dialogsGone();
  expect(screen.getByRole("button", { name: /06:30/ }).textContent).toContain(bubble);
});

test("adds what was chosen last, and lets a refused event go without touching another day", async () => {
  show("heating", { target: 20 });
  const add = async (change = () => {}) => {
    press("Schedule options");
    press("Add a time slot");
    change();
    await vi.waitFor(() => expect(screen.getAllByRole("dialog")).toHaveLength(1));
    press("Done");
    await dialogsGone();
  };
  await add(() => choose(/^Temperature/, "23°"));
  expect(screen.getByText("12:00 - 06:30 (Tue)")).toBeTruthy();

  press("Day 2. Tuesday.");
  await add();
  const added = [
    { start: 390, value: { target: 20 } },
    { start: 720, value: { target: 23 } },
  ];
  expect(saved()).toEqual([{ schedule: { monday: added } }, { schedule: { tuesday: added } }]);

  await settle();
  expect(screen.getByText("12:00 - 06:30 (Wed)")).toBeTruthy();
  press("Day 1. Monday.");
  expect(screen.queryByText(/12:00/)).toBeNull();
});

/** An event can be told by its start time. */
const startTime = () => screen.queryByRole("button", { name: /^Start time/ })?.textContent?.slice(-5);

test("follows the event in the dialog while the home changes its day, and closes once it is gone", async () => {
  const store = show("hotwater", { status: "ON" });
  const hold = (...starts: number[]) => {
    const schedule = { ...stored, monday: starts.map((start) => ({ start, value: { status: "ON" } })) };
    act(() => void store.dispatch(receiveNodesSuccess(productsWith("hotwater", { schedule }))));
  };
  hold(300, 390, 720);
  fireEvent.click(screen.getByRole("button", { name: /06:30 to/ }));
  expect(startTime()).toBe("06:30");
  hold(390, 720);
  expect(startTime()).toBe("06:30");
  press(/^End time/);
  for (const key of "04") fireEvent.keyDown(screen.getByRole("listbox", { name: "Hours" }), { key });
  press("Done");
  expect(startTime()).toBe("03:45");
  press("Back");
  fireEvent.click(screen.getByRole("button", { name: /06:30 to/ }));
  hold(720);
  await dialogsGone();
});

test.each([
  ["waits for the save of a camera's event", "corvelcamera", { mode: "ARMED" }, "Monitoring", "Save changes"],
  ["saves other events behind the screen", "hotwater", { status: "ON" }, "Hot water", "Done"],
])("%s while the channel is up", async (_, type, value, control, button) => {
  const store = show(type, value);
  act(() => {
    store.dispatch(receiveFeatureFlags({ RealTimeHubEnabled: true }));
    store.dispatch(
      channelStatusChanged({ isConnected: true, isDisabled: false, isOffline: false, hubId: "hub" }),
    );
  });
  fireEvent.click(screen.getByRole("button", { name: /06:30/ }));
  flip(control);
  press(button);
  if (button === "Save changes") {
    expect(startTime()).toBe("06:30");
    await settle();
  }
  await dialogsGone();
});

test("can be read but not changed while its product is offline, and says why", () => {
  const store = show("hotwater", { status: "ON" });
  const { products = [] } = productsWith("hotwater", { schedule: stored });
  const offline = products.map((product) => ({ ...product, props: { online: false } }));
  act(() => void store.dispatch(receiveNodesSuccess({ products: offline })));
  for (const name of [/06:30/, "Schedule options"]) {
    press(name);
    expect(screen.queryByRole("dialog")).toBeNull();
    const [alert] = getAlertItems(store.getState());
    expect(alert?.text?.defaultMessage).toContain("This device is offline");
    act(() => void store.dispatch(dismissAllAlerts()));
  }
});

test("goes on to the new day over night, but not under an open dialog", async () => {
  const store = show("heating", { target: 20 });
  const pass = (time: string) => act(() => void store.dispatch(dateTimeInterval(Date.parse(time))));
  pass("2024-07-01T20:00:00Z");
  press("Day 5. Friday.");
  pass("2024-07-02T06:00:00Z");
  press(/^20°. Tuesday, 06:30/);
  pass("2024-07-03T06:00:00Z");
  screen.getByRole("button", { name: /^20°. Tuesday, 06:30/, hidden: true });
  press("Back");
  await dialogsGone();
  screen.getByRole("button", { name: /^20°. Wednesday, 06:30/ });
});

test("leaves the week as it is when an edit is given up", async () => {
  show("hotwater", { status: "ON" });
  fireEvent.click(screen.getByRole("button", { name: /06:30/ }));
  flip("Hot water");
  press("Back");
  await dialogsGone();
  expect(screen.getByRole("button", { name: /06:30/ }).textContent).toContain("On");
  expect(saves.saveSchedule).not.toHaveBeenCalled();
});

test("shows nothing for a product without a week", () => {
  renderInHome(<ScheduleConnect productId="it" render={DisplaySchedule} />, []);
  expect(screen.queryByRole("button")).toBeNull();
});
