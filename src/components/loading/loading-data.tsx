/*
 * Shows a loading message with running dots above an animated house, and changes the wording once
 * the wait has passed a limit. Two timers run independently, an interval in the dots and a single
 * timeout in the page, and each is cleared when its component goes. With the message hidden the
 * dots aren't mounted, but the timeout still runs.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { defineMessages } from "@/texts/messages";
import { TextMedium2, TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { LoadingHouse } from "./loading-house";

const messages = defineMessages({
  loading: { id: "loading-data.text", defaultMessage: "Loading your data" },
  loadingStill: {
    id: "loading-data-still.text",
    defaultMessage: "We're still trying to connect with your devices",
  },
  loadingStillMoments: { id: "loading-data-moments", defaultMessage: "This might take a few moments" },
});

const MOST_DOTS = 3;
const DOT_MS = 1500;

function Dots() {
  const [count, setCount] = useState(1);
  useEffect(() => {
    // Counts 1, 2, 3 and then 1 again, since 3 % 3 + 1 is 1. The updater reads the latest count,
    // so the effect can run once and keep one interval.
    const timer = setInterval(() => setCount((before) => (before % MOST_DOTS) + 1), DOT_MS);
    return () => clearInterval(timer);
  }, []);
  // Hidden from screen readers, so that the status around it isn't read out again with each tick.
  return (
    <View style={styles.dots} aria-hidden>
      <TextMedium2>{".".repeat(count)}</TextMedium2>
    </View>
  );
}

interface LoadingDataProps {
  /** After this time it tells that it takes longer; with 0 it never does. */
  tooLongMs?: number;
  /** Leaves only the movement. */
  hideMessage?: boolean;
}

/** The wait for a home's data, over the whole screen. */
export function LoadingData({ tooLongMs = 15_000, hideMessage = false }: LoadingDataProps) {
  const [isTooLong, setIsTooLong] = useState(false);
  useEffect(() => {
    if (!tooLongMs) return;
    // The third argument is handed to the setter, which thus gets true. A new limit restarts the
    // wait, but wording that has already changed stays.
    const timer = setTimeout(setIsTooLong, tooLongMs, true);
    return () => clearTimeout(timer);
  }, [tooLongMs]);
  return (
    <View style={styles.page}>
      {!hideMessage && (
        <View role="status" style={styles.texts}>
          {isTooLong && <TextMedium2Center>{messages.loadingStill}</TextMedium2Center>}
          <View style={styles.row}>
            <TextMedium2>{isTooLong ? messages.loadingStillMoments : messages.loading}</TextMedium2>
            <Dots />
          </View>
        </View>
      )}
      <View style={styles.movement}>
        <LoadingHouse />
      </View>
    </View>
  );
}

/**
 * The fixed width of the dots keeps the centred row from shifting as their number changes.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignSelf: "stretch",
    alignItems: "center",
    justifyContent: "center",
    padding: size.ss8,
    backgroundColor: theme.colors.white,
  },
  texts: { alignItems: "center" },
  row: { flexDirection: "row" },
  dots: { width: 20 },
  movement: { width: 64, height: 160, marginBottom: 120 },
});
