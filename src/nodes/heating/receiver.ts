import { frostProtectReaders, isPresent, physicalDeviceReaders } from "../readers";
import type { Node } from "../types";
import { getHolidayModeState } from "./holiday";
import { genericModel } from "./zone-support";

/** What heating, hot water and valve controls take over from the receiver of their zone. */
export function describeReceiver({ featureAttributes }: Node, receiver: Node | undefined) {
  const attributes = receiver?.featureAttributes;
  const presence = physicalDeviceReaders.presence(featureAttributes);
  const frostProtection = frostProtectReaders.frostProtectTemperature(featureAttributes);
  return {
    zone: receiver?.id,
    model: receiver && genericModel(receiver),
    modelVariant: physicalDeviceReaders.model(attributes),
    version: physicalDeviceReaders.softwareVersion(attributes) || undefined,
    online: presence ? presence === "PRESENT" : isPresent(attributes),
    holidayMode: getHolidayModeState(frostProtection, attributes ?? featureAttributes),
  };
}
