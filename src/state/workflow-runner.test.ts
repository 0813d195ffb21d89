import { createAction } from "@reduxjs/toolkit";
import { runSaga, stdChannel } from "redux-saga";
import { delay } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startWatcherLists, type Watcher, watchEvery, watchInTurn } from "./workflow-runner";

const act = createAction<string>("test/ACT");
const seen: string[] = [];

function run(...watchers: Watcher[]) {
  const channel = stdChannel();
  runSaga({ channel, dispatch: (action) => channel.put(action as never) }, startWatcherLists, [watchers]);
  return (payload: string) => channel.put(act(payload));
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  seen.splice(0);
});

it("goes on after a failing run, and leaves the other runs of the watcher alone", async () => {
  const send = run(
    watchEvery(act, function* ({ payload }) {
      if (payload === "bad") throw new Error("broken");
      yield* delay(10);
      seen.push(payload);
    }),
  );
  send("first");
  send("bad");
  send("last");
  await vi.advanceTimersByTimeAsync(10);
  expect(seen).toEqual(["first", "last"]);
});

it("starts a failed watcher again while the others go on", async () => {
  let starts = 0;
  const send = run(
    // biome-ignore lint/correctness/useYield: fails before it waits for anything
    function* () {
      starts += 1;
      throw new Error("broken");
    },
    watchEvery(act, function* ({ payload }) {
      yield* delay(0);
      seen.push(payload);
    }),
  );
  send("a");
  await vi.advanceTimersByTimeAsync(2500);
  expect(starts).toBe(3);
  expect(seen).toEqual(["a"]);
});

it("runs one after the other where the order counts", async () => {
  const send = run(
    watchInTurn(act, function* ({ payload }) {
      yield* delay(payload === "slow" ? 100 : 1);
      seen.push(payload);
    }),
  );
  send("slow");
  send("quick");
  await vi.advanceTimersByTimeAsync(200);
  expect(seen).toEqual(["slow", "quick"]);
});
