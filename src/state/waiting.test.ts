import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { receiveNodesData, refreshedNodes } from "./hub/actions";
import { createTestStore } from "./nodes/test-store";
import { refreshHome, waitFor, waitUntil } from "./waiting";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Tells whether a workflow has ended, and its answer. */
function watch<Answer>(run: Promise<Answer>) {
  const seen: { answer?: Answer; hasEnded: boolean } = { hasEnded: false };
  void run.then((answer) => Object.assign(seen, { answer, hasEnded: true }));
  return async (passed = 0) => {
    await vi.advanceTimersByTimeAsync(passed);
    return seen;
  };
}

it("goes on with a refresh's end, or after ten seconds without one", async () => {
  const { runWorkflow, dispatch, platform } = createTestStore();
  platform.readAccount.mockReturnValue(new Promise(() => undefined));
  const first = watch(runWorkflow(refreshHome));
  expect((await first()).hasEnded).toBe(false);
  dispatch(refreshedNodes());
  expect((await first()).hasEnded).toBe(true);
  const second = watch(runWorkflow(refreshHome));
  expect((await second(9000)).hasEnded).toBe(false);
  expect((await second(1000)).hasEnded).toBe(true);
});

it("waits for the wanted action only, and answers nothing when it stays away", async () => {
  const { runWorkflow, dispatch } = createTestStore();
  const isMine = ({ payload }: ReturnType<typeof receiveNodesData>) => payload.homeId === "mine";
  const seen = watch(runWorkflow(() => waitFor(receiveNodesData, isMine)));
  dispatch(receiveNodesData({ homeId: "other" }));
  expect((await seen()).hasEnded).toBe(false);
  dispatch(receiveNodesData({ homeId: "mine" }));
  expect((await seen()).answer?.payload.homeId).toBe("mine");
  const vain = watch(runWorkflow(() => waitFor(receiveNodesData, isMine)));
  expect(await vain(10_000)).toEqual({ answer: undefined, hasEnded: true });
});

it("answers at once what is there already, and else the first wanted value", async () => {
  const { runWorkflow, dispatch } = createTestStore();
  const readCount = () =>
    waitUntil(
      (state) => state.hub.pollCount,
      (count) => count > 0,
    );
  const late = watch(runWorkflow(readCount));
  expect((await late()).hasEnded).toBe(false);
  dispatch(refreshedNodes());
  dispatch(refreshedNodes());
  expect((await late()).answer).toBe(1);
  expect((await watch(runWorkflow(readCount))()).answer).toBe(2);
});
