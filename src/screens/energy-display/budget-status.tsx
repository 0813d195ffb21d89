/*
 * Turns the rating of the period in view into a coloured dot and a sentence. `findColour` picks
 * the rating and the word for the period, `getBudgetStatus` checks the rating against the known
 * colours and builds the message, and `BudgetStatus` draws both. A rating that isn't known ends in
 * the shared empty status, a red dot without words.
 */
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import type { PeriodType } from "@/state/energy-display/constants";
import type { RAGStatus } from "@/state/energy-display/readings";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { budgetStatusMessages as messages } from "./messages";

const { emerald, orange, cranberry, slate } = theme.colors;

/**
 * The keys double as the list of ratings that `isColour` accepts, so `words` needs an entry for
 * each of them.
 */
export const COLOURS = { GREEN: emerald, AMBER: orange, RED: cranberry } as const;
const words = { GREEN: messages.onTrack, AMBER: messages.riskOverspending, RED: messages.overspent };

interface BudgetStatusProps {
  ragStatus: RAGStatus;
  currentTimeView: PeriodType;
}
interface ShownStatus {
  statusColour: string;
  statusMessage?: MessageDescriptor;
}

export const EMPTY_BUDGET_STATUS: ShownStatus = { statusColour: COLOURS.RED };
export const EMPTY_COLOUR_PERIOD: { colour?: string; period?: MessageDescriptor } = {};

function findColour({ ragStatus, currentTimeView }: BudgetStatusProps): typeof EMPTY_COLOUR_PERIOD {
  switch (currentTimeView) {
    case "DAY":
      return { colour: ragStatus.currDay, period: messages.day };
    case "WEEK":
      return { colour: ragStatus.currWeek, period: messages.week };
    case "MONTH":
      return { colour: ragStatus.currMth, period: messages.month };
    case "YEAR":
      return { colour: ragStatus.thisYear, period: messages.year };
    default:
      return EMPTY_COLOUR_PERIOD;
  }
}

/**
 * Own keys only, so an inherited name such as "toString" doesn't pass as a rating. The narrowed
 * type is what lets `getBudgetStatus` look up both tables.
 */
const isColour = (colour?: string): colour is keyof typeof COLOURS =>
  colour !== undefined && Object.hasOwn(COLOURS, colour);

export function getBudgetStatus(props: BudgetStatusProps): ShownStatus {
  const { colour, period } = findColour(props);
  if (!isColour(colour) || !period) return EMPTY_BUDGET_STATUS;
  // The descriptor is copied, as the one in `words` is shared and must not keep the values of one
  // call. AMBER in a WEEK gives orange and `riskOverspending`, with the word for the week as its
  // `period`.
  return {
    statusColour: COLOURS[colour],
    statusMessage: { ...words[colour], values: { period: formatMessage(period) } },
  };
}

/** Whether spending keeps to the budget in the present day, week, month or year. */
export function BudgetStatus(props: BudgetStatusProps) {
  const { statusColour, statusMessage } = getBudgetStatus(props);
  return (
    <View style={styles.row}>
      <Icon type="CIRCLE_FILLED" size="XSMALL" colour={statusColour} />
      <TextRegular3 {...getA11yQAProps("cad.budget-status-text")} style={styles.text}>
        {statusMessage}
      </TextRegular3>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: size.ss3 },
  text: { flexShrink: 1, color: slate },
});
