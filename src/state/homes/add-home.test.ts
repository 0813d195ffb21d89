import { expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore } from "@/state/nodes/test-store";
import { permissionsSagas } from "@/state/permissions/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { addHome } from "./actions";
import { getCurrentHome, getHomeItems, getIsAdding } from "./selectors";
import { homesSagas } from "./workflows";

it("makes one home of two presses, goes there and asks for the rights in it", async () => {
  const { platform, ...store } = createTestStore();
  store.goTo("home");
  platform.answer.mockImplementation(async (request) =>
    Response.json(request.endsWith("home/home") ? { id: "hut" } : {}),
  );
  await store.runWorkflow(startWatcherLists, [homesSagas, permissionsSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() =>
    expect(getCurrentHome(store.getState())).toEqual({ id: "hut", name: "Beach hut", type: "OWNER" }),
  );
  expect(getHomeItems(store.getState())).toHaveLength(2);
  const requests = platform.answer.mock.calls.map(([request]) => request);
  expect(requests.filter((request) => request.endsWith("home/home"))).toHaveLength(1);
  expect(requests).toContainEqual(expect.stringContaining("permission/document"));
});

it("tells that a home couldn't be added, and stays in the one that there is", async () => {
  const { platform, ...store } = createTestStore();
  store.goTo("home");
  platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  expect(getIsAdding(store.getState())).toBe(false);
  expect(getCurrentHome(store.getState())?.id).toBe("home");
});
