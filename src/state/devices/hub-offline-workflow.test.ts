import { expect, it, onTestFinished, vi } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { restartHub, updateHubOfflineBanner } from "./actions";
import { hubOfflineSagas } from "./hub-offline-workflow";

it("says once that the hub is offline, until it is back", async () => {
  const homeWith = (presence: string) =>
    testHome().map((node) => withAttributes(node, reported({ "physical_device_v1.presence": presence })));
  const store = await openTestHome(homeWith("PRESENT"));
  void store.runWorkflow(startWatcherLists, [hubOfflineSagas]);
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const shown = () => getAlertItems(store.getState()).map(({ id }) => id);
  const readHome = async (presence: string, seconds: number) => {
    store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: homeWith(presence) }));
    store.dispatch(refreshNodes());
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return shown();
  };
  // It may have been the phone's connection.
  expect([await readHome("ABSENT", 5), await readHome("PRESENT", 30)]).toEqual([[], []]);
  await readHome("ABSENT", 5);
  store.dispatch(updateHubOfflineBanner());
  expect([shown(), await readHome("PRESENT", 1)]).toEqual([["HUB_OFFLINE_ALERT"], []]);
  // That another home's hub restarts says nothing about this one.
  store.dispatch(restartHub({ id: "other-hub" }));
  expect(await readHome("ABSENT", 30)).toEqual(["HUB_OFFLINE_ALERT"]);
  expect(await readHome("PRESENT", 1)).toEqual([]);
  // The user has it restart.
  store.dispatch(restartHub({ id: "hub" }));
  expect([await readHome("ABSENT", 120), await readHome("ABSENT", 240)]).toEqual([[], ["HUB_OFFLINE_ALERT"]]);
});
