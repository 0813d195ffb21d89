import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { RequestResult } from "@/api/request";
import { connectSession, session } from "@/api/session-access";
import { linksEncoders } from "@/nodes/encoders";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { getStateForProduct } from "@/state/products/selectors";
import {
  askPlatform,
  commitAll,
  deleteDevice,
  deliverOnPresent,
  getDevices,
  patchProduct,
} from "./device-requests";
import { openTestHome, type TestStore } from "./test-store";

const ZONE = "zone1-heating";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
});
afterEach(() => void vi.useRealTimers());

it("has the platform change a product that no hub is there for, and takes back what it refuses", async () => {
  const target = () => getStateForProduct(store.getState(), { id: ZONE })?.target;
  const patch = (value: number) => store.runWorkflow(patchProduct, { target: value }, "heating", ZONE);
  const accepted = patch(21);
  expect(target()).toBe(21);
  expect(await accepted).toEqual([[{ target: 21 }], null]);
  expect(store.platform.answer).toHaveBeenCalledWith(`POST /nodes/heating/${ZONE}?homeId=home`, {
    target: 21,
  });

  store.platform.answer.mockResolvedValueOnce(Response.json({}, { status: 400 }));
  expect(await patch(25)).toEqual([null, expect.objectContaining({ alertRequested: true })]);
  expect(target()).toBe(21);
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("leaves to whoever tells of a refused change why it was refused", async () => {
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 403 }));
  const links = [{ boundNode: "a", bindingGroupId: "consumers" }];
  const payload = { id: ZONE, updates: [linksEncoders.links(links)] };
  const encode = () => [{ type: "NODE_UPDATE" as const, payload }];
  const [, error] = await store.runWorkflow(commitAll, encode, {}, "Refused", { isQuiet: true });
  expect(error).toMatchObject({ code: 403, alertRequested: false });
});

it("asks the home what has become of a change that the platform hasn't answered", async () => {
  const nodes = testHome().map((node) =>
    node.id === ZONE
      ? withAttributes(node, reported({ "heating_thermostat_v1.targetHeatTemperature": 25 }, 2000))
      : node,
  );
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.platform.answer.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  expect(await store.runWorkflow(patchProduct, { target: 25 }, "heating", ZONE)).toEqual([
    [{ target: 25 }],
    null,
  ]);
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("sends again to the home in which it was pressed, whichever home shows by then", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500 });
  const { answer } = store.platform;
  answer.mockImplementationOnce(async () => {
    connectSession({ ...session(), getCurrentHomeId: () => "other" });
    throw new TypeError("Failed to fetch");
  });
  await store.runWorkflow(patchProduct, { target: 25 }, "heating", ZONE);
  const requests = answer.mock.calls.map(([request]) => request);
  expect(requests).toEqual(Array(2).fill(`POST /nodes/heating/${ZONE}?homeId=home`));
});

it("changes a whole value as the phone knows it when the page goes before the home has told it", async () => {
  const links = [{ boundNode: "a", bindingGroupId: "consumers" }];
  const change = { id: ZONE, updates: [linksEncoders.links(links)] };
  let answer: () => void = () => undefined;
  store.platform.readNodes.mockReturnValue(
    new Promise((resolve) => (answer = () => resolve(Response.json({ nodes: testHome() })))),
  );
  const send = vi.fn(async (): Promise<RequestResult<unknown>> => [{}, null, new Response()]);
  const sent = store.dispatch(askPlatform([change], deliverOnPresent([change], testHome(), send)));
  await vi.waitFor(() => expect(store.platform.readNodes).toHaveBeenCalledWith(ZONE));
  expect(send).not.toHaveBeenCalled();
  window.dispatchEvent(new Event("pagehide"));
  expect(send.mock.calls).toEqual([[[change], "home"]]);
  window.dispatchEvent(new Event("pageshow"));
  answer();
  expect(await sent).toBeNull();
});

it("deletes several devices with one request", async () => {
  expect(await store.runWorkflow(deleteDevice, "a,b")).toEqual([["a", "b"], null]);
  expect(store.platform.answer).toHaveBeenCalledWith("DELETE /devices/a%2Cb?homeId=home", undefined);
});

it("reads the home again for its new devices, and gives up when that takes too long", async () => {
  const nodes = testHome().map((node, place) => ({ ...node, createdOn: place * 1000 }));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  const [devices] = await store.runWorkflow(getDevices, new Date(1000));
  expect(devices?.map(({ id }) => id)).toEqual(["zone1", "zone1-thermostat"]);

  vi.useFakeTimers();
  store.platform.readNodes.mockReturnValue(new Promise(() => {}));
  const answer = store.runWorkflow(getDevices);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toEqual([null, expect.any(Error)]);
});
