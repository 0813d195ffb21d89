import { StyleSheet, View } from "react-native";
import { HFMStatusContent } from "@/parts/history/hfm-status";
import { HEATING_STATUS_FAILURE } from "@/state/heating-control/constants";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

/** Which zone has which colour. */
export const ChartsNames = ({ names }: { names: readonly { name: string; color: string }[] }) => (
  <View style={styles.legend}>
    {names.map(({ name, color }) => (
      <View key={`${color} ${name}`} style={styles.entry}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <TextRegular2>{name}</TextRegular2>
      </View>
    ))}
  </View>
);

export interface HistoryZone {
  /** Of its heating product. */
  id: string;
  name: string;
  failureStatus?: string;
}

/** Tells of the first zone that doesn't warm up as it should, or that all do. */
export function HFMStatusMultizone({ zones }: { zones: readonly HistoryZone[] }) {
  const failing = zones.find(({ failureStatus }) => failureStatus === HEATING_STATUS_FAILURE);
  const shown = failing ?? zones[0];
  return shown && <HFMStatusContent id={shown.id} hasAlert={failing !== undefined} />;
}

const styles = StyleSheet.create({
  legend: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", paddingVertical: size.ss8 },
  entry: { flexDirection: "row", alignItems: "center", marginRight: size.ss6 },
  dot: { width: 10, height: 10, marginRight: size.ss4, borderRadius: 5 },
});
