/*
 * Runs the whole screen against a test store with a faked read of the nodes, and checks the status
 * line, the folding lists and the masking of secrets.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Provider } from "react-redux";
import { beforeEach, expect, it } from "vitest";
import { nodeClassType, philipsHueBridge } from "@/nodes/features";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { WebsocketScreen } from "./websocket-screen";

/**
 * Holds three attributes, the count in "View Features (3)". The two of the bridge feature share a
 * sequenceId, so they open together.
 */
const bridge: Node = {
  id: "bridge",
  nodeType: nodeClassType("philips.hue.bridge"),
  featureAttributes: [
    ...reported({ "device_management_v1.productType": "PHILIPS_HUE_BRIDGE" }, 1),
    ...[
      { attribute: philipsHueBridge.USERNAME, value: "hue-key" },
      { attribute: "bridgeState", value: "UP" },
    ].map((attribute) => ({ ...attribute, featureType: philipsHueBridge.featureType, sequenceId: 1 })),
  ],
};
/**
 * With no attributes they have neither a product type nor a name, so they fall into "- (2)" and
 * are headed "(--)".
 */
const lamps = ["a", "b"].map((id): Node => ({ id, nodeType: "", featureAttributes: [] }));

let store: TestStore;
beforeEach(() => {
  store = createTestStore();
  store.goTo("home");
  render(
    <Provider store={store}>
      <WebsocketScreen />
    </Provider>,
  );
});

it("shows what the nodes hold, and none of their keys", async () => {
  // Set before signIn so that the read finds it. Each call builds a new Response, because a body
  // can be read only once.
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: [bridge, ...lamps] }));
  store.signIn();
  await screen.findByText("Connecting to hub");
  store.setChannel(true);
  await screen.findByText("All connected and ready to go!");

  // Takes the first match, since a label can occur more than once: both attributes of the bridge
  // feature are headed "philips_hue_bridge".
  const press = async (name: string) => userEvent.click((await screen.findAllByText(name))[0] as HTMLElement);
  await press("Node Status");
  await press("- (2)");
  expect(screen.getAllByText("(--)")).toHaveLength(2);
  await press("PHILIPS_HUE_BRIDGE (1)");
  // Opening the second type has closed the first, and the single bridge shows its details without
  // a header.
  expect(screen.queryByText("(--)")).toBeNull();
  screen.getByText("philips.hue.bridge");
  await press("View Features (3)");
  await press("philips_hue_bridge");
  // Each of the two stands below both headers of their feature.
  expect(screen.getAllByText('"UP"')).toHaveLength(2);
  // The quotes are part of the text, as the masked value goes through JSON.stringify.
  expect(screen.getAllByText('"***"')).toHaveLength(2);
  expect(document.body.textContent).not.toContain("hue-key");
});

// The channel is up before the read fails, which proves that the error outranks "connected". The
// details need no press, because their part is open from the start.
it("says that the nodes couldn't be read, whatever the channel does", async () => {
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
  store.setChannel(true);
  store.signIn();
  await screen.findByText("Couldn't load your nodes!");
  screen.getByText("Failed to load!");
});
