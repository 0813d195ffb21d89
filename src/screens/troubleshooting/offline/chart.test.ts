/*
 * Plays the offline journey from its first step to its outcomes, with fake timers and a made-up
 * home. A fake dispatch answers reads from a list of devices that a test can alter while the
 * journey runs, and notes each request to open or close the hub for pairing. Smaller tables check
 * the hub's revision, the inactivity text and the reset instructions.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { DeviceItem } from "@/nodes/types";
import { isNetworkOnline } from "@/phone/network";
import { Run } from "@/state/journeys/run-chart";
import { putHubInPairing, readDevices } from "@/state/troubleshooting/actions";
import { withAnswer, withItem } from "@/state/troubleshooting/chat-items";
import { actions, heatingOfflineMachine, services } from "./chart";
import { getIsHubTavikV25 } from "./hub-revision";
import { getInactivityMetaData } from "./inactivity";
import { describeSteps } from "./steps";

const device = (id: string, model: string, online: boolean) =>
  ({ id, type: id, props: { model, online }, state: {} }) as unknown as DeviceItem;
const MINUTE = 60_000;

// The journey's ticks and reads come from intervals, so the fake clock must be in place before a
// journey starts.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A journey in a home whose devices the test sets. */
function begin(hubOnline: boolean, receiverOnline = true, thermostatOnline = true) {
  // Stands for what the devices really are. The journey learns of a change here only at its next
  // read.
  const home = [
    device("hub", "TAVIK2", hubOnline),
    device("receiver", "ZDW1", receiverOnline),
    device("thermostat", "QPX3b", thermostatOnline),
  ];
  const [hub, receiver, thermostat] = home;
  const pairing: boolean[] = [];
  const dispatch = vi.fn((action) => {
    // A copy is handed over, so a later change to the home can't slip into devices the journey has
    // already read.
    if (readDevices.match(action)) action.payload.resolve({ devices: [...home] });
    if (putHubInPairing.match(action)) {
      // True opens the hub for pairing and false closes it, in the order asked.
      pairing.push(action.payload.discovery);
      action.payload.resolve();
    }
  });
  // With the hub offline the journey starts knowing the hub alone; the other two devices reach it
  // with the first read.
  const chart = heatingOfflineMachine(hubOnline ? { hub, receiver, thermostat } : { hub });
  // The test's dispatch goes in through the context, while the actions and services are the real
  // ones.
  const run = new Run({ ...chart, context: { ...chart.context, dispatch } }, { actions, services });
  run.start();
  run.send("START_TROUBLESHOOTING");
  return {
    run,
    pairing,
    step: () => run.getState().name,
    send(...events: string[]) {
      for (const event of events) run.send(event);
      return run.getState().name;
    },
    bringBack(id: string) {
      const place = home.findIndex((other) => other.id === id);
      home[place] = device(id, String(home[place]?.props.model), true);
    },
  };
}

// Follows the longest way: lights, restart, a wait that runs out, seven network steps and a check
// that fails.
it("restarts hub and network when nothing else helps, and tells the desk what was tried", async () => {
  const { run, send, step } = begin(false);
  expect(send("YES", "NEXT")).toBe("H4_CHECK_STATUS_LIGHTS");
  const question = run.getState().meta as object;
  run.send("NEXT", { answers: withAnswer(withItem([], question), 2) });
  send("NEXT");
  await vi.advanceTimersByTimeAsync(MINUTE);
  // One minute of the two-minute wait has passed, which is half.
  expect(run.getState().context.percentage).toBeCloseTo(0.5);
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(step()).toBe("H55_NETWORK_RESTART_STEP_1");
  // Six times NEXT leads from network step 1 to step 7, which is left by PERFORM_SYSTEM_CHECK
  // instead.
  expect(send(...Array(6).fill("NEXT"), "PERFORM_SYSTEM_CHECK")).toBe("PERFORM_SYSTEM_CHECK");
  // Time away counts.
  run.send("APP_WAKES_FROM_NAP", { appBeenInactiveForMs: 2 * MINUTE });
  await vi.advanceTimersByTimeAsync(MINUTE + 2000);
  expect(step()).toBe("UNSUCCESSFUL_PAGE");
  expect(run.getState().context.salesForceChatTranscript).toMatch(
    /^Still offline.*Lights: Red\nHub: Tavik 2\n/s,
  );
});

it("waits for a hub also while the app is away, and looks once more before it gives up", async () => {
  const [back, off] = [begin(false), begin(false)] as const;
  for (const { run, send, bringBack } of [back, off]) {
    send("NO", "NEXT");
    if (run === back.run) bringBack("hub");
    // Five minutes away exceed the wait of two, yet the journey whose hub is back must not be
    // given up.
    run.send("APP_WAKES_FROM_NAP", { appBeenInactiveForMs: 5 * MINUTE });
  }
  await vi.advanceTimersByTimeAsync(20_000);
  expect(off.step()).toBe("H55_NETWORK_RESTART_STEP_1");
  // Either step is right, since the check may already have succeeded within these 20 seconds.
  expect(["PERFORM_SYSTEM_CHECK", "SUCCESS_PAGE"]).toContain(back.step());
});

