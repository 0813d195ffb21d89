import { expect, it, vi } from "vitest";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { fetchPermissions } from "./actions";
import { hasPermission, hasPermissionsDocument } from "./selectors";
import { permissionsSagas } from "./workflows";

it("asks for the rights again after the next good read of the account", async () => {
  const store = createTestStore();
  await store.runWorkflow(startWatcherLists, [permissionsSagas]);
  const { answer } = store.platform;
  answer.mockResolvedValueOnce(Response.json({}, { status: 500 }));
  store.dispatch(fetchPermissions());
  await vi.waitUntil(() => answer.mock.calls.length === 1);
  await new Promise((resolve) => setTimeout(resolve));
  expect(hasPermissionsDocument(store.getState())).toBe(false);

  answer.mockResolvedValueOnce(Response.json({ Version: 1, Permissions: ["key"] }));
  store.goTo("home");
  await vi.waitUntil(() => hasPermission(store.getState(), "key"));
});
