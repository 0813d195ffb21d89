import { afterEach, expect, it } from "vitest";
import { screenIds } from "./screen-ids";
import { defineScreens, isOpenToLinks, registerScreens, screens } from "./screen-table";

// Other tests ask the same table which pages the app has.
afterEach(() => {
  for (const id of [screenIds.boilerServiceUpsell, screenIds.evMyVehicle]) screens.delete(id);
});

const load = async () => () => null;
const loadStandIn = async () => () => null;

it("puts the real page in the place of its stand-in, whichever is listed first", () => {
  const real = defineScreens({ boilerServiceUpsell: { isOpenToLinks: false, load } });
  const standIns = defineScreens({
    boilerServiceUpsell: { isOpenToLinks: true, isStandIn: true, load: loadStandIn },
    evMyVehicle: { isOpenToLinks: true, isStandIn: true, load: loadStandIn },
  });
  for (const lists of [
    [real, standIns],
    [standIns, real],
  ]) {
    registerScreens(lists);
    expect(screens.get(screenIds.boilerServiceUpsell)).toBe(load);
    expect(isOpenToLinks(screenIds.boilerServiceUpsell)).toBe(false);
    expect(screens.get(screenIds.evMyVehicle)).toBe(loadStandIn);
  }
});

it("refuses two pages of one id", () => {
  const list = defineScreens({ boilerServiceUpsell: { isOpenToLinks: true, load } });
  expect(() => registerScreens([list, list])).toThrow("boilerServiceUpsell");
});
