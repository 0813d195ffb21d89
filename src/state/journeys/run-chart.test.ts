import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { log } from "@/log/log";
import { type Answers, byWorkflow, type Chart, type JourneyContext, lasting, update } from "./chart";
import { isIn, Run } from "./run-chart";

interface Context extends JourneyContext {
  found: number;
}

const LAMP: Chart<{ name: string }> = {
  id: "lamp",
  initial: "UNNAMED",
  context: { name: "" },
  states: {
    UNNAMED: {
      on: { NAME: { target: "NAMED", actions: [update((_, { name }) => ({ name })), "tell"] } },
      exit: "close",
    },
    NAMED: { on: { NEXT: "READY" } },
    READY: { type: "final" },
  },
};

const CHART: Chart<Context> = {
  id: "lamps",
  initial: "START",
  context: { dispatch: null, found: 0 },
  on: { QUIT: ".OVER" },
  states: {
    START: {
      on: { NEXT: { target: "ACTIVE", actions: ["first", update(({ found }) => ({ found: found + 1 }))] } },
    },
    ACTIVE: {
      initial: "SEARCH",
      entry: "enter",
      exit: "leave",
      states: {
        SEARCH: {
          meta: "searching",
          invoke: [
            { src: "DISCOVERY", onDone: { target: "LAMP", actions: "found" }, onError: "FAILED" },
            { src: "LIGHT" },
          ],
          after: { TIMEOUT: "FAILED" },
          on: { STAY: {}, BREAK: { actions: "fail" } },
        },
        LAMP: {
          invoke: {
            src: "SET_UP",
            id: "lamp",
            context: () => ({ name: "New" }),
            onDone: { target: "#lamps.OVER" },
          },
          on: { NAMED: { actions: "named" } },
        },
        FAILED: {
          always: { guard: ({ found }) => found > 1, target: "#lamps.OVER" },
          on: { RETRY: { target: "SEARCH", actions: update(({ found }) => ({ found: found + 1 })) } },
        },
      },
    },
    OVER: { type: "final" },
  },
};

let answers: Answers[];
let order: string[];

function open() {
  const note =
    (name: string) =>
    ({ found }: Context, _: unknown, { state }: { state: string }) =>
      order.push(`${name} ${found} ${state}`);
  const run = new Run<Context>(
    {
      ...CHART,
      context: {
        ...CHART.context,
        dispatch: (action) => answers.push((action as unknown as { answer: Answers }).answer),
      },
    },
    {
      actions: {
        ...Object.fromEntries(["first", "enter", "leave", "found"].map((name) => [name, note(name)])),
        named: (_, { name }) => order.push(`named ${name}`),
        fail: () => {
          throw new Error("broken");
        },
      },
      services: {
        DISCOVERY: byWorkflow((answer) => ({ type: "search", answer })),
        LIGHT: lasting(() => {
          order.push("light on");
          return () => order.push("light off");
        }),
        SET_UP: {
          chart: LAMP,
          implementations: {
            actions: {
              tell: ({ name }, _, { sendToParent }) => sendToParent("NAMED", { name }),
              close: () => order.push("closed"),
            },
          },
        },
      },
      delays: { TIMEOUT: 1000 },
    },
  );
  run.start();
  return run;
}

beforeEach(() => {
  vi.useFakeTimers();
  answers = [];
  order = [];
});
afterEach(() => {
  vi.useRealTimers();
});

const settle = () => vi.advanceTimersByTimeAsync(0);

test("changes the context first, then acts, then starts the services of the new state", () => {
  const run = open();
  run.send("NEXT");
  expect(order).toEqual(["first 1 SEARCH", "enter 1 SEARCH", "light on"]);
  expect(run.getState()).toMatchObject({
    value: "ACTIVE.SEARCH",
    meta: "searching",
    event: { type: "NEXT" },
  });
  expect(run.getPrevious()).toMatchObject({ value: "START", context: { found: 0 } });
});

test("passes an event over that the state doesn't take, and refuses one that no state names", () => {
  const run = open();
  run.send("RETRY");
  expect(run.getState().value).toBe("START");
  expect(() => run.send("NXET")).toThrow("knows the event NXET");
});

test("an answer counts only while its state lasts, and the run that has asked", async () => {
  const run = open();
  run.send("NEXT");
  await vi.advanceTimersByTimeAsync(1000);
  expect(run.getState().value).toBe("ACTIVE.FAILED");
  expect(order).toContain("light off");
  run.send("RETRY");
  answers[0]?.resolve("late");
  await settle();
  expect(run.getState().value).toBe("ACTIVE.SEARCH");

  run.leave();
  run.start();
  run.send("NEXT");
  answers[1]?.resolve();
  answers[1]?.send("QUIT");
  await settle();
  expect(run.getState()).toMatchObject({ value: "ACTIVE.SEARCH", context: { found: 1 } });
  answers[2]?.reject();
  await settle();
  expect(run.getState().value).toBe("ACTIVE.FAILED");
});

test("goes on after a failure of an action", () => {
  const event = vi.spyOn(log, "event").mockImplementation(() => undefined);
  const run = open();
  run.send("NEXT");
  run.send("BREAK");
  expect(event).toHaveBeenCalledOnce();
  run.send("QUIT");
  expect(run.getState()).toMatchObject({ value: "OVER", isDone: true });
});

test("tells of a step that leads nowhere", () => {
  const steps: string[] = [];
  const run = new Run<Context>(CHART, {}, { onStep: ({ event }) => steps.push(event?.type ?? "") });
  run.start();
  run.send("NEXT");
  run.send("STAY");
  run.send("RETRY");
  expect(steps.slice(1)).toEqual(["NEXT", "STAY"]);
});

test("shows its child, hears from it and ends with it", async () => {
  const run = open();
  const shown = vi.fn();
  run.subscribe(shown);
  run.send("NEXT");
  answers[0]?.resolve();
  await settle();
  const child = run.getState().children.lamp;
  expect(child?.state).toMatchObject({ value: "UNNAMED", context: { name: "New" } });
  expect(() => child?.send("RETRY")).toThrow("No state of lamp");

  shown.mockClear();
  child?.send("NAME", { name: "Desk" });
  expect(order).toContain("named Desk");
  expect(shown).toHaveBeenCalled();
  expect(run.getState().children.lamp?.state.value).toBe("NAMED");
  child?.send("NEXT");
  expect(run.getState()).toMatchObject({ value: "OVER", isDone: true, children: {} });
});

test("is left through the exit actions of all its states, a child's included", async () => {
  const run = open();
  run.send("NEXT");
  answers[0]?.resolve();
  await settle();
  order = [];
  run.leave();
  expect(order).toEqual(expect.arrayContaining(["closed", expect.stringMatching(/^leave/)]));
  run.send("QUIT");
  expect(run.getState().isDone).toBe(true);
});

test("begins in any state", () => {
  const run = new Run<Context>({ ...CHART, initial: "ACTIVE.FAILED" }, {});
  expect(run.getState().value).toBe("ACTIVE.FAILED");
  run.start();
  expect(isIn(run.getState(), "ACTIVE")).toBe(true);
  run.send("RETRY");
  expect(run.getState().value).toBe("ACTIVE.SEARCH");
});
