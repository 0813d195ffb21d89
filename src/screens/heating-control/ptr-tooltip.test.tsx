import { act, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { parse } from "@/state/app-settings/use-app-settings";
import { PTRTooltip } from "./ptr-tooltip";

afterEach(() => void vi.useRealTimers());

test.each([
  ["True", true],
  ["12.5", 12.5],
  ["3 times", 3],
  ["abc", "abc"],
  [7, 7],
])("reads the kept value %s as %s", (kept, value) => {
  expect(parse(kept)).toBe(value);
});

test("shows the hint until it was on the screen for five seconds", () => {
  vi.useFakeTimers();
  const store = renderInHome(<PTRTooltip cookieKey="hint" />);
  expect(screen.queryByText("Pull down to update")).toBeNull();
  act(() => void store.dispatch(receiveAppSettings({})));
  expect(screen.getByText("Pull down to update")).toBeTruthy();
  act(() => void vi.advanceTimersByTime(4_999));
  expect(getAppSetting(store.getState(), "hint")).toBeUndefined();
  act(() => void vi.advanceTimersByTime(1));
  expect(getAppSetting(store.getState(), "hint")).toBe(true);
  expect(screen.queryByText("Pull down to update")).toBeNull();
});
