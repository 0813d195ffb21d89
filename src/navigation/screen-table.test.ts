import { afterEach, expect, it } from "vitest";
import { screenIds } from "./screen-ids";
import { defineScreens, isOpenToLinks, registerScreens, screens } from "./screen-table";

// Other tests ask the same table which pages the app has.
afterEach(() => {
  for (const id of [screenIds.orders, screenIds.appointments]) screens.delete(id);
});

const load = async () => () => null;
const loadStandIn = async () => () => null;

it("puts the real page in the place of its stand-in, whichever is listed first", () => {
  const real = defineScreens({ orders: { isOpenToLinks: false, load } });
  const standIns = defineScreens({
    orders: { isOpenToLinks: true, isStandIn: true, load: loadStandIn },
    appointments: { isOpenToLinks: true, isStandIn: true, load: loadStandIn },
  });
  for (const lists of [
    [real, standIns],
    [standIns, real],
  ]) {
    registerScreens(lists);
    expect(screens.get(screenIds.orders)).toBe(load);
    expect(isOpenToLinks(screenIds.orders)).toBe(false);
    expect(screens.get(screenIds.appointments)).toBe(loadStandIn);
  }
});

it("refuses two pages of one id", () => {
  const list = defineScreens({ orders: { isOpenToLinks: true, load } });
  expect(() => registerScreens([list, list])).toThrow("orders");
});
