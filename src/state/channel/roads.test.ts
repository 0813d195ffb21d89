import { beforeEach, expect, it } from "vitest";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { getWebsocketSupportedForNodes, ifWebsocketReadyElse } from "./roads";

const node = (id: string, hubId?: string): Node => ({
  id,
  nodeType: nodeClassType(id),
  featureAttributes: [],
  brokers: hubId
    ? { REMOTE: { inboundTopic: `hub/${hubId}/${id}/in`, outboundTopic: `hub/${hubId}/${id}/out` } }
    : undefined,
});

let store: TestStore;
beforeEach(() => {
  store = createTestStore();
});

it("serves the nodes of the connected hub, and no camera", async () => {
  const nodes = [node("lamp", "hub"), node("camera", "hub"), node("plug", "hub2"), node("charger")];
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.goTo("home");
  store.signIn();
  store.setChannel(true);
  const answer = () => getWebsocketSupportedForNodes(store.getState(), [...nodes.map(({ id }) => id), "no"]);
  await expect.poll(answer).toEqual({ lamp: true, camera: false, plug: false, charger: false, no: false });
});

it("chooses the road when an operation runs", () => {
  const take = ifWebsocketReadyElse(
    (change: string) => () => `${change} over the channel`,
    (change: string) => () => `${change} over HTTP`,
  );
  expect(store.dispatch(take("a"))).toBe("a over HTTP");
  store.setChannel(true);
  expect(store.dispatch(take("a"))).toBe("a over the channel");
  store.dispatch(receiveFeatureFlags({ RealTimeHubEnabled: false }));
  expect(store.dispatch(take("a"))).toBe("a over HTTP");
});
