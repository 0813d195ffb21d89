/*
 * Compares the look chosen for several devices with the expected layout, source, resize mode and
 * background, as a list of four.
 */
import { expect, test } from "vitest";
import { theme } from "@/theme/theme";
import { chooseLook } from "./hero-screen-wizard";

const { white, chalk, slate } = theme.colors;
const pictures = {
  source: "phone.png",
  tabletLargePortraitSource: "tablet.png",
  tabletLargeLandscapeSource: "wide.png",
  tabletLargeLandscapeBackground: chalk,
};
/**
 * Plays the look of an earlier render. The phone and the upright tablet ignore it. The wide tablet
 * takes its contain, as the pictures name no mode, but not its slate, as they have a background of
 * their own.
 */
const turned = { isRowLayout: false, source: "last.png", resizeMode: "contain", background: slate } as const;

test.each([
  ["a phone", chooseLook("PHONE", pictures, turned), [false, "phone.png", "cover", white]],
  ["a tablet", chooseLook("TABLET_MEDIUM", pictures, turned), [false, "tablet.png", "cover", white]],
  [
    "a tablet without a picture of its own",
    chooseLook("TABLET_SMALL", { source: "phone.png" }),
    [false, "phone.png", "cover", white],
  ],
  [
    "a phone on its side",
    chooseLook(undefined, { source: "phone.png" }),
    [false, "phone.png", "cover", white],
  ],
  [
    "a wide tablet",
    chooseLook("TABLET_LARGE_LANDSCAPE", pictures, turned),
    [true, "wide.png", "contain", chalk],
  ],
  [
    "a wide tablet that keeps what it had",
    chooseLook("TABLET_LARGE_LANDSCAPE", { source: "phone.png" }, turned),
    [true, "last.png", "contain", slate],
  ],
])("the hero of %s", (_, look, expected) => {
  expect([look.isRowLayout, look.source, look.resizeMode, look.background]).toEqual(expected);
});
