/*
 * Runs the schedule screens against a home with one product and checks what they show and what
 * they hand to `saveSchedule`. That function is mocked: its calls are recorded, and each save
 * stays pending until `settle` ends it, so a test can look at the screen before and after. `show`
 * renders the week and opens Monday, and the small helpers below it press, flip, slide and choose
 * as a user would.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { type ScheduleChanges, saveSchedule } from "@/state/schedules/save";
import type { ScheduleKey } from "@/state/schedules/variations";
import { DisplaySchedule } from "./display-schedule";
import { CameraNotificationsSchedule } from "./editors";
import { ScheduleConnect } from "./schedule-connect";

// The factory only puts a bare mock in place; what a save does is set before each test.
vi.mock("@/state/schedules/save", () => ({ saveSchedule: vi.fn() }));

/** Ends the saves that are under way, in their order. */
let ends: (() => void)[] = [];
beforeEach(() => {
  ends = [];
  // The reset forgets earlier calls and the earlier implementation, so it has to come before the
  // new one is set.
  vi.mocked(saveSchedule).mockReset();
  vi.mocked(saveSchedule).mockImplementation(
    () => () => new Promise((resolve) => ends.push(() => resolve(false))),
  );
});
/**
 * Keeps the second argument of each call, the changes, and drops the string before it.
 */
const saved = () =>
  vi.mocked(saveSchedule).mock.calls.map(([, changes]: [string, ScheduleChanges]) => changes);
/**
 * Ends the oldest pending save with `false`, which stands for a refused one. `act` lets React
 * finish the drawing that follows. With nothing pending it does nothing.
 */
const settle = () => act(async () => ends.shift()?.());

/** Shows the week of a product, which has one event on each day. */
function show(type: string, value: object, scheduleKey: ScheduleKey = "schedule") {
  // Times are minutes after midnight, so 390 is 06:30.
  const days = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
  const week = Object.fromEntries(days.map((day) => [day, [{ start: 390, value }]]));
  const product = { id: "it", type, sortOrder: 0, props: {}, state: { [scheduleKey]: week } };
  const render = scheduleKey === "schedule" ? DisplaySchedule : CameraNotificationsSchedule;
  renderInHome(<ScheduleConnect productId="it" scheduleKey={scheduleKey} render={render} />, [product]);
  // Opening Monday explicitly keeps the tests independent of the day on which they run.
  fireEvent.click(screen.getByRole("button", { name: "Day 1. Monday." }));
}
/** The one in front, where a dialog lies over another. */
const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole("button", { name }).at(-1) as HTMLElement);
/**
 * Dialogs may take a moment to leave, so this polls instead of checking once.
 */
const dialogsGone = () => vi.waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
const flip = (name: string | RegExp) => fireEvent.click(screen.getByRole("switch", { name }));
const slide = (name: string, value: number) =>
  fireEvent.change(screen.getByRole("slider", { name }), { target: { value } });
/**
 * Opens the picker by its row, takes an option and confirms it with the "Done" of the dialog in
 * front.
 */
const choose = (row: RegExp, option: string) => {
  press(row);
  fireEvent.click(screen.getByRole("option", { name: option }));
  press("Done");
};

/**
 * The bubble is the text expected before the change, and `changed` the whole value expected in the
 * save. Without a key the case uses "schedule".
 */
type Case = [
  type: string,
  value: object,
  bubble: string,
  change: () => void,
  changed: object,
  key?: ScheduleKey,
];

const colour = { status: "ON", colourMode: "COLOUR", hue: 120, saturation: 80, value: 60 };
/**
 * Also the expected result when the coloured light goes over to "Tone": hue, saturation and value
 * are gone, and brightness 100 and temperature 2700 take their place.
 */
const white = { status: "ON", brightness: 100, colourTemperature: 2700 };
const blue = { status: "ON", hue: 240, saturation: 80, value: 60 };

it.each<Case>([
  ["heating", { target: 20 }, "20°", () => choose(/^Temperature/, "21.5°"), { target: 21.5 }],
  ["trvcontrol", { target: 1 }, "", () => choose(/^Temperature. Frost/, "7°"), { target: 7 }],
  ["hotwater", { status: "ON" }, "On", () => flip("Hot water"), { status: "OFF" }],
  ["activeplug", { status: "OFF" }, "Off", () => flip("Plug"), { status: "ON" }],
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
  // A day's only event lasts until the next day's first one, hence 06:30 to 06:30 on Tuesday.
  expect(row.textContent).toContain(`${bubble}06:30 - 06:30 (Tue)`);
  fireEvent.click(row);
  change();
  press("Save");
  // Only the edited day is sent, not the whole week.
  expect(saved()).toEqual([{ [key]: { monday: [{ start: 390, value: changed }] } }]);
  await settle();
  await dialogsGone();
  // The save ended with `false`, so the row has to show the old value again.
  expect(screen.getByRole("button", { name: /06:30/ }).textContent).toContain(bubble);
});

test("adds what was chosen last, and lets a refused event go without touching another day", async () => {
  show("heating", { target: 20 });
  const add = async (change = () => {}) => {
    press("Schedule options");
    press("Add a time slot");
    change();
    // The picker lies over the slot's dialog. "Done" must wait until one dialog is left, or it
    // could press the wrong one.
    await vi.waitFor(() => expect(screen.getAllByRole("dialog")).toHaveLength(1));
    press("Done");
    await dialogsGone();
  };
  await add(() => choose(/^Temperature/, "23°"));
  // The new slot starts at 12:00, minute 720, and runs until Tuesday's first event.
  expect(screen.getByText("12:00 - 06:30 (Tue)")).toBeTruthy();

  press("Day 2. Tuesday.");
  // Nothing is chosen this time, so the 23 expected for Tuesday comes from the choice made on
  // Monday.
  await add();
  const added = [
    { start: 390, value: { target: 20 } },
    { start: 720, value: { target: 23 } },
  ];
  // Both saves are out by now and neither has ended.
  expect(saved()).toEqual([{ schedule: { monday: added } }, { schedule: { tuesday: added } }]);

  // Ends Monday's save only. Tuesday's is still pending, so its slot has to stay while Monday's
  // disappears.
  await settle();
  expect(screen.getByText("12:00 - 06:30 (Wed)")).toBeTruthy();
  press("Day 1. Monday.");
  expect(screen.queryByText(/12:00/)).toBeNull();
});

test("leaves the week as it is when an edit is given up", () => {
  show("hotwater", { status: "ON" });
  fireEvent.click(screen.getByRole("button", { name: /06:30/ }));
  flip("Hot water");
  press("Back");
  expect(screen.getByRole("button", { name: /06:30/ }).textContent).toContain("On");
  // Going back must not only restore the row but also send nothing.
  expect(saveSchedule).not.toHaveBeenCalled();
});

test("shows nothing for a product without a week", () => {
  // The home has no products, so the id "it" finds none.
  renderInHome(<ScheduleConnect productId="it" render={DisplaySchedule} />, []);
  expect(screen.queryByRole("button")).toBeNull();
});
