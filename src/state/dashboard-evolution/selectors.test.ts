import { beforeEach, expect, test } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { largeHome } from "../../../simulator/large-home";
import { setGroupOrder, setItemOrder } from "./actions";
import { getDashboardSections, getGroupOrder, getItemOrder, getProductNodeCards } from "./selectors";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(largeHome(1));
});

const report = (id: string, values: Record<string, unknown>) =>
  store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values, 2000))));
const namesOfCards = () => getProductNodeCards(store.getState()).map(({ name }) => name);

test("heating comes first, then hot water, then what else there is of a kind by name", () => {
  expect(namesOfCards().slice(0, 8)).toEqual([
    "Annexe",
    "Downstairs",
    "Upstairs",
    "Hot Water",
    "Bedroom",
    "Kitchen",
    "Study",
    "Boiler monitor",
  ]);
});

test("receivers, the members of groups and what can't be controlled have no card", () => {
  const ids = getProductNodeCards(store.getState()).map(({ id }) => id);
  expect(ids).toEqual(expect.arrayContaining(["annexe-thermostat", "upstairs-lights", "kitchen-light"]));
  for (const id of ["downstairs-receiver", "bedroom-light", "kitchen-valve", "attic-plug"]) {
    expect(ids).not.toContain(id);
  }
});

test("the list stays the same object until a card comes, goes or has another name", () => {
  const before = getDashboardSections(store.getState());
  report("kitchen-light", { "on_off_device_v1.mode": "ON" });
  expect(getDashboardSections(store.getState())).toBe(before);
  report("kitchen-light", { "lifecycle_state_v1.lifeCycleState": "DELETED" });
  expect(namesOfCards()).not.toContain("kitchen-light");
  expect(getDashboardSections(store.getState())[0]?.data).toHaveLength((before[0]?.data.length ?? 0) - 1);
});

test("each order is replaced as a whole", () => {
  expect(getGroupOrder({})).toEqual({ PRODUCTS: 0 });
  store.dispatch(setGroupOrder({ OTHERS: 1 }));
  store.dispatch(setItemOrder({ lamp: 2 }));
  expect(getGroupOrder(store.getState())).toEqual({ OTHERS: 1 });
  expect(getItemOrder(store.getState())).toEqual({ lamp: 2 });
});
