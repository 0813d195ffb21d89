/*
 * Wraps its children in a view that notices touches and keys before they do, and calls back once
 * when none has come for longer than the threshold. Each touch, key, change of the app's state or
 * new threshold starts the count anew.
 */
import { type ReactNode, useCallback, useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { appState } from "@/phone/app-state";
import { steadyNow } from "@/phone/clock";

/**
 * Time is compared only at these looks, so the callback can come about this much later than the
 * threshold.
 */
const CHECK_INTERVAL = 10_000;

interface InactivityTrackerProps {
  /** In milliseconds. Without it nothing counts as inactivity. */
  inactivityThresholdMs?: number;
  onInactivityThresholdReached: () => void;
  children?: ReactNode;
}

/** Tells when the user hasn't touched anything for some time. Time away from the app doesn't count. */
export function InactivityTracker(props: InactivityTrackerProps) {
  const { inactivityThresholdMs = 0, onInactivityThresholdReached, children } = props;
  const lastActivity = useRef(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const tell = useEffectEvent(onInactivityThresholdReached);

  const check = useEffectEvent(() => {
    if (appState.get() !== "active" || steadyNow() - lastActivity.current <= inactivityThresholdMs) return;
    // Stopped before telling, so that one silence is told once; the next restart sets the timer
    // again.
    clearInterval(timer.current);
    tell();
  });
  const restart = useCallback(() => {
    clearInterval(timer.current);
    // Comes after the clearing, so a threshold that drops to 0 also ends a count that is running.
    if (!inactivityThresholdMs) return;
    lastActivity.current = steadyNow();
    timer.current = setInterval(() => check(), CHECK_INTERVAL);
  }, [inactivityThresholdMs]);
  useEffect(() => {
    restart();
    const unfollow = appState.subscribe(restart);
    return () => {
      unfollow();
      clearInterval(timer.current);
    };
  }, [restart]);

  const watch = () => {
    restart();
    // Whatever was touched gets the touch.
    return false;
  };
  return (
    <View
      onStartShouldSetResponderCapture={watch}
      {...({ onKeyDownCapture: restart } as object)}
      style={styles.area}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, minHeight: 0 } });
