/*
 * Runs the leak chart with its real effects and a mocked dispatch, and walks through it as a user
 * would, by the English labels of the answers. The helper begin starts a journey and returns ways
 * to answer and to read what was dispatched. The cases then check where a path ends, which status
 * it leaves, in what order things are saved, and how the chat is written down. Timers are faked
 * because one state moves on by itself and questions carry a time.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { FLOW_DETECTED, LEAK_DETECTED } from "@/state/event-logs/event-types";
import { Run } from "@/state/journeys/run-chart";
import { saveAnswers, updateLeakStatus } from "@/state/troubleshooting/actions";
import { type ChatItem, withAnswer } from "@/state/troubleshooting/chat-items";
import { machineActions } from "./actions";
import { chart, type LeakContext } from "./chart";
import { encodeQuestions } from "./encode-answers";

// Vitest treats a function returned from beforeEach as a clean-up, so void makes sure that nothing
// is returned.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Lays test values over the chart's context and sends START, so that a run begins at the first
 * question of the region that eventType selects.
 */
function begin(eventType: string, hasPlumbers = true) {
  const dispatch = vi.fn();
  // The spread makes a new object. The chart's context is shared by all cases and must stay as it
  // is.
  const context = { ...chart.context, dispatch, eventType, hasPlumbers, deviceId: "sensor", eventId: "7" };
  const run = new Run<LeakContext>({ ...chart, context }, { actions: machineActions });
  run.start();
  run.send("START");
  /** Gives the answers by their English labels. */
  const answer = (...labels: string[]) => {
    // Labels are given one after the other because the answers on offer are read again from the
    // state that the previous label led to.
    for (const label of labels) {
      const { answers = [] } = run.getState().meta as ChatItem;
      const chosen = answers.find(
        ({ message }) => (message as { defaultMessage: string }).defaultMessage === label,
      );
      // A label that is not on offer is sent as an event that no state knows, with the label in
      // its name, so a typing error in a case cannot pass for an answer.
      run.send(chosen?.transition ?? `There is no answer ${label}`);
    }
    return run.getState().name;
  };
  // Lists the dispatched actions in order, read afresh on each call, so later actions show up too.
  const told = () => dispatch.mock.calls.map(([action]) => action);
  return { run, answer, told };
}

const [drip, flow] = [LEAK_DETECTED, FLOW_DETECTED];
// Each row holds the event type, the labels, the last state and the status. The fourth, for
// instance, goes from the water question to the common high-flow causes, the water tanks, the
// valve and "fix it yourself", where "Ignore for now" ends in DONE with the high override. The
// drip rows have an extra question about a dripping tap, so "No" leads elsewhere there.
it.each([
  [flow, "Yes, Shower", "DONE", "USER_INTENDED_USAGE"],
  [drip, "Yes, Other", "OTHER", "USER_INTENDED_USAGE"],
  [flow, "No, Broken toilet mechanism, Fix it myself", "DONE", "LEAK_FIXED"],
  [flow, "No, None of the above, Yes, Yes, Ignore for now", "DONE", "USER_OVERRIDE_HIGH"],
  [drip, "No, Yes, Call a plumber", "CALL_PLUMBER", "USER_OVERRIDE_LOW"],
  [drip, "No, No, Leaking appliance or tap valve, Fix it myself", "DONE", "LEAK_FIXED"],
  [drip, "No, No, None of the above, No, No", "DONE", "USER_OVERRIDE_LOW"],
  [flow, "No, None of the above, Yes, No, Yes", "CALL_PLUMBER", "USER_OVERRIDE_HIGH"],
])("leads after %s and the answers %s to %s, with the status %s", (eventType, labels, end, status) => {
  const { run, answer } = begin(eventType);
  expect(answer(...labels.split(", "))).toBe(end);
  expect(run.getState().context.status).toBe(status);
});

it("recommends a local plumber where there is none to call", () => {
  // With hasPlumbers false the guard on CALL_PLUMBER fails, and the same answer takes the second
  // transition.
  const { run, answer } = begin(drip, false);
  expect(answer("No", "Yes", "Call a plumber")).toBe("CALL_LOCAL_PLUMBER");
  // That state has no answers and leaves by its timer, so the time advanced here must be at least
  // READING_TIME.
  vi.advanceTimersByTime(4000);
  expect(run.getState().name).toBe("DONE");
});

it("saves the answers and then the status, and leaves only once the sensor has it", () => {
  // Stands in for the navigation, so that leaving can be counted without a navigator.
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  const { run, answer, told } = begin(flow);
  // The last "Done" belongs to the DONE state, which saves the answers and then tells the sensor.
  answer("Yes", "Shower", "Done");
  const [saved, updated] = told();
  expect(saveAnswers.match(saved) && updateLeakStatus.match(updated)).toBe(true);
  expect(pop).not.toHaveBeenCalled();
  // Plays the sensor's failure: cancel sends NOT_SAVED, which brings the run from CLOSE back to
  // DONE.
  updated.payload.cancel();
  expect(run.getState()).toMatchObject({ name: "DONE", context: { isSaving: false } });
  // The second try dispatches both actions again, so the update is the last in the list. Its
  // callback sends CLOSE, and only that pops the page.
  answer("Done");
  told().at(-1).payload.callback();
  expect(pop).toHaveBeenCalledOnce();
});

it("writes down what was asked and answered in English", () => {
  const text = { id: "a", defaultMessage: "Was it this?" };
  const answers = [{ message: { id: "b", defaultMessage: "Yes" } }];
  // Fixes the clock before the question is answered, so that presented_at can be compared exactly.
  vi.setSystemTime("2024-07-01T10:00:00Z");
  // Answers with index 0, which is "Yes". The other two items below are typed by the user and
  // never pass through withAnswer.
  const [asked] = withAnswer([{ text, answers }], 0);
  // The ids follow the position in the list, from 0. Typed text counts as the answer, but an empty
  // one is left out, and items without a time get no presented_at. toEqual treats a missing field
  // and an undefined one alike.
  expect(
    encodeQuestions([asked as ChatItem, { text, userDefined: "A pond" }, { text, userDefined: "" }]),
  ).toEqual([
    {
      question_id: 0,
      question_text: "Was it this?",
      presented_at: "2024-07-01T10:00:00.000Z",
      answer_text: "Yes",
    },
    { question_id: 1, question_text: "Was it this?", answer_text: "A pond" },
    { question_id: 2, question_text: "Was it this?" },
  ]);
});
