import type { IconType } from "@/icons/glyphs";
import type { DeviceItem } from "@/nodes/types";
import { powerSourceTypes } from "@/nodes/vocabulary";
import { transformNumber } from "@/state/devices/field-selectors";

const isOnBattery = ({ props }: DeviceItem) => props.powerSupplyType === "BATTERY";

/** Whether a siren that has a plug gets nothing from it. */
export const hasLostMains = (siren: DeviceItem) =>
  isOnBattery(siren) && siren.props.power === powerSourceTypes.MAINS;

/** By the steps of a battery's level. */
const batteryIcons: readonly IconType[] = [
  "BATTERY_EMPTY",
  "BATTERY_LOW",
  "BATTERY_LOW",
  "BATTERY_LOW",
  "BATTERY_FULL",
  "BATTERY_FULL",
];

/** What tells how a siren is powered; nothing while all is well. */
export function chooseSirenBatteryIcon(siren: DeviceItem): IconType | undefined {
  if (hasLostMains(siren)) return "DISCONNECTED";
  const step = Math.floor(transformNumber(siren.props.battery as number | undefined));
  return isOnBattery(siren) ? (batteryIcons[step] ?? "BATTERY_EMPTY") : undefined;
}
