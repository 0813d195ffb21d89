import { type ReactNode, useRef, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { phoneProfile } from "@/phone/profile";
import { type WindowSize, windowSize } from "@/phone/window";
import { size as sizes } from "@/theme/theme";

export const deviceSizes = {
  PHONE: "PHONE",
  TABLET_SMALL: "TABLET_SMALL",
  TABLET_MEDIUM: "TABLET_MEDIUM",
  TABLET_LARGE: "TABLET_LARGE",
  TABLET_LARGE_LANDSCAPE: "TABLET_LARGE_LANDSCAPE",
} as const;
export type DeviceSize = keyof typeof deviceSizes;

const { bp1, bp2, bp3 } = sizes;

/** Nothing where no class fits, as for a phone on its side. */
function classify({ width, height }: WindowSize, isTablet: boolean): DeviceSize | undefined {
  if (!isTablet) return width < bp1 ? "PHONE" : undefined;
  if (height <= width) return width >= bp3 ? "TABLET_LARGE_LANDSCAPE" : undefined;
  if (width <= bp2) return "TABLET_SMALL";
  return width <= bp3 ? "TABLET_MEDIUM" : "TABLET_LARGE";
}

/** Follows the window. The class stays what it was where none fits. */
export function useDeviceSize() {
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const last = useRef<DeviceSize>(undefined);
  last.current = classify(window, phoneProfile.get().isTablet) ?? last.current;
  return { deviceSize: last.current, isPortrait: window.height > window.width, ...window };
}

type Step = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;

const { ss8, ss10, ss12 } = sizes;
const gutters: Record<DeviceSize, number> = {
  PHONE: ss8,
  TABLET_SMALL: ss12,
  TABLET_MEDIUM: ss12 + ss10,
  TABLET_LARGE: 4 * ss12 + ss10,
  TABLET_LARGE_LANDSCAPE: 4 * ss12 + ss10,
};

interface GuttersProps {
  children: ReactNode;
  /** A step of the spacing scale, in place of what fits the device. */
  size?: Step | 0;
}

export function GuttersComponent({ size, deviceSize, children }: GuttersProps & { deviceSize?: DeviceSize }) {
  const paddingHorizontal = size ? sizes[`ss${size}`] : gutters[deviceSize ?? "PHONE"];
  return <View style={[styles.content, { paddingHorizontal }]}>{children}</View>;
}

/** Keeps content off the sides of the screen, further on a larger device. */
export const Gutters = (props: GuttersProps) => (
  <GuttersComponent {...props} deviceSize={useDeviceSize().deviceSize} />
);

const styles = StyleSheet.create({ content: { flex: 1, width: "100%", height: "100%" } });
