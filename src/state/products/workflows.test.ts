import { expect, it, vi } from "vitest";
import { heatingThermostatEncoders, mordellNodeUpdate } from "@/nodes/encoders";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { openTestCamera } from "@/state/cameras/test-camera";
import { nodesChanged } from "@/state/nodes/actions";
import { commit } from "@/state/nodes/commit";
import { changeNodes, refreshNodes66 } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { getProduct } from "./actions";
import { doesProductExist, getModeForProduct, getProductItems, getPropsForProduct } from "./selectors";
import { getProductSaga, getProductsSaga } from "./workflows";

const item = (id: string, rest = {}) => ({ id, type: "heating", props: {}, state: { mode: "OFF" }, ...rest });

it("shows the products that the platform lists, and groups only where the hub knows them", async () => {
  const store = await openTestHome();
  const ofNodes = ["zone1-heating", "zone1-hot-water"];
  store.platform.answer.mockResolvedValue(Response.json([item("a"), item("b", { isGroup: true })]));
  await store.runWorkflow(getProductsSaga);
  const ids = () => getProductItems(store.getState()).map(({ id }) => id);
  expect(ids()).toEqual([...ofNodes, "a"]);
  // The nodes know better what has gone again.
  await store.dispatch(refreshNodes66());
  await vi.waitFor(() => expect(ids()).toEqual(ofNodes));
});

it("shows products of which the platform tells little, and goes without what can't be read", async () => {
  const store = await openTestHome();
  const bare = { id: "a", type: "heating" };
  store.platform.answer.mockResolvedValue(Response.json([null, bare, { type: "heating" }, item("b")]));
  await store.runWorkflow(getProductsSaga);
  const ids = getProductItems(store.getState()).map(({ id }) => id);
  expect(ids).toEqual(["zone1-heating", "zone1-hot-water", "a", "b"]);
});

it("shows what the platform lists of a product whose node has told nothing since", async () => {
  const store = await openTestHome();
  const id = "zone1-heating";
  store.platform.answer.mockResolvedValue(Response.json([item(id)]));
  await store.runWorkflow(getProductsSaga);
  expect(getModeForProduct(store.getState(), { id })).toBe("OFF");

  // The platform may not know yet what the user has just asked for.
  const followWeek = mordellNodeUpdate(id, [heatingThermostatEncoders.operatingMode("SCHEDULE")]);
  void store.dispatch(commit([followWeek]));
  await store.runWorkflow(getProductsSaga);
  expect(getModeForProduct(store.getState(), { id })).toBe("SCHEDULE");
});

it("goes by the node where the platform lists a value of another kind, such as a number as text", async () => {
  const store = await openTestHome();
  const id = "zone1-heating";
  const told = getProductItems(store.getState()).find((product) => product.id === id);
  const props = { ...told?.props, temperature: "21", version: null };
  const state = { ...told?.state, mode: "OFF", schedule: { monday: [null] } };
  store.platform.answer.mockResolvedValue(Response.json([item(id, { sortOrder: "1", props, state })]));
  await store.runWorkflow(getProductsSaga);
  const shown = getProductItems(store.getState()).find((product) => product.id === id);
  expect(shown?.sortOrder).toBe(told?.sortOrder);
  expect(shown?.props).toMatchObject({ temperature: 19.5, zone: "zone1" });
  expect(shown?.props.version).toBeUndefined();
  expect(shown?.state).toMatchObject({ mode: "OFF", schedule: told?.state.schedule });
});

it("keeps what a camera's own service tells, of which the platform's list knows nothing", async () => {
  const { store, getState } = await openTestCamera();
  const listed = item("porch", { type: "corvelcamera", state: { name: "Porch" } });
  store.platform.answer.mockResolvedValue(Response.json([listed]));
  await store.runWorkflow(getProductsSaga);
  expect(getState()?.mode).toBe("ARMED");
});

it("shows what a zone's thermostat reports over what the platform has listed of its heating", async () => {
  const store = await openTestHome();
  const id = "zone1-heating";
  store.platform.answer.mockResolvedValue(Response.json([item(id, { props: { temperature: 21 } })]));
  await store.runWorkflow(getProductsSaga);
  const temperature = () => getPropsForProduct(store.getState(), { id })?.temperature;
  expect(temperature()).toBe(21);
  const cool = (node: Node) =>
    withReports(node, reported({ "temperature_sensor_v1.temperature": 17 }, Date.now()));
  store.dispatch(changeNodes("home", ["zone1-thermostat"], cool));
  expect(temperature()).toBe(17);
});

it("forgets a product that was read by itself once the home is read without it", async () => {
  const store = await openTestHome();
  store.platform.answer.mockResolvedValue(Response.json(item("gone")));
  await store.runWorkflow(getProductSaga, getProduct({ id: "gone" }));
  const isThere = () => doesProductExist(store.getState(), { id: "gone" });
  expect(isThere()).toBe(true);
  await store.dispatch(refreshNodes66());
  await vi.waitFor(() => expect(isThere()).toBe(false));
});

it("takes over a single product, but not another one in its place", async () => {
  const store = await openTestHome();
  const id = "zone1-heating";
  const modeAfterReading = async (answered: string) => {
    store.platform.answer.mockResolvedValue(Response.json(item(answered)));
    await store.runWorkflow(getProductSaga, getProduct({ id }));
    return getModeForProduct(store.getState(), { id });
  };
  expect(await modeAfterReading("other")).toBe("MANUAL");
  expect(await modeAfterReading(id)).toBe("OFF");

  // It holds until its own node tells something.
  const rename = (nodeId: string) =>
    changeNodes("home", [nodeId], (node) =>
      withReports(node, reported({ "device_management_v1.deviceName": "New" }, Date.now())),
    );
  const mode = () => getModeForProduct(store.getState(), { id });
  store.dispatch(rename("hub"));
  store.dispatch(nodesChanged());
  expect(mode()).toBe("OFF");
  store.dispatch(rename(id));
  expect(mode()).toBe("MANUAL");
});