it("calls no device offline while the phone itself has no network", async () => {
  const isOnline = vi.spyOn(isNetworkOnline, "get").mockReturnValue(false);
  const { send, step } = begin(false);
  expect(send("NO", "NEXT")).toBe("H6_WAIT_FOR_HUB");
  // Three minutes would be enough to end the wait, but without a network the ticks don't count.
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  expect(step()).toBe("H6_WAIT_FOR_HUB");
  isOnline.mockReturnValue(true);
  await vi.advanceTimersByTimeAsync(3 * MINUTE);
  expect(step()).toBe("H55_NETWORK_RESTART_STEP_1");
});

it("goes on as soon as a hub is back, and succeeds once it stays", async () => {
  const { send, step, bringBack } = begin(false);
  expect(send("NO", "NEXT")).toBe("H6_WAIT_FOR_HUB");
  bringBack("hub");
  await vi.advanceTimersByTimeAsync(10_000);
  expect(step()).toBe("PERFORM_SYSTEM_CHECK");
  await vi.advanceTimersByTimeAsync(10_000);
  expect(step()).toBe("SUCCESS_PAGE");
});

// Each row gives whether receiver and thermostat are online, the events sent after the start, and
// the step expected. In the last row nothing is offline, so the start alone leads to the check.
it.each([
  ["a receiver without power", [false, true], ["NO_LIGHT"], "R2_FUSE_SWITCH"],
  ["a receiver that works", [false, true], ["GREEN_LIGHT"], "T1_CHECK_DISPLAY"],
  ["a receiver that lacks its hub", [false, true], ["OTHER_LIGHT"], "RESET_AND_REPAIR"],
  ["an empty thermostat", [true, false], ["NO"], "T2_NEW_BATTERIES"],
  ["a thermostat that works", [true, false], ["YES"], "RESET_AND_REPAIR"],
  ["devices that have come back meanwhile", [true, true], [], "PERFORM_SYSTEM_CHECK"],
] as const)("knows what helps %s", (_, [receiver, thermostat], events, step) => {
  const journey = begin(true, receiver, thermostat);
  expect(journey.send(...events)).toBe(step);
  journey.run.leave();
});

it("holds the hub open only while devices are reset, however that ends", async () => {
  // The three end differently: in one the receiver comes back, one runs out of time, and one is
  // left halfway. Each must have opened the hub once and closed it once.
  const journeys = [begin(true, false), begin(true, false), begin(true, false)] as const;
  for (const { send } of journeys) send("OTHER_LIGHT");
  const [back, late, left] = journeys;
  expect(back.pairing).toEqual([true]);
  left.run.leave();
  back.bringBack("receiver");
  await vi.advanceTimersByTimeAsync(10_000);
  expect(back.step()).toBe("PERFORM_SYSTEM_CHECK");
  // Together with the 10 seconds before, this passes the two-minute limit.
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(late.step()).toBe("H5_RESTART");
  expect(journeys.map(({ pairing }) => pairing)).toEqual(Array(3).fill([true, false]));
});

// The first four rows set each end of the address range beside its neighbour just outside, so both
// ends count as inside. Colons may be left out, but dashes aren't accepted.
it.each([
  ["00:1C:2B:49:9D:30", true],
  ["001C2B58DF6F", true],
  ["00:1C:2B:49:9D:2F", false],
  ["001C2B58DF70", false],
  ["00-1C-2B-49-9D-30", false],
  ["", false],
])("tells a hub of revision 2.5 by its address %s: %s", (mac, isV25) =>
  expect(getIsHubTavikV25(mac)).toBe(isV25),
);

// The expected figure is the silence plus ten minutes: 90,000 ms are 1.5 minutes, which gives
// 11.5.
it.each([
  [300_000, 15],
  [90_000, 11.5],
])("says after %d ms of silence that the journey ends after %d minutes", (ms, minutes) =>
  expect(getInactivityMetaData(ms).text).toMatchObject({ values: { minutes } }),
);

it.each([
  ["QPX6b", /both buttons/],
  ["QPX2", /central heating button/],
  ["QPX3c", /menu and back buttons/],
])("tells how to reset a thermostat of the model %s", (model, way) => {
  const { RESET_AND_REPAIR } = describeSteps({ thermostat: device("thermostat", model, false) });
  // The text may be nested, so it is searched as one JSON string.
  expect(JSON.stringify(RESET_AND_REPAIR?.text)).toMatch(way);
});
