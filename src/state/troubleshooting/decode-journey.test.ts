/*
 * Checks how a journey from the platform becomes states that can be run. `startJourney` sends raw
 * steps through `readJourney` and `decodeState` and starts a `Run` on the result; the tests then
 * send events and look at the state, its chat item and the actions called. The last test covers
 * bodies that `readJourney` turns down.
 */
import { expect, it, vi } from "vitest";
import { readJourney } from "@/api/troubleshooting";
import { Run } from "@/state/journeys/run-chart";
import { getMetadataFromMachineState } from "./chat-items";
import { decodeState } from "./decode-journey";

/**
 * `extraStates` are those a screen brings along, in the form that `decodeState` takes as its
 * second argument.
 */
const startJourney = (steps: unknown[], extraStates = {}) => {
  const journey = readJourney({ version: 2, steps });
  if (!journey) throw new Error("The journey can't be read");
  const actions = Object.fromEntries(["submit", "close", "setToSystemsCheck"].map((name) => [name, vi.fn()]));
  const chart = { id: "journey", context: { dispatch: null }, ...decodeState(journey, extraStates) };
  const run = new Run(chart, { actions });
  run.start();
  // `done` lists the called actions in the order of the names above, not in the order of the
  // calls.
  return { run, done: () => Object.keys(actions).filter((name) => actions[name]?.mock.calls.length) };
};

// An entry of `question` may be a string or an object with a text. As soon as `question` is there
// the result is a list, even if it is empty; without it the text stays a plain string.
it.each([
  [{ text: "One", question: ["Two", { text: "Three" }] }, ["One", "Two", "Three"]],
  [{ question: ["Two"] }, ["Two"]],
  [{ text: "One", question: [] }, ["One"]],
  [{ text: "One" }, "One"],
])("reads the texts of %j", (step, text) => {
  const { run } = startJourney([{ id: 1, tooltip: "", ...step }]);
  expect(getMetadataFromMachineState(run.getState())).toMatchObject({ id: 1, text, tooltip: undefined });
});

it("leads from step to step, also where a step is missing, broken or has a dot in its id", () => {
  const { run, done } = startJourney([
    {
      id: 1,
      text: "Start",
      next: [
        { answer: "On", step: "2.1", action: "setToSystemsCheck", trackingId: "on" },
        { answer: "Nowhere", step: 99 },
        { answer: "Good", action: "FEEDBACK_POSITIVE" },
        "no answer",
      ],
    },
    "no step",
    { id: "2.1", text: "End", next: [{ answer: "Done", action: "finish" }] },
  ]);
  // The bare string among the answers is left out. An answer without a step takes its action's
  // name for the transition, as "FEEDBACK_POSITIVE" does.
  expect(getMetadataFromMachineState(run.getState())?.answers).toEqual([
    { message: "On", transition: "step-2.1", trackingActionId: "on" },
    { message: "Nowhere", transition: "step-99" },
    { message: "Good", transition: "step-FEEDBACK_POSITIVE", icon: "THUMB_UP" },
  ]);
  // No step 99 exists, so the run notes the event but stays at step 1 and can still go on from
  // there.
  run.send("step-99");
  expect(run.getState()).toMatchObject({ name: "step-1", event: { type: "step-99" } });
  run.send("step-2.1");
  expect(run.getState()).toMatchObject({ name: "step-2.1", meta: { text: "End" } });
  expect(done()).toEqual(["setToSystemsCheck"]);
  run.send("step-finish");
  // "finish" calls both `submit` and `close` and leaves the run in its last step.
  // `setToSystemsCheck` was called earlier, on the way to step 2.1.
  expect(done()).toEqual(["submit", "close", "setToSystemsCheck"]);
  expect(run.getState().name).toBe("step-2.1");
});

// Both cases send the same event to a state of the same name; only the second journey defines that
// step, and its text must then replace the screen's.
it("falls back on the states of the screen, unless the journey has such a step itself", () => {
  const step = { id: 1, next: [{ answer: "Call", step: "call" }] };
  const extraStates = { "step-call": { meta: { text: "The screen's" } } };
  for (const [others, text] of [
    [[], "The screen's"],
    [[{ id: "call", text: "The journey's" }], "The journey's"],
  ] as const) {
    const { run } = startJourney([step, ...others], extraStates);
    run.send("step-call");
    expect(run.getState().meta).toMatchObject({ text });
  }
});

// The last body does have a step, so a filled list alone doesn't make a journey.
it.each([undefined, {}, { steps: [] }, { steps: [{ id: 2, text: "Two" }] }])(
  "takes %j for no journey",
  (body) => expect(readJourney(body)).toBeUndefined(),
);
