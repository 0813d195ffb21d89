import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { size } from "@/theme/theme";
import { INACTIVE_OPACITY } from "./chat-styles";

// Whatever enters the chat waits for its turn, and then slides in.

/** Between two pieces of an item, in milliseconds. */
export const STEP_MS = 2000;
const DISTANCE = 200;

/** Whether the turn of a piece has come, which is counted in steps. */
export function useHasCome(animationDelay: number): boolean {
  const [hasCome, setHasCome] = useState(animationDelay === 0);
  useEffect(() => {
    const timer = setTimeout(() => setHasCome(true), animationDelay * STEP_MS);
    return () => clearTimeout(timer);
  }, [animationDelay]);
  return hasCome;
}

interface EntranceProps {
  /** After how many steps it comes. One that is there at once has none, and doesn't move. */
  animationDelay?: number;
  children?: ReactNode;
}

/** A row of the app's side of the chat. */
export function AnimatedQuestion({ animationDelay, children }: EntranceProps) {
  const hasCome = useHasCome(animationDelay ?? 0);
  if (!hasCome) return null;
  return (
    <View style={[styles.row, animationDelay !== undefined && [styles.entering, styles.fadingIn]]}>
      {children}
    </View>
  );
}

/** A hint. */
export function AnimatedTooltipBox(props: EntranceProps & { isDisabled?: boolean }) {
  const { animationDelay, isDisabled = false, children } = props;
  const [delay] = useState(animationDelay ?? 0);
  const hasCome = useHasCome(delay);
  if (!hasCome) return null;
  const entrance = animationDelay !== undefined && [
    styles.entering,
    isDisabled ? styles.slidingIn : styles.fadingIn,
    styles.linear,
  ];
  return <View style={[styles.row, isDisabled && styles.dimmed, entrance]}>{children}</View>;
}

/** What can be answered. */
export function AnimatedAnswers(props: EntranceProps & { isList?: boolean }) {
  const { animationDelay, isList = false, children } = props;
  const hasCome = useHasCome(animationDelay ?? 0);
  if (!hasCome) return null;
  return (
    <View
      style={[
        styles.answers,
        isList && styles.list,
        animationDelay !== undefined && [styles.entering, styles.fadingIn],
      ]}
    >
      {children}
    </View>
  );
}

const below: ViewStyle = { transform: `translateY(${DISTANCE}px)` };

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 0, flexDirection: "row", alignItems: "flex-end" },
  answers: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: size.ss4 },
  list: { flexDirection: "column", flexWrap: "nowrap", alignItems: "flex-end" },
  dimmed: { opacity: INACTIVE_OPACITY },
  entering: {
    animationDuration: "800ms",
    animationTimingFunction: "cubic-bezier(0.455, 0.03, 0.515, 0.955)",
    animationFillMode: "backwards",
  },
  linear: { animationTimingFunction: "linear" },
  fadingIn: { animationKeyframes: [{ from: { ...below, opacity: 0 } }] },
  slidingIn: { animationKeyframes: [{ from: below }] },
});
