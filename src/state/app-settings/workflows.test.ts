import { expect, it, vi } from "vitest";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { getAppSettings, setAppSettings } from "./actions";
import { getAppSetting } from "./selectors";
import { appSettingsSagas } from "./workflows";

it("keeps a change that couldn't be written, and sends it with the next one", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  const store = createTestStore();
  await store.runWorkflow(startWatcherLists, [appSettingsSagas]);
  const { answer } = store.platform;
  const written = () => answer.mock.calls.filter(([request]) => request.startsWith("POST"));

  answer.mockResolvedValueOnce(Response.json({}, { status: 500 }));
  store.dispatch(setAppSettings({ first: 1 }));
  await vi.waitUntil(() => answer.mock.calls.length === 1);
  // What the account holds doesn't undo it.
  answer.mockResolvedValueOnce(Response.json({ other: 3 }));
  store.dispatch(getAppSettings());
  await vi.waitUntil(() => getAppSetting(store.getState(), "other") === 3);
  expect(getAppSetting(store.getState(), "first")).toBe(1);
  expect(written()).toEqual([]);

  store.dispatch(setAppSettings({ second: 2 }));
  await vi.waitUntil(() => written().length > 0);
  expect(written()).toEqual([[expect.any(String), { first: 1, second: 2 }]]);
});
