/*
 * Runs the header and its parts against a fake clock, so that delays can be checked to the
 * millisecond. Parts that need no store are drawn alone with `render`; the settings button depends
 * on devices and permissions, so its tests draw the header with `renderInHome` and then change the
 * store they get back. `wait` moves the clock, and the result is read from the page, the focus or
 * a spy.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { tell } from "@/state/nodes/test-items";
import { receivePermissions } from "@/state/permissions/actions";
import { BackButton } from "./back-button";
import { LastUpdatedComponent } from "./last-updated";
import { Header } from "./screen-header";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * React applies what a timer sets only once `act` is through, so without it a check after a wait
 * could still see the old page.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
/**
 * Takes the last match, since two buttons bear this name while the permission is missing.
 * `getAllByRole` throws when there is none.
 */
const settings = () => screen.getAllByRole("button", { name: /^Settings/ }).at(-1) as HTMLElement;

test("of quick presses on the back button the first acts, and the next that does follows a pause", () => {
  const onPress = vi.fn();
  render(<BackButton onPress={onPress} />);
  const press = () => fireEvent.click(screen.getByRole("button", { name: "Back" }));
  // The presses come at 0, 200, 400 and 699 ms. The third is over 300 ms after the first and still
  // does nothing, so an ignored press starts the pause anew.
  for (const pause of [0, 200, 200, 299]) {
    wait(pause);
    press();
  }
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(300);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  ["the back button", false, "Back"],
  ["the title", true, "Downstairs"],
])("a new screen is read from %s on", (_, a11yFocusOnTitle, expected) => {
  render(<Header title="Downstairs" a11yFocusOnTitle={a11yFocusOnTitle} />);
  // One millisecond short of the 500 at which the focus moves; until then it must still be on the
  // body.
  wait(499);
  expect(document.activeElement).toBe(document.body);
  wait(1);
  // An element with a label goes by that, one without by its text.
  expect(document.activeElement?.getAttribute("aria-label") ?? document.activeElement?.textContent).toBe(
    expected,
  );
});

test("the settings button tells of new firmware and opens the device's settings", () => {
  // The stub keeps the press from really navigating, and resolves because the real call gives a
  // promise.
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const store = renderInHome(<Header id="trv" />);
  const upgrade = { available: true, upgrading: false };
  const device = { id: "trv", type: "trv", sortOrder: 0, props: { upgrade }, state: {} };
  expect(settings().getAttribute("aria-label")).toBe("Settings");
  act(() => tell(store, { devices: [device] }));
  expect(settings().getAttribute("aria-label")).toContain("update");
  fireEvent.click(settings());
  expect(push).toHaveBeenCalledExactlyOnceWith("Corvel-settings", { id: "trv" });
});

test("who has no right to the settings can neither press nor focus their button", () => {
  const store = renderInHome(<Header id="trv" />);
  const allow = (Version: number, ...Permissions: string[]) =>
    act(() => void store.dispatch(receivePermissions({ Version, Permissions })));
  const isOutOfReach = () => settings().closest("[inert]") !== null;
  expect(isOutOfReach()).toBe(false);
  // An empty list of permissions isn't the same as none received: before this call the button can
  // be reached, after it it can't.
  allow(1);
  expect(isOutOfReach()).toBe(true);
  expect(screen.getAllByRole("button", { name: /^Settings/ })).toHaveLength(2);
  allow(2, "mobile:home:home:DEVICE_SETTINGS");
  expect(isOutOfReach()).toBe(false);
  expect(screen.getAllByRole("button", { name: /^Settings/ })).toHaveLength(1);
});

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// Ages are in seconds. The number is rounded within its unit: 89 / 60 is 1.48 and gives 1, 90 / 60
// is 1.5 and gives 2. The unit follows the exact age, so 3599 seconds are still told in minutes,
// as 60. A time that lies ahead, as with -5, counts as just now.
test.each([
  [-5, "Updated just now"],
  [29, "Updated just now"],
  [45, "Updated 30 seconds ago"],
  [89, "Updated 1 minute ago"],
  [90, "Updated 2 minutes ago"],
  [HOUR - 1, "Updated 60 minutes ago"],
  [HOUR, "Updated 1 hour ago"],
  [2 * DAY, "Updated 2 days ago"],
  [7 * DAY, "Updated 1 week ago"],
])("values that are %i seconds old: %s", (age, expected) => {
  render(<LastUpdatedComponent isOnline isPolling={false} refreshFinishedAt={Date.now() - age * 1000} />);
  expect(document.body.textContent).toBe(expected);
});

test("values are known to be old as soon as a read fails on the next morning", () => {
  const evening = Date.now();
  const draw = (isPolling: boolean) => (
    <LastUpdatedComponent isOnline isPolling={isPolling} refreshFinishedAt={evening} />
  );
  const { rerender } = render(draw(false));
  // Timers stand still while the phone sleeps.
  vi.setSystemTime(evening + 9 * HOUR * 1000);
  // Polling that starts and stops while `refreshFinishedAt` stays the same stands for a failed
  // read. No timer has fired since the evening, so the new age has to come from these two draws.
  rerender(draw(true));
  rerender(draw(false));
  expect(document.body.textContent).toBe("Updated 9 hours ago");
});

test("a home that was never read isn't called fresh", () => {
  render(<LastUpdatedComponent isOnline isPolling={false} />);
  expect(document.body.textContent).toBe("Not updated yet");
});

test("the age grows by itself, and gives way to what is going on", () => {
  const loadedAt = Date.now();
  const draw = (isOnline: boolean, isPolling: boolean) => (
    <LastUpdatedComponent isOnline={isOnline} isPolling={isPolling} refreshFinishedAt={loadedAt} />
  );
  const { rerender } = render(draw(true, false));
  // Nothing is drawn anew from outside here: the component's own timer has to change the text.
  wait(60_000);
  expect(document.body.textContent).toBe("Updated 1 minute ago");
  rerender(draw(true, true));
  expect(document.body.textContent).toBe("Updating…");
  // Offline and polling both hold now, which shows that being offline wins.
  rerender(draw(false, true));
  expect(document.body.textContent).toBe("You're offline");
});
