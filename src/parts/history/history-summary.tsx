import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { SummaryBoard } from "@/components/charts/summary-board";
import { getConfigJS } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { Text, TextMedium4, TextMedium6 } from "@/theme/text";
import { size } from "@/theme/theme";
import { HFMStatus } from "./hfm-status";

interface HistorySummaryProps {
  /** Of a heating product. Without it nothing is said of how the heating does. */
  id?: string;
  leftLabel: string | MessageDescriptor;
  rightLabel: string | MessageDescriptor;
  leftMessage: ReactElement;
  rightMessage: ReactElement;
  isCurrentPeriod?: boolean;
  /** Stands in place of the state of one zone. */
  status?: ReactElement;
}

/** The two figures of a period. Under those of the present one stands how the heating does. */
export function HistorySummary(props: HistorySummaryProps) {
  const { id, leftLabel, rightLabel, leftMessage, rightMessage, isCurrentPeriod = false } = props;
  // A card on the page says it then.
  const hasCard = useStored(getConfigJS, "features:hfmStatus");
  const status = props.status ?? (id ? <HFMStatus id={id} /> : undefined);
  const isStatusShown = isCurrentPeriod && !hasCard && status !== undefined;
  return (
    <View style={isStatusShown && styles.withStatus}>
      <SummaryBoard
        left={leftMessage}
        leftText={leftLabel}
        right={rightMessage}
        rightText={rightLabel}
        childElement={isStatusShown ? <View style={styles.status}>{status}</View> : undefined}
      />
    </View>
  );
}

interface SpendValueProps {
  spend: number;
  currency: string;
}

/** A sum of money. */
export const SpendValue = ({ spend, currency }: SpendValueProps) => (
  <Text size={4} center style={styles.spend}>
    <TextMedium4>{currency}</TextMedium4>
    <TextMedium6>{Number.isFinite(spend) ? spend : 0}</TextMedium6>
  </Text>
);

const styles = StyleSheet.create({
  withStatus: { marginBottom: size.ss6 },
  /** Lies over the lower edge of the board, which grows with it. */
  status: {
    zIndex: 1,
    alignItems: "center",
    marginTop: size.ss4,
    marginHorizontal: -size.ss6,
    marginBottom: -2 * size.ss6,
  },
  spend: { lineHeight: size.lh4, marginTop: size.ss5 },
});
