import type { theme } from "@/theme/theme";

export type Colour = keyof typeof theme.colors;

interface DeviceState {
  isOn: boolean;
  isOnline: boolean;
}

/** The colour of a title's icon. */
export function getIconColor({ isOn, isOnline }: DeviceState): Colour {
  if (!isOnline) return "graphite";
  return isOn ? "white" : "slate";
}

/** The colours of a title's icon, which lies on the colour of its kind while the device is on. */
export const iconColours = (device: DeviceState, activeColor: Colour) => ({
  iconColor: getIconColor(device),
  iconBackground: device.isOn && device.isOnline ? activeColor : "chalk",
});
