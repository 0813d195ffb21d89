import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { CardCell } from "@/components/cell/card-cell";
import { leadTo } from "@/navigation/lead-to";
import { screenIds } from "@/navigation/screen-ids";
import { getHeatingMultizoneHistoryEnabled } from "@/state/feature-flags/selectors";
import { viewTypesShort } from "@/state/heating-history/constants";
import { findPeriodForWeek, findPeriodForYear } from "@/state/heating-history/figures";
import { getHasAccessToHeatingHistoryBasic } from "@/state/heating-history/selectors";
import { DEFAULT_TIMEZONE, getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import { size } from "@/theme/theme";
import { historyMessages as messages } from "./messages";

interface HistoryCardProps {
  /** The heating product. */
  id: string;
  /** The first moment of the month that the page shows. */
  period: number;
}

const views = {
  [viewTypesShort.WEEKS]: findPeriodForWeek,
  [viewTypesShort.YEARS]: findPeriodForYear,
};

function HistoryCard({ id, period, type }: HistoryCardProps & { type: keyof typeof views }) {
  const now = useSelector(getCurrentTimeWithTimezone);
  const isOpen = useSelector(getHasAccessToHeatingHistoryBasic);
  const isSwitchedOn = useSelector(getHeatingMultizoneHistoryEnabled);
  const isMultizone = useSelector(hasMultipleZones) && isSwitchedOn;
  const screen = isMultizone ? screenIds.heatingHistoryMultizone : screenIds.heatingHistory;
  if (!isOpen) return null;
  const open = () => {
    const initialView = { type, period: views[type](period, now, now.zoneName ?? DEFAULT_TIMEZONE) };
    void leadTo(screen, { productId: id, ...(isMultizone ? undefined : { initialView }) });
  };
  return (
    <View style={styles.card}>
      <CardCell
        text={messages.title}
        subtext={messages.text}
        iconLeft="GRAPHS"
        a11yLabel={[messages.title, messages.text, messages.a11yLabel]}
        a11yHint={messages.a11yHint}
        onPress={open}
      />
    </View>
  );
}

/** Lead to the week or year of the heating history that a month lies in. */
export const WeekHeatingHistoryCard = memo((props: HistoryCardProps) => (
  <HistoryCard {...props} type={viewTypesShort.WEEKS} />
));
export const YearHeatingHistoryCard = memo((props: HistoryCardProps) => (
  <HistoryCard {...props} type={viewTypesShort.YEARS} />
));

const styles = StyleSheet.create({ card: { padding: size.ss8, paddingTop: 0 } });
