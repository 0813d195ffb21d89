/*
 * Lists a charger's transactions one month at a time, with a switch for the figure shown on the
 * right of each row. The transactions and the earliest time come from the store and are cut into
 * monthly slices; the page number picks the slice, and its items become the rows. Page and figure
 * are local state, so changing the figure keeps the month. A press on a row opens that transaction
 * on its own screen.
 */
import { useMemo, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import type { ChargingTransaction } from "@/api/ev-charger";
import { DualLineRightText } from "@/components/cell/right-text-rows";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { PeriodNavigator } from "@/parts/history/period-navigator";
import { type Consumption, KWH } from "@/state/charging-history/constants";
import { formatConsumption, getBreakdown, sumBreakdown } from "@/state/charging-history/figures";
import { type LabelledTransaction, sliceMonthly } from "@/state/charging-history/periods";
import { getChargingHistory, getEarliestTimestamp } from "@/state/charging-history/selectors";
import { getElectricTariff } from "@/state/energy-tariffs/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { formatChargingTime } from "./length";
import { AddTariffPrompt, NoChargeHistory } from "./nothing-to-show";
import { describePlace } from "./places";
import { ConsumptionSwitch } from "./switches";

interface RowProps {
  transaction: LabelledTransaction;
  consumption: Consumption;
  onPress: () => void;
}

/**
 * The transaction's totalKWhEnergy comes after the spread, so it wins over any field of that name
 * in the summed breakdown.
 */
const Row = ({ transaction, consumption, onPress }: RowProps) => (
  <DualLineRightText
    leftIcon={describePlace(transaction.transactionType).icon}
    text={transaction.label}
    subtext={formatChargingTime(transaction)}
    rightText={formatConsumption({
      consumption,
      ...sumBreakdown(getBreakdown(transaction)),
      totalKWhEnergy: transaction.totalKWhEnergy,
    })}
    onPress={onPress}
    hasArrow
    hasKeyline
    noHorizontalPadding
  />
);

/**
 * Passes on only the two ids, not the transaction itself. The void drops the result of push, as
 * nothing here waits for it.
 */
const openCharge = (chargerNodeId: string, { transactionId }: ChargingTransaction) =>
  void corvelNavigate.push(screenIds.evChargerTransaction, { chargerNodeId, transactionId });

interface ActivityCarouselProps {
  /** Of the charger. */
  id: string;
  /** The time up to which the charges are listed. */
  timestamp: number;
}

/** The charges month by month. */
export function ActivityCarousel({ id, timestamp }: ActivityCarouselProps) {
  // Index into the slices. Going left raises it and going right lowers it, and the navigator hides
  // the control that would leave the range: with three slices, left is hidden on page 2 and right
  // on page 0.
  const [page, setPage] = useState(0);
  // Starts with the one figure that is shown even without a tariff.
  const [consumption, setConsumption] = useState<Consumption>(KWH);
  const { transactions } = useStored(getChargingHistory, { id });
  const earliest = useStored(getEarliestTimestamp, { id });
  const hasTariff = useSelector(getElectricTariff) !== undefined;
  // Cut again only when one of the inputs changes, not when the reader turns a page or switches
  // the figure.
  const slices = useMemo(
    () => sliceMonthly(transactions, timestamp, earliest),
    [transactions, timestamp, earliest],
  );
  // Where there is no slice, the label is undefined, which leaves out the navigator, and the items
  // are an empty list.
  const { label, items = [] } = slices[page] ?? {};
  // toSorted makes a copy, so the remembered slices keep their own order. Start times 100, 300 and
  // 200 come out as 300, 200 and 100.
  const newestFirst = items.toSorted((a, b) => b.startTime - a.startTime);
  // Any figure but KWH needs an electric tariff. Without one the list gets no rows even if there
  // are charges, so that its empty state appears and asks for a tariff; in KWH the same charges
  // are listed. The switch sits in the header and remains within reach.
  const isPriceless = consumption !== KWH && !hasTariff;
  return (
    <FlatList
      data={isPriceless ? [] : newestFirst}
      keyExtractor={({ transactionId }) => String(transactionId)}
      renderItem={({ item }) => (
        <Row transaction={item} consumption={consumption} onPress={() => openCharge(id, item)} />
      )}
      ListHeaderComponent={
        <View style={styles.head}>
          {label && (
            <PeriodNavigator
              label={label}
              onPageLeft={() => setPage(page + 1)}
              hideLeftControl={page + 1 >= slices.length}
              onPageRight={() => setPage(page - 1)}
              hideRightControl={page === 0}
            />
          )}
          <ConsumptionSwitch consumption={consumption} onConsumptionTabChange={setConsumption} />
        </View>
      }
      ListEmptyComponent={isPriceless ? <AddTariffPrompt /> : <NoChargeHistory />}
      // As many as a screen shows.
      initialNumToRender={10}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * The automatic side margins centre the column once the window is wider than MAX_WIDTH.
 */
const styles = StyleSheet.create({
  content: {
    width: "100%",
    maxWidth: MAX_WIDTH,
    marginHorizontal: "auto",
    paddingVertical: size.ss6,
    paddingHorizontal: size.ss8,
  },
  head: { gap: size.ss5, marginBottom: size.ss4 },
});
