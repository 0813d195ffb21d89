import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useBox } from "@/components/layout-aware/layout-aware";
import { PulsingCircles } from "@/components/status/ripples";

interface PulsingSoundCirclesProps {
  animate: boolean;
  color: string;
  /** The diameter of what stands in the middle. */
  childrenSize: number;
  /** How far the rings reach. Without it they fill the room that there is. */
  containerSize?: number;
  children: ReactNode;
}

/** Rings around what plays a sound. */
export function PulsingSoundCircles(props: PulsingSoundCirclesProps) {
  const { animate, color, childrenSize, containerSize, children } = props;
  const { layout, box } = useBox();
  const reach = containerSize ?? Math.min(layout.width, layout.height);
  return (
    <View {...box} style={styles.room}>
      <PulsingCircles
        color={color}
        containerSize={reach}
        childrenSize={childrenSize}
        animate={animate && childrenSize > 0 && reach > 0 && reach !== childrenSize}
      >
        {children}
      </PulsingCircles>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1, maxHeight: 338, alignItems: "center", justifyContent: "center" },
});
