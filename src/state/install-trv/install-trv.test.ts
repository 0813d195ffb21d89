/*
 * Checks the state of the valve installation through a store opened on a simulated home. Actions
 * are dispatched as the pages would do it, and the outcome is read through the selectors or from
 * the `installTrv` slice. Each test gets a new store, so no search carries over.
 */
import { beforeEach, expect, it } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getDeviceById } from "@/state/devices/selectors";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import * as selectors from "./selectors";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
});
/**
 * Puts devices of the test home into the state as if a search had found them. An id without a
 * device is dropped, since `flatMap` flattens the empty array.
 */
const find = (...ids: string[]) =>
  store.dispatch(
    actions.setDiscoveredDevices({
      devices: ids.flatMap((id) => getDeviceById(store.getState(), { id }) ?? []),
    }),
  );

it("tells the new valves from other devices, under the names that they have by now", () => {
  find("keypad", "study-valve", "spare-valve");
  const name = { "device_management_v1.deviceName": "Attic" };
  // The rename comes after the search, so the name expected below can't be a copy made when the
  // valve was found.
  store.dispatch(
    changeNodes("home", ["study-valve"], (node) => withAttributes(node, reported(name, Date.now()))),
  );
  const state = store.getState();
  expect(selectors.getDiscoveredTRVs(state).map(({ id }) => id)).toEqual(["study-valve", "spare-valve"]);
  expect(selectors.getFirstInstalledTRVName(state)).toBe("Attic");
  expect(selectors.getNewlyInstalledTRVProductIds(state)).toEqual(["study-valve-control"]);
});

it("offers the zones that can heat on demand, by the ids that links hold", () => {
  expect(selectors.getLinkableHeatingZones(store.getState())).toEqual([
    { id: "downstairs-receiver", name: "Downstairs" },
    { id: "upstairs-receiver", name: "Upstairs" },
  ]);
});

it("lets no device of the last search hide the next one, and keeps why a search has failed", () => {
  const read = () => store.getState().installTrv;
  find("study-valve");
  store.dispatch(actions.stopDiscovery({ errorMessage: "No hub" }));
  expect(read()).toMatchObject({ isDiscoveringDevices: false, discoveryError: "No hub" });
  // Starts again without clearing anything first: the new search itself has to empty the devices.
  store.dispatch(
    actions.startDiscovery(
      () => {},
      () => {},
    ),
  );
  expect(read()).toMatchObject({ isDiscoveringDevices: true, discoveredDevices: [] });
  store.dispatch(actions.stopDiscovery());
  // A stop without a message must leave no error from the earlier search.
  expect(read().discoveryError).toBeUndefined();
  store.dispatch(actions.hasFoundAllTRVControls());
  expect(read()).toMatchObject({ isSearchingForTRVControls: false, hasFoundAllTRVControls: true });
  store.dispatch(actions.endInstallation());
  expect(selectors.getHasFoundAllTRVControls(store.getState())).toBe(false);
});
