/*
 * Checks that a link gets single sign-on when scheme and host match the shop's, whatever its path.
 */
import { expect, it } from "vitest";
import { openOffer } from "./open-offer";

it.each([
  ["https://shop.example/plugs", true],
  ["https://shop.example.elsewhere.example/plugs", false],
  ["https://shop.example@elsewhere.example/plugs", false],
  ["http://shop.example/plugs", false],
  ["plugs", false],
])("%s learns who the user is: %s", (link, isKnown) => {
  // An action without `useSSO` counts as false.
  expect(openOffer(link, "https://shop.example/start").payload.useSSO ?? false).toBe(isKnown);
});
