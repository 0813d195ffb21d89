import { expect, it } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { hubOfflineSagas } from "./hub-offline-workflow";

it("says once that the hub is offline, until it is back", async () => {
  const homeWith = (presence: string) =>
    testHome().map((node) => withAttributes(node, reported({ "physical_device_v1.presence": presence })));
  const store = await openTestHome(homeWith("PRESENT"));
  void store.runWorkflow(startWatcherLists, [hubOfflineSagas]);
  const shown = () => getAlertItems(store.getState()).map(({ id }) => id);
  const readHome = (presence: string) => {
    store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: homeWith(presence) }));
    store.dispatch(refreshNodes());
  };
  expect(shown()).toEqual([]);
  readHome("ABSENT");
  await expect.poll(shown).toEqual(["HUB_OFFLINE_ALERT"]);
  readHome("PRESENT");
  await expect.poll(shown).toEqual([]);
});
