import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { Run } from "@/state/journeys/run-chart";
import { evTroubleshootingMachine, machineActions } from "./chart";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const NEXT = "NEXT_WITHOUT_NAVIGATION";
const CONTACT = "NEXT_AND_TRACK";

function begin(chargerStatus: string, startFromHelp = false) {
  const context = { ...evTroubleshootingMachine.context, chargerStatus, startFromHelp };
  const run = new Run({ ...evTroubleshootingMachine, context }, { actions: machineActions });
  run.start();
  run.send("YES");
  const intro = run.getState().name;
  vi.advanceTimersByTime(4000);
  const follow = (...events: (string | number)[]) =>
    events.map((event) => {
      if (typeof event === "number") vi.advanceTimersByTime(event);
      else run.send(event);
      return run.getState().name;
    });
  return { run, intro, follow };
}

it.each([
  ["OFFLINE", ["NO", "NO"], ["ABLE_NOW", "NEED_TO_BE_HOME"]],
  ["OFFLINE", ["NO", "YES", "NO"], ["ABLE_NOW", "CHECK_POWER_HOME", "NO_POWER_AT_HOME"]],
  [
    "FAULTED",
    ["YES", "YES", NEXT, 30_000, "NO", NEXT, NEXT, 300_000, CONTACT, "NO"],
    [
      ...["CHECK_POWER_HOME", "UNPLUG_CABLE", "WAIT_30S", "UNPLUG_CABLE_DONE", "REBOOT_CHARGER"],
      ...["GO_TO_FUSEBOX_IMG", "WAIT_5M", "CUSTOMER_SERVICE_FAULT", "CUSTOMER_SERVICE"],
      "CUSTOMER_SERVICE_FAULT",
    ],
  ],
  [
    "OFFLINE",
    ["YES", "YES", "NO", NEXT, "NO", NEXT, "NO", CONTACT, "NO"],
    [
      ...["CHECK_POWER_HOME", "CHECK_POWER_1", "GO_TO_FUSEBOX_1", "CHECK_POWER_2", "GO_TO_FUSEBOX_2"],
      ...["CHECK_POWER_3", "CUSTOMER_SERVICE_COPY", "CUSTOMER_SERVICE", "CUSTOMER_SERVICE_COPY"],
    ],
  ],
  [
    "OFFLINE",
    ["YES", "YES", "YES", "YES"],
    ["CHECK_POWER_HOME", "CHECK_POWER_1", "HAS_POWER_1", "HELP_SUCCESS"],
  ],
])("leads a charger that is %s through %j", (status, events, steps) => {
  const { follow } = begin(status);
  expect(follow(...events)).toEqual(steps);
});

it("greets those who come from the help in their own way, and ends from anywhere", () => {
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  expect(begin("OFFLINE").intro).toBe("INTRO");
  const { intro, run } = begin("OFFLINE", true);
  expect(intro).toBe("INTRO_FROM_HELP");
  run.send("EXIT");
  expect(run.getState().isDone).toBe(true);
  expect(pop).toHaveBeenCalledOnce();
});
