import { deviceManagement } from "../features";
import type { Node } from "../types";

/** A change to a part of a held value must not be made while the rest isn't known: it would be lost. */
export function expectKnown({ id, featureAttributes }: Node): void {
  const isKnown = featureAttributes.some(({ featureType }) => featureType === deviceManagement.featureType);
  if (!isKnown) throw new Error(`The values of ${id} aren't known`);
}
