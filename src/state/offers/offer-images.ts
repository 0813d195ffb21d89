import get from "lodash/get";
import type { RootState } from "@/state/root-reducer";
import { getOfferImages } from "./selectors";

const picture = (name: string) => `resources/${name}.jpg`;

/** The keys of the pictures of a product by itself, and of its packs. */
const packsOf = (name: string, ...sizes: number[]) => ({
  single: picture(name),
  ...Object.fromEntries(sizes.map((size) => [`pack${size}`, picture(`${name}-${size}`)])),
});

export const OfferImages = {
  lights: { bulb: { white: packsOf("bulb", 2, 3), colour: packsOf("bulb-colour", 2, 3) } },
  plugs: { plug: packsOf("plug", 2, 3) },
  heating: { valve: packsOf("valve", 2, 3), thermostat: packsOf("thermostat") },
  sensors: { door: packsOf("door-sensor", 2), motion: packsOf("motion-sensor", 2) },
};

/** The address of a picture; empty when there is none, or no session yet. */
export const mappedOfferImage = (state: Partial<Pick<RootState, "offers">>, key: string): string =>
  getOfferImages(state)[key] ?? "";

/** The same for so many items of a product. Not every product comes in kinds. */
export function offerImage(
  state: Partial<Pick<RootState, "offers">>,
  k1 = "",
  k2 = "",
  k3 = "",
  quantity = 1,
): string {
  const entry = quantity === 1 ? "single" : `pack${quantity}`;
  const key: unknown = get(OfferImages, [k1, k2, k3, entry]) ?? get(OfferImages, [k1, k2, entry]);
  return typeof key === "string" ? mappedOfferImage(state, key) : "";
}
