import { expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { onStartup } from "./start-up-workflows";

it("takes the configuration of the user's country also when the first read of the account fails", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  const store = createTestStore();
  store.platform.readAccount.mockResolvedValue(Response.json({}, { status: 500 }));
  const isReady = store.runWorkflow(onStartup, false);
  await vi.waitUntil(() => getAlertItems(store.getState()).length > 0);
  expect(getIconLocaleSuffix(store.getState())).toBe("UK");

  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "1", country: "IT" } } }));
  await isReady;
  expect(getIconLocaleSuffix(store.getState())).toBe("EU");
});
