import { expect, test } from "vitest";
import type { DeviceItem } from "@/nodes/types";
import { platformNow } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { tell } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import { qpxUpgradeBegun, type Upgrade } from "./actions";
import { getUnfinishedUpgrade } from "./selectors";

const HOUR = 3_600_000;
const thing = (id: string) =>
  ({ id, type: "boilermodule", sortOrder: 0, props: {}, state: {} }) as DeviceItem;

test.each<[string, string, Partial<Upgrade>, boolean]>([
  ["is offered while its receiver is in the home", "receiver", { begunAt: 0, hasJoined: true }, true],
  ["waits for a receiver that was reset", "hub", { begunAt: platformNow() - HOUR }, true],
  ["ends with a receiver that doesn't come back", "hub", { begunAt: platformNow() - 25 * HOUR }, false],
  ["ends with a receiver that was removed", "hub", { begunAt: platformNow(), hasJoined: true }, false],
])("an interrupted replacement %s", async (_, present, given, isOffered) => {
  const store = await openTestHome();
  const { dispatch, getState } = store;
  const homeId = getCurrentHomeId(getState());
  tell(store, { devices: [thing(present)] });
  const old = {
    thermostatId: "old",
    zone: "receiver",
    zoneName: "",
    heating: {},
    hotWater: {},
    quickActions: [],
  };
  dispatch(qpxUpgradeBegun({ homeId, begunAt: 0, ...old, ...given }));
  expect(getUnfinishedUpgrade(getState()) !== undefined).toBe(isOffered);
});
