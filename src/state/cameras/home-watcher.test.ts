/*
 * Runs the camera watcher against a test service whose mode turns from ARMED to PRIVACY at or
 * shortly after the scheduled minute, and expects the store to follow within seconds.
 */
import { afterEach, expect, it, vi } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { startWatcherLists } from "@/state/workflow-runner";
import cameraHomeSagas from "./home-watcher";
import { openTestCamera } from "./test-camera";

/** A Monday in summer. */
const EVENING = Date.parse("2024-07-01T17:59:00+02:00");
const MINUTE = 60_000;

afterEach(() => {
  resetClock();
  vi.useRealTimers();
});

it.each([
  ["at once", 0],
  ["a little later", 1500],
])(
  "shows within moments what a camera's week has changed, if the service hears of it %s",
  async (_, delay) => {
    moveClock(EVENING, 0);
    const schedule = [
      { dayIndex: 1, time: "08:00", state: "ARMED" },
      { dayIndex: 1, time: "18:00", state: "PRIVACY" },
    ];
    const { store, service, getState } = await openTestCamera({ schedule });
    // Timers are faked only after the camera was opened; from here the watcher's pauses pass only
    // as the test advances them.
    vi.useFakeTimers();
    void store.runWorkflow(startWatcherLists, [cameraHomeSagas]);
    await vi.advanceTimersByTimeAsync(3000);
    expect(getState()?.mode).toBe("ARMED");

    moveClock(EVENING + MINUTE, 0);
    // With 1500 the first read still finds ARMED, so a repeated one must catch the change.
    setTimeout(() => Object.assign(service.settings, { mode: "PRIVACY" }), delay);
    await vi.advanceTimersByTimeAsync(delay + 3000);
    expect(getState()?.mode).toBe("PRIVACY");
  },
);
