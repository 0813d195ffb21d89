import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BoostButton } from "@/components/heating/boost-button";
import { BoostControls } from "@/components/heating/boost-controls";
import { HeatingTemperaturePicker } from "@/components/heating/heating-temperature-picker";
import { InfoBar } from "@/components/heating/info-bar";
import { statusTypes } from "@/components/heating/status-type";
import { useZone } from "@/components/heating/use-zone";
import { SwitchSelector } from "@/components/switch-selector/switch-selector";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { BOOST_DEFAULT_TIME_MINUTES } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { useChangeMode, useSetBoost } from "@/state/heating-control/operations";
import {
  getBoostDurationSetting,
  getBoostEnd,
  getHeatingStatus,
  getMode,
  getTemperature,
} from "@/state/heating-control/readers";
import { size } from "@/theme/theme";

const modes = [
  { mode: "MANUAL", name: messages.modeManual },
  { mode: "SCHEDULE", name: messages.modeSchedule },
  { mode: "OFF", name: messages.modeOff },
] as const;

/** What a heating zone does now, and everything to change that. */
export function HeatingTab({ productId }: { productId: string }) {
  const temperatureUnit = useTemperatureUnit();
  const temperature = useZone(getTemperature, productId);
  const status = useZone(getHeatingStatus, productId);
  const boostEnd = useZone(getBoostEnd, productId);
  const duration = useZone(getBoostDurationSetting, productId) ?? BOOST_DEFAULT_TIME_MINUTES;
  const { setBoost, stopBoost, isLoading: isBoostUpdating } = useSetBoost(productId);

  const { changeMode, isLoading: isModeUpdating } = useChangeMode(productId);
  const currentMode = useZone(getMode, productId);
  const [chosenMode, setChosenMode] = useState(currentMode);
  const mode = isModeUpdating ? chosenMode : currentMode;
  const choose = (index: number) => {
    const { mode: chosen } = modes[index] ?? modes[0];
    setChosenMode(chosen);
    void changeMode(chosen);
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <InfoBar inside={temperature} temperatureUnit={temperatureUnit} statusType={statusTypes[status]} />
      <HeatingTemperaturePicker productId={productId} mode={mode} />
      <View style={styles.controls}>
        <SwitchSelector
          modeData={modes}
          activeIndex={modes.findIndex((other) => other.mode === mode)}
          onPress={choose}
        />
        {mode === "BOOST" ? (
          <BoostControls boostEnd={boostEnd} stopBoost={stopBoost} isBoostUpdating={isBoostUpdating} />
        ) : (
          <BoostButton isDisabled={isBoostUpdating} onPress={() => void setBoost({ duration })} />
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "space-between",
    gap: size.ss8,
    padding: size.ss8,
  },
  controls: { width: "100%", alignItems: "center", gap: size.ss8 },
});
