import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { now } from "@/phone/clock";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getBoostEnd } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextRegular2, TextRegular2Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { BoostMultiPicker } from "./boost-multi-picker";
import { Timer } from "./timer";

const messages = defineMessages({ remaining: { id: "timer.remaining", defaultMessage: "remaining" } });

const MINUTE = 60_000;

/** The minutes that are left of a boost. They are never more than it has in all, whatever the phone's clock says. */
function useRemainingMinutes(productId: string, duration = Number.POSITIVE_INFINITY): number {
  const end = useStored(getBoostEnd, productId);
  const read = () => Math.max(Math.ceil(Math.min((end - now()) / MINUTE, duration)), 0);
  const [, setMinutes] = useState(read);
  useEffect(() => {
    const timer = setInterval(() => setMinutes(read()), 1000);
    return () => clearInterval(timer);
  });
  return read();
}

interface BoostControlsProps {
  productId: string;
  /** How long the running boost lasts in all, in minutes. */
  boostDuration?: number;
  setBoost: (boost: { duration: number }) => void;
  stopBoost: () => void;
  stopMessage: MessageDescriptor;
  /** What a press on the time does. */
  durationHint?: MessageDescriptor;
  isBoostUpdating?: boolean;
}

/** The remaining time of a running boost, the way to change it, and the way to end the boost. */
export function BoostControls(props: BoostControlsProps) {
  const { productId, boostDuration, setBoost, stopBoost, stopMessage, isBoostUpdating = false } = props;
  const { durationHint = heatingMessages.changeBoostDuration } = props;
  const [isPicking, setIsPicking] = useState(false);
  const remaining = useRemainingMinutes(productId, boostDuration);
  const time = { hours: Math.floor(remaining / 60), minutes: remaining % 60 };
  return (
    <View style={styles.controls}>
      <TextRegular2Center>{heatingMessages.boostDurationLabel}</TextRegular2Center>
      <View style={styles.row}>
        <Timer
          {...time}
          onPress={() => setIsPicking(true)}
          qaName="boost-timer"
          a11yMessage={{ ...heatingMessages.boostRemaining, values: time }}
          a11yHint={durationHint}
        />
        <TextRegular2>{messages.remaining}</TextRegular2>
        <Button.Secondary
          message={stopMessage}
          onPress={stopBoost}
          isLoading={isBoostUpdating}
          isXSmall
          hasNoMargin
          a11yHint={a11yMessages.a11yStopBoost}
          qaName="stop-boost"
        />
      </View>
      <BoostMultiPicker
        duration={boostDuration}
        isVisible={isPicking}
        onChange={setBoost}
        onClose={() => setIsPicking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { width: "100%", minHeight: 56, gap: size.ss2 },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: size.ss5,
    rowGap: size.ss4,
  },
});
