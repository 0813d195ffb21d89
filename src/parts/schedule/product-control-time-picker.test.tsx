/*
 * Tests the time picker from the outside: `pick` shows the opened row, types an hour and a minute,
 * presses Done and returns the minutes that the row reports. The cases alter the phone profile,
 * the default time zone and the date, which outlive a single test, so `afterEach` puts them back.
 */
import { fireEvent, screen } from "@testing-library/react";
import { Settings } from "luxon";
import { afterEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { phoneProfile } from "@/phone/profile";
import { ProductControlTimePicker } from "./product-control-time-picker";

const profile = phoneProfile.get();
afterEach(() => {
  phoneProfile.set(profile);
  vi.useRealTimers();
  Settings.defaultZone = "system";
});

const selected = () =>
  screen.getAllByRole("option", { selected: true }).map(({ textContent }) => textContent);

/** Opens the picker on a quarter past one, and gives what the row gets for a time that is typed. */
function pick(hour: string, minute: string) {
  const onChange = vi.fn();
  const row = { title: "Start", open: () => {}, close: () => {}, isExpanded: true };
  renderInHome(<ProductControlTimePicker {...row} value={75} onChange={onChange} />);
  expect(selected()).toEqual(["01", "15"]);
  // However long a busy machine takes, the digits come at once.
  vi.spyOn(performance, "now").mockReturnValue(performance.now());
  for (const [name, text] of Object.entries({ Hours: hour, Minutes: minute })) {
    for (const key of text) fireEvent.keyDown(screen.getByRole("listbox", { name }), { key });
  }
  fireEvent.click(screen.getByRole("button", { name: "Done" }));
  // Gives `undefined` if the row reported nothing, which fails the comparison in the test.
  return onChange.mock.lastCall?.[0];
}

test("offers and takes a time that the phone's clock skips today", () => {
  // London's clocks went from 01:00 straight to 02:00 on this date, so 01:30 did not occur there.
  // Only `Date` is faked; timers keep running.
  vi.useFakeTimers({ toFake: ["Date"], now: Date.parse("2024-03-31T12:00Z") });
  Settings.defaultZone = "Europe/London";
  expect(pick("01", "30")).toBe(90);
});

test.each([
  ["ios", 4, 450],
  ["android", 60, 447],
] as const)("offers the minutes of the phone: %s", (system, count, minutes) => {
  phoneProfile.set({ ...profile, system });
  // Steps of 15 minutes give 4 choices, and 07:30 is 7 × 60 + 30 = 450. With all 60 minutes on
  // offer, 07:27 gives 447.
  expect(pick("07", system === "ios" ? "30" : "27")).toBe(minutes);
  const offered = screen.getByRole("listbox", { name: "Minutes" }).querySelectorAll("[role=option]");
  expect(offered).toHaveLength(count);
});
