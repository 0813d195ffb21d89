import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { OrientationLayoutAware } from "@/components/layout-aware/layout-aware";
import { PulsingCircles as Ripples } from "./ripples";

interface PulsingCirclesProps {
  /** What stands in the middle, with its diameter. */
  children?: ReactNode;
  childrenSize: number;
  /** The diameter of the whole; without it, what there is room for. */
  containerSize?: number;
  color: string;
  animate: boolean;
}

/** Pulses around a status icon while a device or a mode is active. A middle that fills it leaves no room for that. */
export function PulsingCircles({ containerSize, childrenSize, animate, ...ripples }: PulsingCirclesProps) {
  return (
    <View style={[styles.box, { minHeight: containerSize }]}>
      <OrientationLayoutAware
        render={({ layout }) => {
          const size = containerSize || Math.min(layout.width, layout.height);
          const canPulse = childrenSize !== 0 && size !== 0 && size !== childrenSize;
          return (
            <View style={styles.centred}>
              <Ripples
                {...ripples}
                containerSize={size}
                childrenSize={childrenSize}
                animate={animate && canPulse}
              />
            </View>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: "100%", flexGrow: 1, flexShrink: 1, maxHeight: 338 },
  centred: { flex: 1, alignItems: "center", justifyContent: "center" },
});
