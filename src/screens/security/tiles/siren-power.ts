import type { IconType } from "@/icons/glyphs";
import { batteryMap } from "@/icons/level-icons";
import type { DeviceItem } from "@/nodes/types";
import { powerSourceTypes } from "@/nodes/vocabulary";
import { transformNumber } from "@/state/devices/field-selectors";

const isOnBattery = ({ props }: DeviceItem) => props.powerSupplyType === "BATTERY";

/** Whether a siren that has a plug gets nothing from it. */
export const hasLostMains = (siren: DeviceItem) =>
  isOnBattery(siren) && siren.props.power === powerSourceTypes.MAINS;

/** What tells how a siren is powered; nothing while all is well. */
export function chooseSirenBatteryIcon(siren: DeviceItem): IconType | undefined {
  if (hasLostMains(siren)) return "DISCONNECTED";
  const step = Math.floor(transformNumber(siren.props.battery));
  return isOnBattery(siren) ? (batteryMap[step] ?? "BATTERY_EMPTY") : undefined;
}
