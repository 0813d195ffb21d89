import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "react-redux";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { BOOST_DURATION, BOOST_TARGET } from "@/state/app-settings/keys";
import {
  BOOST_DEFAULT_TARGET,
  BOOST_DEFAULT_TIME_MINUTES,
  temperatureValues,
} from "@/state/heating-control/constants";
import { useSetBoost } from "@/state/heating-control/operations";
import { recall } from "@/state/heating-control/remembered";
import type { RootState } from "@/state/root-reducer";
import { getTimeTextWithoutDayCount } from "@/state/schedules/times";
import { size } from "@/theme/theme";
import { Confirmation, type HeatingOverlayProps } from "./confirmation";
import { messages } from "./messages";
import { ValuePicker } from "./value-picker";

const STEP_MINUTES = 15;
const LONGEST_MINUTES = 405;
const durations = Array.from(
  { length: LONGEST_MINUTES / STEP_MINUTES },
  (_, index) => (index + 1) * STEP_MINUTES,
);

const nearest = (value: number, values: readonly number[]) =>
  values.reduce((best, other) => (Math.abs(other - value) < Math.abs(best - value) ? other : best));

/** Asks how warm and for how long. It starts with what the user chose the last time. */
export function HeatingBoostOverlay({ id, dismissOverlay }: HeatingOverlayProps) {
  const { getState } = useStore<RootState>();
  const { setBoost } = useSetBoost(id);
  const [target, setTarget] = useState(() =>
    nearest(recall(getState(), BOOST_TARGET, id) ?? BOOST_DEFAULT_TARGET, temperatureValues),
  );
  const [duration, setDuration] = useState(() =>
    nearest(recall(getState(), BOOST_DURATION, id) ?? BOOST_DEFAULT_TIME_MINUTES, durations),
  );
  const confirm = () => {
    void setBoost({ target, duration });
    dismissOverlay();
  };
  return (
    <Confirmation onCancel={dismissOverlay} onConfirm={confirm}>
      <View style={styles.pickers}>
        <ValuePicker
          data={temperatureValues}
          indexToSelect={temperatureValues.indexOf(target)}
          onValueChangedCallback={(value) => setTarget(Number(value))}
          textColor="orange"
          pickerLabel={messages.target}
          format={formatCelsius}
        />
        <ValuePicker
          data={durations}
          indexToSelect={durations.indexOf(duration)}
          onValueChangedCallback={(value) => setDuration(Number(value))}
          pickerLabel={messages.duration}
          format={getTimeTextWithoutDayCount}
        />
      </View>
    </Confirmation>
  );
}

const styles = StyleSheet.create({ pickers: { flexDirection: "row", flexWrap: "wrap", gap: size.ss5 } });
