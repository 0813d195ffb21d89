import { afterEach, expect, it } from "vitest";
import { screenIds } from "./screen-ids";
import { defineScreens, registerScreens, screens } from "./screen-table";

// Other tests ask the same table which pages the app has.
afterEach(() => {
  screens.delete(screenIds.boilerServiceUpsell);
});

const load = async () => () => null;

it("refuses two pages of one id", () => {
  const list = defineScreens({ boilerServiceUpsell: { isOpenToLinks: true, load } });
  expect(() => registerScreens([list, list])).toThrow("boilerServiceUpsell");
});
