import { act, render } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ScreenContext } from "@/navigation/screen-context";
import { moveClock, resetClock } from "@/phone/clock";
import { phoneProfile } from "@/phone/profile";
import { getFirstInstallTime } from "@/phone/store-review";
import { APP_RATING_SEEN_AT } from "@/state/app-settings/keys";
import { RatingPrompt } from "./rating-prompt";

const dispatch = vi.fn();
const facts = { showPrompt: true, checkInstallDate: true };
vi.mock("react-redux", () => ({
  useDispatch: () => dispatch,
  useSelector: (selector: () => unknown) => selector(),
}));
vi.mock("@/state/application/selectors", () => ({
  getShowAppRatingPrompt: () => facts.showPrompt,
  getAppRatingCheckFirstInstalledDate: () => facts.checkInstallDate,
}));

const DAY = 24 * 60 * 60 * 1000;
const android = phoneProfile.get();

const installedFor = async (days: number) => moveClock((await getFirstInstallTime()) + days * DAY + 1000);
const show = (isVisible = true) =>
  // Until the phone has told when the app was installed.
  act(async () => {
    render(
      <ScreenContext value={{ id: "home", key: 1, isVisible }}>
        <RatingPrompt analyticsMessage="dashboard.appRatingPrompt" />
      </ScreenContext>,
    );
  });
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const question = () => document.querySelector("dialog")?.getAttribute("aria-label");
const press = async (text: string) => {
  const buttons = [...document.querySelectorAll<HTMLButtonElement>("dialog button")];
  await act(async () => buttons.find(({ textContent }) => textContent === text)?.click());
};
const dispatched = () => dispatch.mock.calls.map(([{ type }]) => type.split("/").at(-1));

beforeEach(() => {
  vi.useFakeTimers();
  phoneProfile.set({ ...android, system: "android" });
  Object.assign(facts, { showPrompt: true, checkInstallDate: true });
  dispatch.mockClear();
});
afterEach(() => {
  document.querySelector("dialog")?.remove();
  vi.useRealTimers();
  resetClock();
});

test.each([
  ["an app of 13 days", 13, {}, true],
  ["a bad moment", 14, { showPrompt: false }, true],
  ["an install date that doesn't count", 14, { checkInstallDate: false }, true],
  ["a covered screen", 14, {}, false],
])("%s asks nothing", async (_, days, changed, isVisible) => {
  await installedFor(days);
  Object.assign(facts, changed);
  await show(isVisible);
  await wait(5000);
  expect(question()).toBeUndefined();
});

test("Android asks first, and an answer is recorded also when it is no", async () => {
  await installedFor(14);
  await show();
  await wait(1900);
  expect(question()).toBeUndefined();
  await wait(200);
  expect(question()).toBe("Enjoying Corvel?");
  await press("Cancel");
  expect(dispatched()).toEqual(["SET_APP_SETTINGS"]);
  expect(dispatch.mock.calls[0]?.[0].payload[APP_RATING_SEEN_AT]).toBeGreaterThan(0);
});

test("an iPhone rates at once, and the rating is reported once it has ended", async () => {
  phoneProfile.set({ ...android, system: "ios" });
  await installedFor(20);
  await show();
  await wait(2100);
  expect(question()).toBe("Rate this app");
  expect(dispatched()).toEqual([]);
  await press("Not now");
  expect(dispatched()).toEqual(["SET_APP_SETTINGS", "TRACK_ACTION"]);
});
