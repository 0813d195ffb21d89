import { nodeClass } from "../classes";
import { typeNames } from "../profile";

// What a hub can do beside its devices, each a node of its own.

/** The alarm. Its links name the devices that belong to it. */
export const securityDevice = nodeClass("synthetic.security.device", { productType: "SECURITY_SERVICE" });

export const daylight = nodeClass("synthetic.daylight", { productType: "DAYLIGHT_SD" });

/** Makes an empty home look lived in. */
export const fakeOccupancy = nodeClass("synthetic.fake.occupancy", {
  productType: "MIMIC_MODE",
  type: typeNames.MIMIC_MODE,
});
