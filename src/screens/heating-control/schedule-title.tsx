/*
 * Draws one centred line above a schedule. Mode and optimum start are both read for the product,
 * and the mode has the last word.
 */
import { StyleSheet, View } from "react-native";
import { useZone } from "@/components/heating/use-zone";
import { messages } from "@/state/heating-control/messages";
import { getMode, getOptimumStart } from "@/state/heating-control/readers";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/** Tells above a zone's week whether the zone follows it. */
export function ScheduleTitle({ productId }: { productId: string }) {
  const mode = useZone(getMode, productId);
  const isReadyBy = useZone(getOptimumStart, productId);
  // Chosen before the mode is looked at, but used in SCHEDULE alone: with optimum start on and
  // another mode, the line still reads scheduleOff.
  const inUse = isReadyBy ? messages.readyByActive : messages.heatingScheduleActive;
  return (
    <View style={styles.title}>
      <TextRegular3Center>{mode === "SCHEDULE" ? inUse : messages.scheduleOff}</TextRegular3Center>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { padding: size.ss6, borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
