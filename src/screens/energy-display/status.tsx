/*
 * Shows the current use of one meter, its cost and the age of the last report. The stored status
 * is sorted into a usage band, and that band picks the colour, title and icon and whether a press
 * opens the sheet that explains the thresholds. A timer redraws the component in between, because
 * the age of the report changes without a change in the store.
 */
import { DateTime } from "luxon";
import { useEffect, useReducer } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Spacer } from "@/components/screen/spacer";
import { SensorStatusPulsing } from "@/components/status/sensor-status-pulsing";
import { TextWithBold } from "@/components/text/text-with-bold";
import { now } from "@/phone/clock";
import type { MeterType } from "@/state/energy-display/constants";
import { getMeterStatus } from "@/state/energy-display/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatNumber } from "@/texts/numbers";
import { TextBold4, TextMedium4Center, TextRegular1Center } from "@/theme/text";
import { theme } from "@/theme/theme";
import { InfoSheet } from "./info-sheet";
import { statusMessages as messages } from "./messages";
import { bandStatuses, bandTitles, getLastUpdatedMessage, getUsage, usageBands } from "./usage";

/**
 * In milliseconds. The age is told in whole minutes at its finest, so the text lags by about half
 * a minute at most.
 */
const TICK = 30_000;
const WATTS = 1000;
const POUND = 100_000_000;

/**
 * The default turns a missing value into 0, and 1500 becomes 1.5 before it is formatted.
 */
const toKilowatts = (watts = 0) => formatNumber(watts / WATTS, 2);

/** Draws the component anew from time to time, as what it says of the past grows old. */
function useTicks(): void {
  // The count is never read. It only has to differ at each tick, since React skips a redraw when
  // the state stays the same.
  const [, tick] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const timer = setInterval(tick, TICK);
    return () => clearInterval(timer);
  }, []);
}

/** How much the meter measures now, and what that costs. */
export function Status({ type }: { type: MeterType }) {
  const status = useStored(getMeterStatus, type);
  const zone = useSelector(getHomeZone);
  const { isVisible, open, close } = useModalVisible(false);
  useTicks();
  // Undefined when the meter has no thresholds. Then the circle gets a plain colour, no title and
  // no press, but the power and its cost still show.
  const band = getUsage(status);
  const isOffline = band === usageBands.OFFLINE;
  // The clock is read at each draw, which is why the ticks are needed. The zone of the home, not
  // of the phone, settles which day counts as yesterday.
  const updated = getLastUpdatedMessage(DateTime.fromMillis(now(), { zone }), status.lastReportedTime);
  // A missing cost counts as 0. An activePowerPerHour of 25,000,000 gives a rate of 0.25.
  const values = {
    rate: formatNumber((status.activePowerPerHour ?? 0) / POUND, 2),
    power: toKilowatts(status.activePower),
  };
  return (
    <View>
      <SensorStatusPulsing
        status={band && bandStatuses[band]}
        color={band ? undefined : theme.colors.sapphire}
        icon={isOffline ? "LINK" : "CHARGING"}
        isTitleCustom
        hideStatusMessage={isOffline}
        statusMessage={{ ...messages.usage, values }}
        // Without bands there is nothing to explain.
        onPress={isOffline || !band ? undefined : open}
      >
        <Spacer size={6} />
        {band && (
          <TextWithBold
            message={bandTitles[type][band]}
            baseText={TextMedium4Center}
            activeText={TextBold4}
          />
        )}
      </SensorStatusPulsing>
      {updated && (
        <>
          <TextRegular1Center>{updated}</TextRegular1Center>
          <Spacer size={5} />
        </>
      )}
      <InfoSheet
        isVisible={isVisible}
        type={type}
        powerThresholdLowMedium={toKilowatts(status.powerThresholdLowMedium)}
        powerThresholdMediumHigh={toKilowatts(status.powerThresholdMediumHigh)}
        onClose={close}
      />
    </View>
  );
}
