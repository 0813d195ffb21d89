import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { type Breakpoint, currentBreakpoint } from "@/components/pages/breakpoints";
import { Closable } from "@/components/permissions/closable";
import { PulsingCircles } from "@/components/status/ripples";
import { SwitchSelector } from "@/components/switch-selector/switch-selector";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { trackAction } from "@/state/analytics/actions";
import { trackingEvents } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { useChangeMode, useSetBoost } from "@/state/heating-control/operations";
import { getMode, getTemperature } from "@/state/heating-control/readers";
import { getIsWorking } from "@/state/heating-control/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { size, theme } from "@/theme/theme";
import { AdvanceControl } from "./advance-control";
import { BoostControl } from "./boost-control";
import { HeatingTemperaturePicker } from "./heating-temperature-picker";
import { InfoBar } from "./info-bar";
import { getStatusType } from "./status-type";

const modes = [
  { mode: "MANUAL", name: messages.modeManual, event: trackingEvents.CHANGE_MODE_MANUAL },
  { mode: "SCHEDULE", name: messages.modeSchedule, event: trackingEvents.CHANGE_MODE_SCHEDULE },
  { mode: "OFF", name: messages.modeOff, event: trackingEvents.CHANGE_MODE_OFF },
] as const;

const boostEvents = {
  start: trackingEvents.BOOST_HEATING,
  setDuration: trackingEvents.SET_HEATING_BOOST_DURATION,
};

const SMALL_DIAL = 200;
const dialSizes = { "extra-small": SMALL_DIAL, small: 232, "iphone-x": 264, medium: 264, large: 264 };
const smallPhones: readonly Breakpoint[] = ["extra-small", "small"];
/** The room that the rings around the dial grow into. */
const RING_ROOM = 48;

interface HeatingTabProps extends RefreshLocks {
  /** Of a zone or a valve control. */
  productId: string;
  /** The name under which analytics know the page. */
  trackedName: string;
  /** Stands above the controls, unless these would lie below the fold then. */
  notice?: ReactNode;
  /** Stands below the controls, and takes its room from the dial. */
  footer?: ReactNode;
  /** Stands at the end. */
  banner?: ReactNode;
}

/** What a heating zone or a radiator valve does now, and everything to change that. */
export function HeatingTab({ productId, trackedName, notice, footer, banner, ...locks }: HeatingTabProps) {
  const dispatch = useDispatch();
  const temperatureUnit = useTemperatureUnit();
  const temperature = useStored(getTemperature, productId);
  const statusType = useStored(getStatusType, { id: productId });
  const isWorking = useStored(getIsWorking, { id: productId });
  const [dialColour, setDialColour] = useState<string>(theme.colors.orange);
  const track = (event: string) => dispatch(trackAction(trackedName, event));

  const closedReason = useStored(getClosedReason, productId);
  const mode = useStored(getMode, productId);
  const [choices, setChoices] = useState(0);
  const { changeMode } = useChangeMode(productId);
  const boost = useSetBoost(productId);
  /** Drops a target that the dial hasn't sent yet, since the user has now pressed something newer. */
  const overrule = () => setChoices((count) => count + 1);
  const choose = (index: number) => {
    const { mode: chosen, event } = modes[index] ?? modes[0];
    overrule();
    void changeMode(chosen);
    track(event);
  };
  const isSideways = useIsSideways();
  const isSmall = !isSideways && smallPhones.includes(currentBreakpoint());
  const dialSize = footer || isSideways ? SMALL_DIAL : dialSizes[currentBreakpoint()];
  const info = <InfoBar inside={temperature} temperatureUnit={temperatureUnit} statusType={statusType} />;
  return (
    <View style={[styles.page, isSideways && styles.sideways]}>
      {!isSideways && info}
      <PulsingCircles
        containerSize={dialSize + RING_ROOM}
        childrenSize={dialSize}
        color={dialColour}
        animate={isWorking}
      >
        <Closable reason={closedReason} name={messages.infoHeating} style={styles.dial}>
          <HeatingTemperaturePicker
            {...locks}
            productId={productId}
            modeChoice={`${mode} ${choices}`}
            onColorChange={setDialColour}
            onSaved={() => track(trackingEvents.SET_TEMPERATURE)}
          />
        </Closable>
      </PulsingCircles>
      <View style={[styles.column, isSideways && styles.beside]}>
        {isSideways && info}
        {!isSmall && notice}
        <Closable reason={closedReason} name={messages.infoHeating} style={styles.controls}>
          <SwitchSelector
            modeData={modes}
            activeIndex={modes.findIndex((other) => other.mode === mode)}
            onPress={choose}
          />
          <BoostControl
            productId={productId}
            isBoosting={mode === "BOOST"}
            boost={boost}
            track={track}
            events={boostEvents}
          />
          <AdvanceControl
            productId={productId}
            isFollowingSchedule={mode === "SCHEDULE"}
            onAdvance={overrule}
            track={track}
          />
        </Closable>
        {isSmall && notice}
        {footer}
        {banner}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "space-evenly",
    gap: size.ss6,
    paddingVertical: size.ss6,
    paddingHorizontal: size.ss8,
  },
  dial: { width: "100%" },
  /** On a phone on its side, all controls stand beside the dial, which is in sight however many they are. */
  sideways: { flexDirection: "row", alignItems: "flex-start", paddingVertical: size.ss2 },
  beside: { width: "auto", flex: 1, maxWidth: 400 },
  column: { width: "100%", gap: size.ss6 },
  controls: { width: "100%", alignItems: "center", gap: size.ss6 },
});
