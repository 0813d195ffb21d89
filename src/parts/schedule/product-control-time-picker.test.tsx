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

/** Opens the picker on a quarter past one, and gives what the row gets for a time. */
function pick(time: string) {
  const onChange = vi.fn();
  const row = { title: "Start", open: () => {}, close: () => {}, isExpanded: true };
  renderInHome(<ProductControlTimePicker {...row} value={75} onChange={onChange} />);
  const input = screen.getByLabelText<HTMLInputElement>("Start", { selector: "input" });
  expect(input.value).toBe("01:15");
  fireEvent.change(input, { target: { value: time } });
  fireEvent.click(screen.getByRole("button", { name: "Done" }));
  return onChange.mock.lastCall?.[0];
}

test("offers and takes a time that the phone's clock skips today", () => {
  vi.useFakeTimers({ toFake: ["Date"], now: Date.parse("2024-03-31T12:00Z") });
  Settings.defaultZone = "Europe/London";
  expect(pick("01:30")).toBe(90);
});

test.each([
  ["ios", 450],
  ["android", 460],
] as const)("keeps to the intervals of the phone: %s", (system, minutes) => {
  phoneProfile.set({ ...profile, system });
  expect(pick("07:40")).toBe(minutes);
});
