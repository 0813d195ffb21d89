import { StyleSheet, View } from "react-native";
import type { MonthCost } from "@/api/heating-costs";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import { getActual, getMonthEnd, getTotal } from "@/state/heating-costs/month-costs";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { trackerMessages as messages } from "../messages";

interface StatusProps {
  budget?: MonthCost;
  isCurrentMonth: boolean;
  currency: string;
}

interface Status {
  statusMessage: MessageDescriptor;
  statusColour: string;
}

const { slate, cranberry, merigold, emerald } = theme.colors;

/** How a month's spend stands to its budget. */
export function getTrackerStatus({ budget, isCurrentMonth, currency }: StatusProps): Status {
  if (!budget?.actual) return { statusMessage: messages.noFigures, statusColour: slate };
  const total = getTotal(budget);
  const amount = getActual(budget) - total;
  if (amount > 0) {
    return {
      statusMessage: { ...messages.overBudget, values: { currency, amount } },
      statusColour: cranberry,
    };
  }
  if (!isCurrentMonth) return { statusMessage: messages.withinBudget, statusColour: emerald };
  return getMonthEnd(budget) > total
    ? { statusMessage: messages.mayGoOverBudget, statusColour: merigold }
    : { statusMessage: messages.onTrack, statusColour: emerald };
}

export function StatusTracker(props: StatusProps) {
  const { statusMessage, statusColour } = getTrackerStatus(props);
  return (
    <View style={styles.row}>
      <Icon type="CIRCLE_FILLED" size="XSMALL" colour={statusColour} />
      <TextRegular3 {...getA11yQAProps("heating-cost-tracker.status-text")} style={styles.text}>
        {statusMessage}
      </TextRegular3>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", paddingTop: size.ss7 },
  text: { flexShrink: 1, paddingLeft: size.ss3 },
});
