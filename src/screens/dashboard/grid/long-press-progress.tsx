import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const DURATION = 700;
/** By how much the pie sticks out from under the cell. */
const RIM = 3;

interface LongPressProgressProps {
  diameter: number;
  leftPos: number;
  topPos: number;
  running: boolean;
  onFinish: () => void;
}

/** A pie that fills up behind a held cell, so that a ring grows around it. */
export function LongPressProgress({ diameter, leftPos, topPos, running, onFinish }: LongPressProgressProps) {
  const finish = useEffectEvent(onFinish);
  useEffect(() => {
    if (!running) return;
    const timer = setTimeout(() => finish(), DURATION);
    return () => clearTimeout(timer);
  }, [running]);
  if (!running) return null;
  const outside = diameter + 2 * RIM;
  return (
    <View style={[styles.pie, { left: leftPos - RIM, top: topPos - RIM, width: outside, height: outside }]}>
      <Canvas size={outside} viewBox="0 0 4 4">
        {/* A line as thick as the circle's radius fills the circle. */}
        <circle
          cx={2}
          cy={2}
          r={1}
          fill="none"
          stroke={theme.colors.orange}
          strokeWidth={2}
          pathLength={1}
          strokeDasharray={1}
          transform="rotate(-90 2 2)"
        >
          <animate attributeName="stroke-dashoffset" from="1" to="0" dur={`${DURATION}ms`} fill="freeze" />
        </circle>
      </Canvas>
    </View>
  );
}

const styles = StyleSheet.create({
  pie: { position: "absolute", zIndex: 1, pointerEvents: "none" },
});
