import { expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { rebootCamera, resetCamera } from "./actions";
import { cameraCommandMessages as messages } from "./messages";
import { cameraSagas } from "./workflows";

const HOST = "https://command.cameras.example";

it.each([
  [rebootCamera, "reboot", 202, messages.rebooting],
  [rebootCamera, "reboot", 409, messages.rebootFailed],
  [resetCamera, "reset", 202, messages.resetting],
  [resetCamera, "reset", 409, messages.resetFailed],
])("tells once how a command has begun (%#)", async (action, command, status, expected) => {
  const store = createTestStore();
  const platform = { vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "cameras.example" };
  connectSession({ ...session(), getPlatform: () => platform });
  store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
  void store.runWorkflow(startWatcherLists, [cameraSagas]);
  store.dispatch(action({ cameraId: "serial/1" }));
  await vi.waitFor(() => expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual([expected]));
  expect(store.platform.answer.mock.calls).toEqual([
    [`POST ${HOST}/v1/cameras/serial%2F1/commands`, { command }],
  ]);
});
