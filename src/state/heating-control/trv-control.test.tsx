import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { withAttributes } from "@/nodes/nodes-adapter";
import { linksReaders } from "@/nodes/readers";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { useJoinInstalledTRVsWithHeatingZone, useUpdateTrvControl } from "./trv-control";

const [first, second] = ["valve-1", "valve-2"];
const ownValve = { bindingGroupId: "trvs", boundNode: "trv" };
const boundTo = (boundNode: string) => ({ bindingGroupId: "trvbm", boundNode });
const heatOnDemand = { "autoboost_v1.autoBoostTargetHeatTemperature": 22 };

/** Two zones, of which the second can be boosted by valves, and two valve controls bound to the first. */
function homeWithValves(): Node[] {
  const nodes = testHome(2).map((node) =>
    node.id === "zone2-heating" ? withAttributes(node, reported(heatOnDemand)) : node,
  );
  const heating = nodes.find(({ id }) => id === "zone1-heating") as Node;
  const control = withAttributes(
    { ...heating, parentNodeId: "hub" },
    reported({
      "device_management_v1.productType": "TRV_GROUP",
      "links_v1.links": [ownValve, boundTo("zone1")],
    }),
  );
  return [...nodes, ...[first, second].map((id) => ({ ...control, id }))];
}

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(homeWithValves());
  store.setChannel(true);
});

function use<Operations>(useOperations: () => Operations): Operations {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(useOperations, { wrapper }).result.current;
}
const linksOf = (id: string) => linksReaders.links(selectNodeById(store.getState(), id)?.featureAttributes);

it("binds a valve to another zone and to none, and writes nothing for the zone that it has", async () => {
  const { updateTrvControl } = use(() => useUpdateTrvControl(first));
  await act(() => updateTrvControl({ zone: "zone1" }));
  expect(sendNodeUpdate).not.toHaveBeenCalled();
  await act(() => updateTrvControl({ zone: "zone2" }));
  expect(linksOf(first)).toEqual([ownValve, boundTo("zone2")]);
  await act(() => updateTrvControl({ zone: "" }));
  expect(linksOf(first)).toEqual([ownValve]);
});

it("joins new valves with the first zone that they can boost", async () => {
  const { joinTRVsWithZone } = use(() => useJoinInstalledTRVsWithHeatingZone([first, second]));
  expect(await act(() => joinTRVsWithZone())).toBe(true);
  expect([first, second].map(linksOf)).toEqual(Array(2).fill([ownValve, boundTo("zone2")]));
  expect(getAlertItems(store.getState())).toEqual([]);
});

it.each([
  ["refuses", second],
  ["isn't known yet", "gone"],
])("joins the other valves when one %s, and says so", async (_, other) => {
  vi.mocked(sendNodeUpdate).mockResolvedValueOnce().mockRejectedValueOnce(new Error("OFFLINE"));
  const { joinTRVsWithZone } = use(() => useJoinInstalledTRVsWithHeatingZone([other, first].toSorted()));
  expect(await act(() => joinTRVsWithZone())).toBe(true);
  expect(linksOf(first)).toEqual([ownValve, boundTo("zone2")]);
  expect(getAlertItems(store.getState()).map(({ id }) => id)).toEqual(["JOIN_ZONE_FAILURE"]);
});
