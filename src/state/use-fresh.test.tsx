import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { dateTimeInterval, pollApiStart } from "@/state/hub/actions";
import { setIsOnline } from "@/state/network/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { useFresh } from "./use-fresh";

const tickAt = (time: string) => dateTimeInterval(Date.parse(time));

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

async function open() {
  const store = await openTestHome([]);
  store.dispatch(tickAt("2024-07-01T21:30+01:00"));
  const read = vi.fn();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const page = renderHook((fresh: Parameters<typeof useFresh>[1]) => useFresh(read, fresh), { wrapper });
  return { store, read, page };
}

it("reads once for all that comes together", async () => {
  const { store, read, page } = await open();
  expect(read).toHaveBeenCalledTimes(1);
  act(() => {
    store.dispatch(pollApiStart());
    store.dispatch(tickAt("2024-07-02T08:00+01:00"));
    page.rerender({ subject: "today" });
  });
  expect(read).toHaveBeenCalledTimes(2);
  act(() => void store.dispatch(setIsOnline(false)));
  expect(read).toHaveBeenCalledTimes(2);
  act(() => void store.dispatch(setIsOnline(true)));
  expect(read).toHaveBeenCalledTimes(3);
});

it("tries again after failures, less and less often, and without a network not at all", async () => {
  const { store, read, page } = await open();
  const countAfter = (seconds: number) => {
    page.rerender({ failure: {} });
    act(() => void vi.advanceTimersByTime(seconds * 1000));
    return read.mock.calls.length;
  };
  expect([countAfter(4), countAfter(6), countAfter(6), countAfter(11)]).toEqual([1, 2, 2, 3]);
  act(() => void store.dispatch(setIsOnline(false)));
  expect(countAfter(60)).toBe(3);
  act(() => void store.dispatch(setIsOnline(true)));
  expect(countAfter(0)).toBe(4);
});
