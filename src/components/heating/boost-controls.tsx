/*
 * Shows the hours and minutes left of a boost beside a button that stops it. The end time comes in
 * as a prop and is compared with the clock every second, so the display is derived from the clock
 * and not counted down. Stopping the boost and the loading state of the button belong to the
 * caller.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { now } from "@/phone/clock";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { defineMessages } from "@/texts/messages";
import { TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({ remaining: { id: "timer.remaining", defaultMessage: "remaining" } });

const MINUTE = 60_000;

function useMinutesUntil(end: number): number {
  // Rounds up, so 61,000 ms read as 2 minutes and 0 appears only once the end is reached. An end
  // in the past stays at 0.
  const read = () => Math.max(Math.ceil((end - now()) / MINUTE), 0);
  const [minutes, setMinutes] = useState(read);
  // Without a dependency list, the interval is replaced after each render, so its `read` sees the
  // latest `end`.
  useEffect(() => {
    const timer = setInterval(() => setMinutes(read()), 1000);
    return () => clearInterval(timer);
  });
  return minutes;
}

const twoDigits = (value: number) => String(value).padStart(2, "0");

interface BoostControlsProps {
  boostEnd: number;
  stopBoost: () => void;
  isBoostUpdating: boolean;
}

/** The remaining time of a running boost, and the way to end it. */
export function BoostControls({ boostEnd, stopBoost, isBoostUpdating }: BoostControlsProps) {
  const minutes = useMinutesUntil(boostEnd);
  // 125 minutes give "02:05". Hours do not wrap at a day: 1500 minutes give "25:00".
  const time = `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
  return (
    <View style={styles.controls}>
      <View style={styles.time}>
        <TextMedium5>{time}</TextMedium5>
        <TextRegular2>{messages.remaining}</TextRegular2>
      </View>
      <Button.Secondary
        message={heatingMessages.stopBoost}
        onPress={stopBoost}
        isLoading={isBoostUpdating}
        a11yHint={a11yMessages.a11yStopBoost}
        qaName="stop-boost"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: {
    width: "100%",
    maxWidth: 330,
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  time: { flexDirection: "row", alignItems: "baseline", gap: size.ss4 },
});
