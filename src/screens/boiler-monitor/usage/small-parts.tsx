import { StyleSheet, View } from "react-native";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Icon } from "@/icons/icon";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular2, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { usageMessages as messages, noDataMessages } from "./messages";

interface NoDataProps {
  title?: MessageDescriptor;
  subtitle?: MessageDescriptor;
  trackScreenId?: string;
  isLoading?: boolean;
}

/** Stands in place of a chart that would be empty. */
export function NoData(props: NoDataProps) {
  const { title = noDataMessages.title, subtitle = noDataMessages.subtitle, isLoading = false } = props;
  useTrackView(props.trackScreenId);
  if (isLoading) return null;
  return (
    <View style={styles.noData}>
      <Icon type="GRAPHS" size="LARGE" />
      <TextMedium4Center>{title}</TextMedium4Center>
      <TextRegular3Center>{subtitle}</TextRegular3Center>
    </View>
  );
}

/** Says why a boiler may seem to heat no water. */
export function NoUsage() {
  const { isVisible, open, close } = useModalVisible(false);
  return (
    <View style={styles.noUsage}>
      <Button.Flat icon="INFO" message={messages.notSeeingUsage} isXSmall onPress={open} />
      <ActionSheet
        isModalVisible={isVisible}
        icon="HOT_WATER"
        title={messages.notSeeingUsage}
        content={[messages.notSeeingUsageBody]}
        cancelButtonText={general.close}
        onClose={close}
      />
    </View>
  );
}

const { orange, frost } = theme.colors;
export const seriesColours = { heating: orange, hotWater: frost };

const LegendEntry = ({ colour, text }: { colour: string; text: MessageDescriptor }) => (
  <View style={styles.entry}>
    <View style={[styles.dot, { backgroundColor: colour }]} />
    <TextRegular2>{text}</TextRegular2>
  </View>
);

export const Legend = () => (
  <View style={styles.legend}>
    <LegendEntry colour={seriesColours.heating} text={messages.legendHeating} />
    <LegendEntry colour={seriesColours.hotWater} text={messages.legendHotWater} />
  </View>
);

const styles = StyleSheet.create({
  noData: { alignItems: "center", gap: size.ss5, paddingVertical: size.ss9, paddingHorizontal: size.ss8 },
  noUsage: { alignItems: "center" },
  legend: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: size.ss7 },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
