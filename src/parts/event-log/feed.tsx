import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";

const CIRCLE = 40;
const THICKNESS = 2;
/** What lies between the ring and the edge of its circle. */
const GAP = 3;
const RING = CIRCLE - 2 * GAP;

/** A part of the line along which the events of a log stand, with a circle on it. */
const Feed = ({ color, children }: { color?: string; children: ReactNode }) => (
  <View style={styles.feed}>
    <View style={styles.line} />
    <View style={[styles.circle, color !== undefined && { backgroundColor: color, borderColor: color }]}>
      {children}
    </View>
  </View>
);

/** An event that has only its icon. A pale one lacks something. */
export const FeedIcon = ({ icon, isPale = false }: { icon: IconType; isPale?: boolean }) => (
  <Feed>
    <Icon type={icon} colour={isPale ? theme.colors.graphite : undefined} />
  </Feed>
);

interface FeedProgressProps {
  icon?: IconType;
  /** It is the sound that was chosen, whether it can be heard now or not. */
  isPlaying: boolean;
  /** It can be heard now. */
  isInProgress: boolean;
  /** From 0 to 1. */
  progress: number;
}

/** A sound that can be played, with how much of it has been heard. */
export const FeedProgress = memo(({ icon, isPlaying, isInProgress, progress }: FeedProgressProps) => (
  <Feed color={isPlaying ? theme.colors[isInProgress ? "sapphire" : "slate"] : undefined}>
    {isPlaying && (
      <Canvas size={RING} viewBox={`0 0 ${RING} ${RING}`} style={{ position: "absolute" }}>
        <circle
          cx={RING / 2}
          cy={RING / 2}
          r={(RING - THICKNESS) / 2}
          fill="none"
          stroke={theme.colors.white}
          strokeWidth={THICKNESS}
          pathLength={1}
          strokeDasharray={`${progress} 1`}
          transform={`rotate(-90 ${RING / 2} ${RING / 2})`}
        />
      </Canvas>
    )}
    {icon && <Icon type={icon} colour={isPlaying ? theme.colors.white : undefined} />}
  </Feed>
));

const styles = StyleSheet.create({
  feed: { alignSelf: "stretch", width: CIRCLE, alignItems: "center", justifyContent: "center" },
  line: { position: "absolute", top: 0, bottom: 0, width: 1, backgroundColor: theme.colors.stone },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
});
