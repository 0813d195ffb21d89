import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { SummaryBoard } from "@/components/charts/summary-board";
import { LoadingActivity } from "@/components/status/loading-activity";
import { Icon } from "@/icons/icon";
import { trackAction } from "@/state/analytics/actions";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import { startGuide } from "@/state/guide/actions";
import { guideIds, targets } from "@/state/guide/guides";
import type { Measurement } from "@/state/heat-pump/records";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular2, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getAverageEfficiency, getTotal } from "./figures";
import { pageMessages as messages } from "./messages";
import { eventActions, eventScreens } from "./vocabulary";

/** Of the bars and dots of energy. */
export const USED = theme.colors.sapphire;
export const PRODUCED = theme.colors.merigold;

type Energy = Pick<Measurement, "energyUsed" | "energyProduced">;

/** The energy of a period, and how much heat came of it. A press on that explains it. */
export function Summary({ data }: { data: readonly Energy[] }) {
  const dispatch = useDispatch();
  const openPage = useOpenConfiguredPage();
  const learnMore = () => {
    dispatch(trackAction(eventScreens.USAGE_SCREEN, eventActions.TAP_HELP));
    openPage("heatPump:learnMoreURL");
  };
  return (
    <SummaryBoard
      leftText={messages.summaryTotal}
      left={{ larger: getTotal(data), smaller: "kWh" }}
      rightText={messages.summaryAvg}
      right={{ larger: getAverageEfficiency(data), smaller: "x" }}
      rightGuide={{
        id: targets.efficiency,
        handleShowTooltip: () => dispatch(startGuide({ id: guideIds.heatPumpDayChart })),
        onFinish: learnMore,
      }}
      noDataAvailable={data.length === 0}
    />
  );
}

/** What a colour or a line of a chart stands for. */
export const LegendEntry = ({ mark, text }: { mark: ReactNode; text: MessageDescriptor }) => (
  <View style={styles.entry}>
    {mark}
    <TextRegular2>{text}</TextRegular2>
  </View>
);
export const LegendRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.legend}>{children}</View>
);
export const Dot = ({ colour }: { colour: string }) => (
  <View style={[styles.dot, { backgroundColor: colour }]} />
);

export const Legend = () => (
  <LegendRow>
    <LegendEntry mark={<Dot colour={USED} />} text={messages.legendEnergyUsed} />
    <LegendEntry mark={<Dot colour={PRODUCED} />} text={messages.legendEnergyProd} />
  </LegendRow>
);

export function NoDataMessage() {
  useTrackView(eventScreens.ZERO_DATA_SCREEN);
  return (
    <View style={styles.centred}>
      <Icon type="GRAPHS" size="LARGE" colour={theme.colors.evening} />
      <TextMedium4Center>{messages.noDataTitle}</TextMedium4Center>
      <TextRegular3Center>{messages.noDataSubtitle}</TextRegular3Center>
    </View>
  );
}

export const Loading = () => (
  <View style={styles.centred}>
    <LoadingActivity isOverlay={false} />
  </View>
);

const DOT = 10;

const styles = StyleSheet.create({
  legend: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    columnGap: size.ss7,
    rowGap: size.ss2,
  },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  centred: {
    flexGrow: 1,
    minHeight: 200,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss5,
    padding: size.ss8,
  },
});
