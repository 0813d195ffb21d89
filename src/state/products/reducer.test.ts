import { afterEach, expect, it } from "vitest";
import type { ProductItem } from "@/nodes/types";
import { moveClock, resetClock } from "@/phone/clock";
import { receiveNodesData } from "@/state/hub/actions";
import * as actions from "./actions";
import { products } from "./reducer";

const NOW = Date.parse("2024-07-01T12:00:00Z");
const HOUR = 3_600_000;

const product = (
  type: string,
  state: ProductItem["state"],
  props: ProductItem["props"] = {},
): ProductItem => ({
  id: "a",
  type,
  sortOrder: 1,
  props,
  state,
});
const holding = (...productItems: ProductItem[]) =>
  products(undefined, receiveNodesData({ products: productItems }));
const [productId, defaultTargetTemperature] = ["a", 20];
const modeOf = (productType: string, mode: actions.ChosenMode, rest = {}) =>
  actions.requestChangeProductMode({ productId, mode, productType, defaultTargetTemperature, ...rest });

afterEach(resetClock);

it.each([
  [
    "a boost",
    product("heating", { mode: "MANUAL", target: 18 }),
    actions.setBoostHeatingTakeEvery({ productId, duration: 60 }),
    {
      props: { scheduleOverride: true, previous: { mode: "MANUAL", target: 18 } },
      state: { mode: "BOOST", status: "ON", boost: 60, boostEnd: expect.closeTo(NOW + HOUR, -3), target: 18 },
    },
  ],
  [
    "another boost, which returns to what was before the first",
    product("hotwater", { mode: "BOOST" }, { previous: { mode: "SCHEDULE", status: "OFF" } }),
    actions.setBoostHeatingTakeEvery({ productId, duration: 30 }),
    { props: { previous: { mode: "SCHEDULE", status: "OFF" } }, state: { boost: 30 } },
  ],
  [
    "the end of a boost",
    product(
      "heating",
      { mode: "BOOST", boost: 5 },
      { previous: { mode: "SCHEDULE", target: 18 }, working: true },
    ),
    actions.stopBoostHeatingTakeEvery({ productId, currentScheduledStatus: "ON" }),
    { props: { working: false }, state: { mode: "SCHEDULE", status: "ON", target: 18 } },
  ],
  [
    "the end of a boost whose record calls the target a status",
    product("heating", { mode: "BOOST", target: 22 }, { previous: { mode: "MANUAL", status: 18 } }),
    actions.stopBoostHeatingTakeEvery({ productId }),
    { state: { mode: "MANUAL", target: 18 } },
  ],
  [
    "the end of a boost that nobody remembers the beginning of",
    product("hotwater", { mode: "BOOST" }),
    actions.stopBoostHeatingTakeEvery({ productId }),
    { state: { mode: "OFF" } },
  ],
  ["heating off", product("heating", { target: 20 }), modeOf("heating", "OFF"), { state: { target: 7 } }],
  [
    "heating by hand",
    product("heating", { target: 7 }),
    modeOf("heating", "MANUAL", { cookieTarget: "21.5" }),
    { state: { target: 21.5 } },
  ],
  [
    "hot water by a week that has it on",
    product("hotwater", {}),
    modeOf("hotwater", "SCHEDULE", { currentSchedule: { value: { status: "ON" } } }),
    { state: { mode: "SCHEDULE", status: "ON" } },
  ],
])("shows %s at once, and takes it back", (_, before, action, expected) => {
  moveClock(NOW);
  const held = holding(before);
  const changed = products(held, action);
  expect(changed.productItems[0]).toMatchObject({ ...expected, isUpdating: true });
  expect(products(changed, actions.undoProductChange(action.type)).productItems).toEqual([before]);
});

it("takes back the change of the product that is named, unless the home has told since", () => {
  const zones = ["a", "b"].map((id) => ({ ...product("heating", { mode: "MANUAL", target: 18 }), id }));
  const boost = (id: string) => actions.setBoostHeatingTakeEvery({ productId: id, duration: 60 });
  const undo = actions.undoProductChange(boost("a").type, "a");
  const modes = (state: ReturnType<typeof products>) => state.productItems.map(({ state: { mode } }) => mode);
  const boosted = [boost("a"), boost("b")].reduce(products, holding(...zones));
  expect(modes(products(boosted, undo))).toEqual(["MANUAL", "BOOST"]);
  const told = products(
    boosted,
    receiveNodesData({ products: zones.map((zone) => ({ ...zone, state: { mode: "OFF" } })) }),
  );
  expect(modes(products(told, undo))).toEqual(["OFF", "OFF"]);
});
