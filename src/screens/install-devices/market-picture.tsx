/*
 * Draws a bulb, a plug and a contact sensor side by side, at offsets of 0, 100 and 200 in a box
 * 320 wide. Only the plug depends on the country: the code picks a market, and the market picks
 * the path of its pins.
 */
import { Canvas } from "@/icons/canvas";
import { findArtwork } from "@/parts/device-settings/device-picture";
import { theme } from "@/theme/theme";

const { slate, white, stone } = theme.colors;

/** The pins of a plug, as they stand in a wall of each market. */
const pins = {
  generic_uk: "M56 44h8v14h-8zM38 70h14v7H38zM68 70h14v7H68z",
  generic_fr: "M42 56a5 5 0 1 0 .1 0zM78 56a5 5 0 1 0 .1 0zM60 36a4 4 0 1 0 .1 0z",
  generic_it: "M40 56a4 4 0 1 0 .1 0zM60 56a4 4 0 1 0 .1 0zM80 56a4 4 0 1 0 .1 0z",
  generic_us: "M44 46h5v18h-5zM71 46h5v18h-5zM60 72a5 5 0 1 0 .1 0z",
};
type Market = keyof typeof pins;

/**
 * Partial makes a lookup possibly undefined, which is why findMarket needs its fallback.
 */
const markets: Readonly<Partial<Record<string, Market>>> = {
  FR: "generic_fr",
  IT: "generic_it",
  US: "generic_us",
  CA: "generic_us",
};

/**
 * "CA" gives generic_us, while an unlisted code such as "DE" ends at generic_uk.
 */
const findMarket = (countryCode?: string): Market => markets[countryCode ?? ""] ?? "generic_uk";

/** A light, a plug of the country and a sensor. */
export const getDeviceImage = (countryCode?: string) => (
  <Canvas width={320} height={120} viewBox="0 0 320 120">
    <g>{findArtwork("bulb")}</g>
    <g transform="translate(100)">
      <rect x={20} y={20} width={80} height={80} rx={18} fill={white} stroke={stone} strokeWidth={2} />
      <path d={pins[findMarket(countryCode)]} fill={slate} />
    </g>
    <g transform="translate(200)">{findArtwork("contact-sensor")}</g>
  </Canvas>
);
