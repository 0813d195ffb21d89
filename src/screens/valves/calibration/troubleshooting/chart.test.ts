/*
 * Runs the troubleshooting chart without any screen, by sending it answers and checking the state
 * it ends in. begin builds a run with a mocked dispatch, through which the analytics events can be
 * read back. The tests follow answers to the causes they lead to, then cover calibrating again,
 * closing, and handing over to live chat.
 */
import { expect, it, vi } from "vitest";
import { Run } from "@/state/journeys/run-chart";
import type { ChatList } from "@/state/troubleshooting/chat-items";
import {
  type CalibrationContext,
  trvCalibrationTroubleshootingMachine as chart,
  machineActions,
} from "./chart";
import { messages } from "./messages";

/**
 * The context is a copy, so runs don't share changes to its fields. What a test passes is spread
 * last and wins over the defaults; passing another dispatch would leave tracked with nothing to
 * read.
 */
function begin(own: Partial<CalibrationContext> = {}) {
  const dispatch = vi.fn();
  const context = { ...chart.context, dispatch, ...own };
  const run = new Run({ ...chart, context }, { actions: machineActions });
  run.start();
  // Sends the answers in order and returns the name of the state after the last one.
  const answer = (...answers: string[]) => {
    for (const transition of answers) run.send(transition);
    return run.getState().name;
  };
  /** What analytics hear, with the cause where there is one. */
  const tracked = () =>
    dispatch.mock.calls.map(([{ payload }]) => payload.values?.eventAttributes.journey ?? payload.eventId);
  return { run, answer, tracked };
}

/**
 * Shared beginnings of the longer paths. Two times YES leads to the question about orientation,
 * and NEXT goes on from there to the one about oxidation.
 */
const [toOrientation, toOxidation] = [
  ["YES", "YES"],
  ["YES", "YES", "NEXT"],
];

// For example YES, YES, NEXT, NO, YES ends in DIAPHRAGM_ISSUE. Both ends with a stuck pin report
// the same cause, whether or not it came free, and NO_CAUSE reports nothing.
it.each([
  [["NO"], "HEATING_NOT_ACTIVE", ["Heating not active"]],
  [["YES", "NO", "YES"], "PIN_FREED", ["Valve pin stuck"]],
  [["YES", "NO", "NO"], "PIN_STAYS_STUCK", ["Valve pin stuck"]],
  [[...toOxidation, "YES"], "HAS_OXIDATION", ["Valve had oxidation"]],
  [[...toOxidation, "NO", "YES"], "DIAPHRAGM_ISSUE", ["Diaphragm issue"]],
  [[...toOxidation, "NO", "NO"], "NO_CAUSE", []],
])("goes from the answers %j to %s", (answers, end, causes) => {
  const { answer, tracked } = begin();
  expect(answer(...answers)).toBe(end);
  expect(tracked()).toEqual(causes);
});

it("takes a valve for wrongly mounted that has been told otherwise during the question", () => {
  // With hasTurned returning true, the same NEXT that otherwise leads to oxidation ends in
  // WRONG_ORIENTATION.
  const { answer, tracked } = begin({ hasTurned: () => true });
  expect(answer(...toOrientation, "NEXT")).toBe("WRONG_ORIENTATION");
  expect(tracked()).toEqual(["Wrong Orientation"]);
});

it("calibrates again once, and closes", () => {
  const [startCalibration, closeTroubleshooting] = [vi.fn(), vi.fn()];
  const { answer, tracked } = begin({ startCalibration, closeTroubleshooting });
  // CALIBRATE_AGAIN is sent twice on purpose: the second must neither start nor track anything. It
  // also still works after CLOSE, so closing doesn't end the run.
  answer("NO", "CLOSE", "CALIBRATE_AGAIN", "CALIBRATE_AGAIN");
  expect([closeTroubleshooting, startCalibration].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(tracked()).toEqual(["Heating not active", "closeTroubleshooting", "calibrateAgain"]);
});

// The user's locale affects only the button; the rest of what the chat receives is the same in
// each row.
it.each([
  [{ locale: "it-IT" }, "573SIMULATEDT03"],
  [{}, "573SIMULATEDT00"],
  [{ locale: "xx-XX" }, ""],
])("tells the support desk what was asked and answered, for a user with %j", (user, buttonId) => {
  const runLiveChat = vi.fn();
  const { run, answer } = begin({ type: "trv", model: "YVA001", user, runLiveChat });
  answer("YES", "NO", "NO");
  const yesOrNo = [{ message: messages.yes }, { message: messages.no }];
  // answer is an index into answers, so 0 gives Yes and 1 gives No. The third question has none
  // and must be missing from the transcript.
  const answers: ChatList = [
    { text: "On?", answers: yesOrNo, answer: 0 },
    { text: "Free?", answers: yesOrNo, answer: 1 },
    { text: "Not answered", answers: yesOrNo },
  ];
  run.send("CONTACT", { answers });
  expect(runLiveChat).toHaveBeenCalledExactlyOnceWith(
    {
      type: "trv",
      model: "YVA001",
      botMessage: "TRV Calibration: Your case is being reviewed by a Corvel helper",
      buttonId,
      canTSBeDone: true,
      transcript: "On? Yes\nFree? No",
    },
    { communityUrl: expect.stringMatching(/^article\//) },
  );
  // Asking for contact leaves the chart where it was, so the user still has the same result in
  // front of them.
  expect(run.getState().name).toBe("PIN_STAYS_STUCK");
});
