import { expect, it } from "vitest";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { disableSecurityLiteForDevice, modifyDeviceState } from "./devices/actions";
import { getDeviceById } from "./devices/selectors";
import { changeNodes } from "./nodes/nodes-api";
import { openTestHome } from "./nodes/test-store";
import { modifyProductState, undoProductChange } from "./products/actions";
import { getProductItemById } from "./products/selectors";

it("shows a change of the user's on top of what the home holds now, though the lists follow only later", async () => {
  const { dispatch, getState } = await openTestHome();
  const product = () => getProductItemById(getState(), { id: "zone1-heating" });
  const device = (id: string) => getDeviceById(getState(), { id });
  const isAway = { "physical_device_v1.presence": "ABSENT" };
  const leave = changeNodes("home", ["hub", "zone1", "zone1-thermostat", "zone1-heating"], (node) =>
    withReports(node, reported(isAway, Date.now())),
  );
  dispatch(leave);
  const before = product();

  const change = modifyProductState({ productId: "zone1-heating", productStateChanges: { name: "Attic" } });
  dispatch(change);
  expect(product()).toMatchObject({ state: { name: "Attic" }, props: { online: false } });
  dispatch(undoProductChange(change.type));
  expect(product()).toEqual(before);

  dispatch(modifyDeviceState({ deviceId: "hub", deviceStateChanges: { name: "Cellar" } }));
  expect(device("hub")).toMatchObject({ state: { name: "Cellar" }, props: { online: false } });
  dispatch(disableSecurityLiteForDevice({ id: "zone1-thermostat" }));
  expect(device("zone1-thermostat")?.props).toMatchObject({ isSecurityLite: false, online: false });
});
