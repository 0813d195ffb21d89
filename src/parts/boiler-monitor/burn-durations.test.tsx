import { act } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { renderOnScreen } from "@/components/test-home";
import { boilerUsageSagas } from "@/state/boiler-monitor/workflows";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { BurnDurations } from "./burn-durations";

it("goes on trying while each read fails as the last one did", async () => {
  const store = await openTestHome([]);
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  const { answer } = store.platform;
  answer.mockClear().mockImplementation(async () => Response.json({}, { status: 500 }));
  void store.runWorkflow(startWatcherLists, [boilerUsageSagas]);
  vi.useFakeTimers({ shouldAdvanceTime: true });
  renderOnScreen(store, <BurnDurations id="monitor" />);
  await act(() => vi.advanceTimersByTimeAsync(5500));
  expect(answer).toHaveBeenCalledTimes(2);
  await act(() => vi.advanceTimersByTimeAsync(10_500));
  expect(answer).toHaveBeenCalledTimes(3);
  vi.useRealTimers();
});
