import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, it, onTestFinished, vi } from "vitest";
import { setIsOnline } from "@/state/network/actions";
import { openTestHome } from "./test-store";
import { useNodePoll } from "./use-node-poll";

it("reads a device again and again, but not without a network", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const store = await openTestHome([]);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(() => useNodePoll("meter", 10_000), { wrapper });
  const countReads = async () => {
    store.platform.readNodes.mockClear();
    await act(() => vi.advanceTimersByTimeAsync(35_000));
    return store.platform.readNodes.mock.calls.length;
  };
  expect(await countReads()).toBe(3);
  act(() => void store.dispatch(setIsOnline(false)));
  expect(await countReads()).toBe(0);
  act(() => void store.dispatch(setIsOnline(true)));
  expect(await countReads()).toBe(3);
});
