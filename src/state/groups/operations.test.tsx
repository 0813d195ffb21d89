import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { getInGroups, getNameForProduct } from "@/state/products/selectors";
import { generic } from "@/texts/feedback";
import { SimulatedHome } from "../../../simulator/simulated-home";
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

it("moves a light from one group to another", async () => {
  expect(await save(GROUP, LIGHTS, "Stairs")).toBe(true);
  expect(groupsOfLights()).toEqual([[GROUP], [GROUP], []]);
  expect(getNameForProduct(store.getState(), { id: GROUP })).toBe("Stairs");
  expect(store.platform.writeNode).toHaveBeenLastCalledWith(GROUP, {
    nodes: expect.arrayContaining([{ links: { consumers: ["hallway-light", "siren-light"] } }]),
  });
});

it.each([
  ["is refused", GROUP, LIGHTS],
  ["holds nothing", GROUP, []],
  ["is for a group that has gone", "gone", LIGHTS],
])("leaves all groups as they were when a change %s, and says so once", async (_, id, items) => {
  const before = groupsOfLights();
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  expect(await save(id, items, "")).toBe(false);
  expect(groupsOfLights()).toEqual(before);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});

it("says so when a new group isn't made after all", async () => {
  store.platform.answer.mockImplementation(async (request) =>
    Response.json({
      nodes: [request.startsWith("POST") ? { id: "reference" } : { creationRequest: { status: "FAILED" } }],
    }),
  );
  expect(await save(undefined, LIGHTS, "Stairs")).toBe(true);
  await vi.waitUntil(() => alerts().length > 0);
  expect(alerts()).toEqual([generic.UNEXPECTED_ERROR]);
});
