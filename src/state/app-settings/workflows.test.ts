import { expect, it, vi } from "vitest";
import { refreshedNodes } from "@/state/hub/actions";
import { setIsOnline } from "@/state/network/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { getAppSettings, setAppSettings } from "./actions";
import { getAppSetting, getUnsentAppSettings } from "./selectors";
import { appSettingsSagas } from "./workflows";

it("keeps changes that couldn't be written, whatever the account holds, and sends them when the home is back", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  const store = createTestStore();
  await store.runWorkflow(startWatcherLists, [appSettingsSagas]);
  const { answer } = store.platform;
  const written = () => answer.mock.calls.filter(([request]) => request.startsWith("POST"));

  store.dispatch(setIsOnline(false));
  store.dispatch(setAppSettings({ first: 1 }));
  store.dispatch(setIsOnline(true));
  answer.mockResolvedValueOnce(Response.json({ other: 3 }));
  answer.mockResolvedValueOnce(Response.json({}, { status: 500 }));
  store.dispatch(getAppSettings());
  await vi.waitUntil(() => answer.mock.calls.length === 2);
  expect([getAppSetting(store.getState(), "first"), getAppSetting(store.getState(), "other")]).toEqual([
    1, 3,
  ]);
  expect(written()).toEqual([]);

  answer.mockImplementation(async () => Response.json({ other: 4 }));
  store.dispatch(setAppSettings({ second: 2 }));
  store.dispatch(refreshedNodes());
  await vi.waitUntil(() => getUnsentAppSettings(store.getState()).isEmpty());
  expect(written()).toEqual([[expect.any(String), { other: 4, first: 1, second: 2 }]]);
});

it("keeps a change that the account has taken while an older answer was on its way", async () => {
  const store = createTestStore();
  await store.runWorkflow(startWatcherLists, [appSettingsSagas]);
  const { answer } = store.platform;
  let answerLate = (_: Response) => {};
  answer.mockReturnValueOnce(
    new Promise<Response>((resolve) => {
      answerLate = resolve;
    }),
  );
  let held: unknown = { seen: false, other: 3 };
  answer.mockImplementation(async (request, body) => {
    if (request.startsWith("POST")) held = body;
    return Response.json(held);
  });
  store.dispatch(getAppSettings());
  store.dispatch(setAppSettings({ seen: true }));
  await vi.waitUntil(() => getUnsentAppSettings(store.getState()).isEmpty());

  answerLate(Response.json({ seen: false, other: 3 }));
  await vi.waitUntil(() => getAppSetting(store.getState(), "other") === 3);
  expect(getAppSetting(store.getState(), "seen")).toBe(true);
});

it.each([["odd"], "odd"])("writes nothing over settings that it can't read: %j", async (stored) => {
  const store = createTestStore();
  await store.runWorkflow(startWatcherLists, [appSettingsSagas]);
  const { answer } = store.platform;
  answer.mockImplementation(async () => Response.json(stored));
  vi.spyOn(console, "warn").mockReturnValue();
  store.dispatch(setAppSettings({ first: 1 }));
  await vi.waitUntil(() => answer.mock.calls.length === 1);
  store.dispatch(refreshedNodes());
  await vi.waitUntil(() => answer.mock.calls.length === 2);
  expect(answer.mock.calls.map(([request]) => request.split(" ")[0])).toEqual(["GET", "GET"]);
  expect(getAppSetting(store.getState(), "first")).toBe(1);
});
