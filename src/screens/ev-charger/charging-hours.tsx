/*
 * Shows when the car starts and stops charging, and reports schedules whose hours can't be told.
 * One selector gathers settings, tariff and charger into the hours and the wording of a report;
 * the component draws the former and passes the latter to an effect. Nothing of this runs before
 * the settings are stored, so their absence is not reported.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { findCheapHours } from "@/state/electricity-tariff/rates";
import { getElectricTariff } from "@/state/energy-tariffs/selectors";
import { getEndTime, getStartTime } from "@/state/ev-charger/hours";
import { getReadyBySeconds } from "@/state/ev-charger/ready-by";
import {
  getCharger,
  getFollowsTariff,
  getIsSmartCharging,
  getSettings,
  getStatus,
} from "@/state/ev-charger/selectors";
import { formatTime, TIME_FORMAT_PM } from "@/state/ev-charger/times";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";

interface ById {
  /** Of the charger. */
  id: string;
}

/**
 * Collects what the start and end are worked out from, so that both rest on the same state.
 */
function readHours(state: RootState, props: ById) {
  const settings = getSettings(state, props);
  const tariff = getElectricTariff(state);
  // Cheap hours count only for a charger that follows the tariff. Otherwise they stay undefined,
  // and so does `cheapHours` below, whose end is the start plus the duration.
  const cheap = getFollowsTariff(state, props) ? findCheapHours(tariff) : undefined;
  const hours = {
    schedule: settings?.schedule,
    schedulePeriod: settings?.schedulePeriod,
    isSmart: getIsSmartCharging(state, props),
    readyBySeconds: getReadyBySeconds(state, props),
    cheapHours: cheap && {
      startTime: formatTime(cheap.start, TIME_FORMAT_PM),
      endTime: formatTime(cheap.start + cheap.duration, TIME_FORMAT_PM),
    },
  };
  const unknown = `is unknown for schedule ${settings?.schedule} and tariff ${tariff?.tariffType} fo `;
  // An undefined time means that nobody can tell it.
  return {
    // Only then is it odd that nobody can tell the hours.
    isComplete: getCharger(state, props).isSmart !== undefined,
    startTime: getStartTime(hours),
    endTime: getEndTime(hours),
    about: `status=${getStatus(state, props)}`,
    unknown,
  };
}

/** Tells the developers of a schedule that the page can't explain. */
function useReport(text: string | false): void {
  // Depends on the text, so redraws with the same words don't report twice. The words include the
  // status of the charger, so a new status with the hours still unknown is reported again.
  useEffect(() => {
    if (!text) return;
    devConsole.error(TAGS.EV_CHARGER, text);
    captureException(new Error(text), { level: "warning", tags: { [TAGS.EV_CHARGER]: text } });
  }, [text]);
}

const Time = ({ label, time }: { label: MessageDescriptor; time: string }) => (
  <View style={styles.time}>
    <TextRegular2 style={styles.label}>{label}</TextRegular2>
    <TextMedium4>{time}</TextMedium4>
  </View>
);

/** When the car charges, as far as its schedule has hours. */
function Hours({ id }: ById) {
  // The reports test for undefined, while the drawing below tests for a falsy time. A start that
  // is falsy in another way therefore hides the card without a report.
  const { isComplete, startTime, endTime, about, unknown } = useStored(readHours, { id });
  // Gives false or the text. Both calls have to stay above the early return, as hooks must run in
  // the same order at each draw.
  useReport(isComplete && startTime === undefined && `${about} startTime ${unknown}`);
  useReport(isComplete && endTime === undefined && `${about} endTime ${unknown}`);
  // An end alone is the time by which the car is ready, which has a row of its own.
  if (!startTime) return null;
  // A start without an end is shown on its own.
  return (
    <View style={styles.card}>
      <Time label={messages.startsAt} time={startTime} />
      {endTime && <Time label={messages.endsAt} time={endTime} />}
    </View>
  );
}

/** Nothing shows before the settings are there. */
export const ChargingHours = ({ id }: ById) => useStored(getSettings, { id }) && <Hours id={id} />;

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    justifyContent: "space-around",
    gap: size.ss6,
    width: "100%",
    padding: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  time: { alignItems: "center" },
  label: { color: theme.colors.evening },
});
