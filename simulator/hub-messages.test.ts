/*
 * Runs the attributes of a new simulated home through the change report, which throws when a value
 * other than null reads back differently, so a mistake in the home's data shows here.
 */
import { expect, it } from "vitest";
import { nameOfFeature, toChangeEvent } from "./hub-messages";
import { SimulatedHome } from "./simulated-home";

const attributes = new SimulatedHome().graph.all().flatMap((node) => node.featureAttributes);

it("can report all that the homes hold, and finds each feature by its type", () => {
  for (const attribute of attributes) {
    expect(() => toChangeEvent(attribute)).not.toThrow();
    // As when a developer has a device forget it.
    expect(() => toChangeEvent({ ...attribute, value: null })).not.toThrow();
    expect(nameOfFeature(attribute.featureType)).toBe(attribute.featureName);
  }
});
