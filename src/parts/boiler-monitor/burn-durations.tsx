import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { BurnDuration } from "@/api/boiler-monitor";
import { Switch } from "@/components/switch/switch";
import { trackAction } from "@/state/analytics/actions";
import { getInsights } from "@/state/boiler-monitor/actions";
import {
  DEVICE_INSTALLED,
  dataPeriodMaxItemsMap,
  INCOMPLETE_DATA,
  PERIODS,
  SINCE_LAST_SERVICE_KEY,
} from "@/state/boiler-monitor/constants";
import { getBurnInsights } from "@/state/boiler-monitor/selectors";
import { trackingEvents, trackingScreenNames } from "@/state/boiler-monitor/tracking";
import { getInstallDateData } from "@/state/boiler-monitor/usage-data";
import { getDeviceCreatedTimeStamp } from "@/state/devices/field-selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { formatMonth, formatShortDay } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  month: { id: "burn-durations.month", defaultMessage: "Month" },
  week: { id: "burn-durations.week", defaultMessage: "Week" },
  day: { id: "burn-durations.day", defaultMessage: "Day" },
  weekNumber: { id: "burn-durations.week-number", defaultMessage: "Week {number}" },
  duration: { id: "burn-durations.duration", defaultMessage: "{hours} h {minutes} min" },
  installed: { id: "burn-durations.installed", defaultMessage: "Your monitor was fitted" },
  incomplete: { id: "burn-durations.incomplete", defaultMessage: "{duration} or more" },
  sinceService: { id: "burn-durations.since-service", defaultMessage: "Since the last service" },
});

type Period = (typeof PERIODS)[number];

const events: Record<Period, string> = {
  month: trackingEvents.CURRENT_INSIGHTS_MONTH,
  week: trackingEvents.CURRENT_INSIGHTS_WEEK,
  day: trackingEvents.CURRENT_INSIGHTS_DAY,
};

/** The day, week or month that a key such as "20240701", "202427" or "202407" stands for. */
function nameOf(period: Period, key: string): string | MessageDescriptor {
  if (period === "week") return { ...messages.weekNumber, values: { number: Number(key.slice(4)) } };
  return period === "day"
    ? formatShortDay(DateTime.fromFormat(key, "yyyyMMdd"))
    : formatMonth(DateTime.fromFormat(key, "yyyyMM"));
}

function formatDuration(seconds: number): string {
  const minutes = Math.round(seconds / 60);
  return formatMessage(messages.duration, { hours: Math.floor(minutes / 60), minutes: minutes % 60 });
}

function describe({ value, status }: BurnDuration): string | MessageDescriptor {
  if (status === DEVICE_INSTALLED) return messages.installed;
  const duration = formatDuration(value);
  return status === INCOMPLETE_DATA ? { ...messages.incomplete, values: { duration } } : duration;
}

const Row = ({ name, value }: Record<"name" | "value", string | MessageDescriptor>) => (
  <View style={styles.row}>
    <TextRegular2 style={styles.name}>{name}</TextRegular2>
    <TextMedium2>{value}</TextMedium2>
  </View>
);

/** For how long a boiler has burned lately. */
export function BurnDurations({ id }: { id: string }) {
  const dispatch = useDispatch();
  const [period, setPeriod] = useState<Period>(PERIODS[0]);
  const { insightsData: data, error } =
    useSelector((state: RootState) => getBurnInsights(state, { id })) ?? {};
  const createdAt = useStored(getDeviceCreatedTimeStamp, { id });
  const timezone = useSelector(getHomeZone);
  // A failure is told once until a read has worked.
  useFresh(() => dispatch(getInsights({ id, isQuiet: error !== undefined })), {
    subject: id,
    failure: error,
  });

  const choose = (index: number) => {
    const next = PERIODS[index] ?? period;
    setPeriod(next);
    dispatch(trackAction(trackingScreenNames.DASHBOARD_USAGE, events[next]));
  };
  if (!data) return null;
  // A monitor that was only just fitted has nothing to tell yet.
  const isNew = data[period].length === 0 && createdAt !== undefined;
  const list = isNew ? getInstallDateData(createdAt, timezone)[period] : data[period];
  const total = data[SINCE_LAST_SERVICE_KEY];
  return (
    <View style={styles.list}>
      <Switch
        tabs={PERIODS.map((name) => messages[name])}
        selectedIndex={PERIODS.indexOf(period)}
        onTabChange={choose}
      />
      {list.slice(0, dataPeriodMaxItemsMap[period]).map((entry) => (
        <Row key={entry.date} name={nameOf(period, entry.date)} value={describe(entry)} />
      ))}
      {total !== undefined && <Row name={messages.sinceService} value={formatDuration(total)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: size.ss5 },
  row: { flexDirection: "row", gap: size.ss5 },
  name: { flex: 1, minWidth: 0, color: theme.colors.evening },
});
