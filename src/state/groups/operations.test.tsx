import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { getAlertItems } from "@/state/alerts/selectors";
import { channelStatusChanged } from "@/state/channel/actions";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { getInGroups, getNameForProduct } from "@/state/products/selectors";
import { generic } from "@/texts/feedback";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { customisationErrors } from "./feedback-messages";
import { type GroupItem, useCreateOrUpdateGroup } from "./use-create-or-update-group";

const GROUP = "landing-lights";
const LIGHTS: GroupItem[] = [
  { id: "hallway-light", include: true },
  { id: "siren-light", include: true },
  { id: "kitchen-light", include: false },
];

let store: TestStore;

beforeEach(async () => {
  store = createTestStore();
  const nodes = new SimulatedHome().graph.all("elm-road");
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.goTo("home");
  store.signIn();
  await vi.waitUntil(() => store.getState().homes.state.home?.products.isLoaded);
});

/** Saves as the groups' editor does, and answers whether that has worked. */
async function save(id: string | undefined, items: GroupItem[], name: string) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useCreateOrUpdateGroup(id), { wrapper });
  await act(() => result.current.createGroup(items, name));
  return result.current.isSuccess;
}
const groupsOfLights = () => LIGHTS.map(({ id }) => getInGroups(store.getState(), { id }));
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

const requests = () =>
  store.platform.answer.mock.calls.filter(([request]) => request.includes("product-groups"));

it("moves a light from one group to another, by the platform's own address for groups", async () => {
  expect(await save(GROUP, LIGHTS, "Stairs")).toBe(true);
  expect(groupsOfLights()).toEqual([[GROUP], [GROUP], []]);
  expect(getNameForProduct(store.getState(), { id: GROUP })).toBe("Stairs");
  const body = { id: GROUP, name: "Stairs", consumers: ["hallway-light", "siren-light"] };
  expect(requests()).toEqual([[`PUT /product-groups/${GROUP}?homeId=home`, body]]);
  expect(store.platform.writeNode).not.toHaveBeenCalled();
});

it("keeps the member and the name that another phone has given a group meanwhile", async () => {
  const { graph } = new SimulatedHome();
  const links = ["siren-light", "kitchen-light"].map((boundNode) => ({
    bindingGroupId: "consumers",
    boundNode,
  }));
  graph.report(GROUP, toReport({ "links_v1.links": links, "device_management_v1.deviceName": "Stairs" }));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: graph.all("elm-road") }));
  expect(await save(GROUP, LIGHTS, "")).toBe(true);
  const consumers = ["siren-light", "kitchen-light", "hallway-light"];
  expect(requests()).toEqual([[`PUT /product-groups/${GROUP}?homeId=home`, { id: GROUP, consumers }]]);
});

it("makes a new group once, and finds it when the answer gets lost", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500 });
  const { graph } = new SimulatedHome();
  const group = graph.all("elm-road").find(({ id }) => id === GROUP);
  store.platform.answer.mockImplementation(async (request) => {
    if (!request.includes("product-groups")) return Response.json({ nodes: [{ id: "made" }] });
    const made = { ...group, id: "made" };
    store.platform.readNodes.mockImplementation(async () =>
      Response.json({ nodes: [...graph.all("elm-road"), made] }),
    );
    throw new TypeError("Failed to fetch");
  });
  expect(await save(undefined, LIGHTS, "Landing lights")).toBe(true);
  expect([requests().length, alerts()]).toEqual([1, []]);
  vi.useRealTimers();
});

it("has the hub do the same while it is connected", async () => {
  store.setChannel(true);
  store.dispatch(
    channelStatusChanged({ isConnected: true, isDisabled: false, isOffline: false, hubId: "elm-road-hub" }),
  );
  expect(await save(GROUP, LIGHTS, "Stairs")).toBe(true);
  expect(groupsOfLights()).toEqual([[GROUP], [GROUP], []]);
  expect(vi.mocked(sendNodeUpdate).mock.calls.map(([{ id }]) => id)).toContain(GROUP);
  expect(requests()).toEqual([]);
});

it.each([
  ["is refused", GROUP, LIGHTS, 400, generic.UNEXPECTED_ERROR],
  ["takes a light that another group has got", GROUP, LIGHTS, 409, customisationErrors.conflictStatusError],
  ["holds nothing", GROUP, [], 200, generic.UNEXPECTED_ERROR],
  ["is for a group that has gone", "gone", LIGHTS, 200, generic.UNEXPECTED_ERROR],
])(
  "leaves all groups as they were when a change %s, and says so once",
  async (_, id, items, status, text) => {
    const before = groupsOfLights();
    store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
    expect(await save(id, items, "")).toBe(false);
    expect(groupsOfLights()).toEqual(before);
    expect(alerts()).toEqual([text]);
  },
);

it("says so when a new group isn't made after all", async () => {
  store.platform.answer.mockImplementation(async (request) =>
    Response.json(
      request.startsWith("POST")
        ? { poll: "reference" }
        : { nodes: [{ creationRequest: { status: "FAILED" } }] },
    ),
  );
  expect(await save(undefined, LIGHTS, "Stairs")).toBe(true);
  await vi.waitUntil(() => alerts().length > 0);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});
