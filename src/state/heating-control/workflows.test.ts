import { runSaga } from "redux-saga";
import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import {
  changeProductMode,
  requestChangeProductMode,
  setBoostHeatingTakeEvery,
  stopBoostHeatingTakeEvery,
} from "@/state/products/actions";
import { getProductItemById, getStateForProduct } from "@/state/products/selectors";
import {
  changeProductModeSaga,
  requestChangeProductModeSaga,
  setBoostHeatingSaga,
  stopBoostHeatingSaga,
} from "./workflows";

const sagas: Record<string, (action: never) => Generator> = {
  [changeProductMode.type]: changeProductModeSaga,
  [requestChangeProductMode.type]: requestChangeProductModeSaga,
  [setBoostHeatingTakeEvery.type]: setBoostHeatingSaga,
  [stopBoostHeatingTakeEvery.type]: stopBoostHeatingSaga,
};

let store: TestStore;

beforeEach(async () => {
  store = await openTestHome();
  store.setChannel(true);
});

/** Dispatches an action and waits for its workflow, and for that of the action that follows from it. */
async function dispatch(action: { type: string }): Promise<void> {
  store.dispatch(action);
  const followers: Promise<void>[] = [];
  const io = {
    getState: store.getState,
    dispatch(next: { type: string }) {
      if (typeof next !== "function" && sagas[next.type]) return followers.push(dispatch(next));
      return store.dispatch(next);
    },
  };
  await runSaga(io, sagas[action.type] as (action: unknown) => Generator, action).toPromise();
  await Promise.all(followers);
}

const ZONES = { heating: "zone1-heating", "hot water": "zone1-hot-water" };
const modeOf = (id: string) => getStateForProduct(store.getState(), { id })?.mode;

it.each(Object.entries(ZONES))("boosts %s, and returns to the mode before", async (_, productId) => {
  await dispatch(setBoostHeatingTakeEvery({ productId, duration: 30 }));
  expect(modeOf(productId)).toBe("BOOST");
  await dispatch(stopBoostHeatingTakeEvery({ productId }));
  expect(modeOf(productId)).toBe("MANUAL");
  expect(sendNodeUpdate).toHaveBeenCalledTimes(2);
});

it.each(Object.entries(ZONES))(
  "shows what %s holds when it refuses, and says so once",
  async (_, productId) => {
    vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
    await dispatch(changeProductMode({ productId, mode: "OFF" }));
    expect(modeOf(productId)).toBe("MANUAL");
    await dispatch(setBoostHeatingTakeEvery({ productId, duration: 30 }));
    expect(modeOf(productId)).toBe("MANUAL");
    expect(getAlertItems(store.getState())).toHaveLength(1);
  },
);

it("shows nothing but what the home holds once it has answered", async () => {
  const productId = ZONES["hot water"];
  const followWeek = changeProductMode({ productId, mode: "SCHEDULE" });
  await dispatch(followWeek);
  await dispatch(followWeek);
  expect(getProductItemById(store.getState(), { id: productId })).not.toHaveProperty("isUpdating");
});

it("sends nothing to stop a boost that has never run", async () => {
  await dispatch(stopBoostHeatingTakeEvery({ productId: ZONES.heating }));
  expect(sendNodeUpdate).not.toHaveBeenCalled();
  expect(modeOf(ZONES.heating)).toBe("MANUAL");
});
