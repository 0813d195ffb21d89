/*
 * Draws the light that an answer describes: a bare dot for a plain colour, one ring around it for
 * a slow flash and two for a fast one. Slow is tried before fast, and fast before the plain
 * colour, so an answer with several gets only the first. Without a colour nothing is drawn.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ChatAnswer } from "@/state/troubleshooting/chat-items";
import { INACTIVE_OPACITY } from "./chat-styles";

interface RingProps {
  radius: number;
  color: string;
  children: ReactNode;
}

const Ring = ({ radius, color, children }: RingProps) => {
  // The radii 16 and 22 give sides of 32 and 44 around a dot of 20, which leaves 6 from one outer
  // edge to the next.
  const side = 2 * radius;
  return <View style={[styles.ring, { width: side, height: side, borderColor: color }]}>{children}</View>;
};

/**
 * Only a plain colour brings a border of its own; inside a ring the border has the colour of the
 * dot.
 */
const Dot = ({ color, border = color }: { color: string; border?: string }) => (
  <View style={[styles.dot, { backgroundColor: color, borderColor: border }]} />
);

/** Beside an answer about a light: what that light looks like. */
export function ColorLabel({ answer, isDisabled }: { answer: ChatAnswer; isDisabled: boolean }) {
  const { slowFlashingColor: slow, flashingColor: fast, color, border } = answer;
  const light =
    (slow && (
      <Ring radius={16} color={slow}>
        <Dot color={slow} />
      </Ring>
    )) ||
    (fast && (
      <Ring radius={22} color={fast}>
        <Ring radius={16} color={fast}>
          <Dot color={fast} />
        </Ring>
      </Ring>
    )) ||
    (color && <Dot color={color} border={border} />);
  return light ? <View style={isDisabled && styles.dimmed}>{light}</View> : null;
}

const styles = StyleSheet.create({
  dimmed: { opacity: INACTIVE_OPACITY },
  ring: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderRadius: 9999 },
  dot: { width: 20, height: 20, borderWidth: 1, borderRadius: 10 },
});
