import { configureStore } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { beforeEach, expect, it, vi } from "vitest";
import type { ChannelConfig } from "@/channel/config";
import { connection } from "@/channel/connection";
import { nodeClassType } from "@/nodes/features";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { logOut, rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { rootReducer } from "@/state/root-reducer";
import { getWebsocketConnected } from "./selectors";
import { runChannel } from "./workflows";

const hub = (id: string): Node => ({
  id,
  nodeType: nodeClassType("hub"),
  brokers: { REMOTE: { inboundTopic: `hub/${id}/${id}/in`, outboundTopic: `hub/${id}/${id}/out` } },
  featureAttributes: [],
});

function startStore() {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(nodesApi.middleware, workflows),
  });
  workflows.run(runChannel);
  return {
    ...store,
    goTo: (homeId: string) =>
      store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: homeId, name: homeId }] } })),
    hold: (homeId: string, nodes: Node[]) =>
      store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", homeId, nodes)),
  };
}

const configOf = (start: number) => vi.mocked(connection.init).mock.calls[start]?.[0] as ChannelConfig;

beforeEach(() => {
  vi.spyOn(connection, "init").mockResolvedValue();
  vi.spyOn(connection, "disable").mockReturnValue();
});

it.each([
  { says: "is away", presence: "ABSENT", status: 200, isAway: true },
  { says: "is there", presence: "PRESENT", status: 200, isAway: false },
  { says: "it can't tell of", presence: "ABSENT", status: 500, isAway: false },
])("asks the platform about a silent hub that $says", async ({ presence, status, isAway }) => {
  const store = await openTestHome();
  store.runWorkflow(runChannel);
  await vi.waitFor(() => expect(connection.init).toHaveBeenCalled());
  const featureAttributes = reported({ "physical_device_v1.presence": presence });
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [{ ...hub("hub"), featureAttributes }] }, { status }),
  );
  expect(await configOf(0).isHubAway()).toBe(isAway);
});

it("keeps the channel to the current home's hub for as long as the user is signed in", async () => {
  const { dispatch, getState, goTo, hold } = startStore();
  dispatch(rehydrationCompletedWhenLoggedIn());
  goTo("home");
  await hold("cottage", [hub("old")]);
  await hold("home", [{ ...hub("hub"), brokers: undefined }]);
  expect(connection.init).not.toHaveBeenCalled();

  await hold("home", [hub("hub")]);
  await vi.waitFor(() => expect(configOf(0).hubNode.id).toBe("hub"));
  dispatch(receiveFeatureFlags({ RealTimeHubEnabled: true }));
  configOf(0).reportStatus({ isConnected: true, isDisabled: false, isOffline: false });
  expect(getWebsocketConnected(getState())).toBe(true);
  configOf(0).updateCachedData([{ id: "hub", change: (node) => node && { ...node, lastSeen: 5 } }]);
  expect(configOf(0).getNodes()[0]?.lastSeen).toBe(5);
  expect(connection.disable).not.toHaveBeenCalled();

  // A read that was on its way when a node went doesn't know it yet.
  configOf(0).removeProducts(["gone"]);
  await hold("home", [hub("hub"), hub("gone")]);
  expect(
    configOf(0)
      .getNodes()
      .map(({ id }) => id),
  ).toEqual(["hub"]);

  goTo("cottage");
  await vi.waitFor(() => expect(configOf(1).hubNode.id).toBe("old"));
  expect(connection.disable).toHaveBeenCalledTimes(1);

  dispatch(logOut());
  expect(connection.disable).toHaveBeenCalledTimes(2);
  expect(connection.disable).toHaveBeenLastCalledWith(true);
  expect(connection.init).toHaveBeenCalledTimes(2);
});
