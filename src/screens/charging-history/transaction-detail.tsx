/*
 * Shows a single charge: place and day, times, energy and cost by rate, and the car. ChargePage
 * looks the charge up in the store by charger and transaction, and Figures lays out its rows.
 * VehicleRow lets the user pick another car and dispatches the change instead of keeping it
 * locally, so what is shown still comes from the transaction in the store.
 */
import { DateTime } from "luxon";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { ChargingTransaction, Vehicle } from "@/api/ev-charger";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Badge, BadgeText } from "@/components/badge/badge";
import { TwoColumnsText } from "@/components/cell/right-text-rows";
import { IconProfile } from "@/components/hero/profile-header";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Closable } from "@/components/permissions/closable";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { nameVehicle, VehicleSheet } from "@/parts/ev-charger/vehicle-sheet";
import { WhileInHome } from "@/parts/support/while-in-home";
import { putTransactionDetail } from "@/state/charging-history/actions";
import { CURRENCY, KWH } from "@/state/charging-history/constants";
import { formatConsumption, getBreakdown, sumBreakdown } from "@/state/charging-history/figures";
import { getIsLoadingDetail, getTransaction } from "@/state/charging-history/selectors";
import { TRANSACTION_TYPE, VEHICLE_TYPE } from "@/state/ev-charger/constants";
import { getCharger } from "@/state/ev-charger/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatDay, formatDayTime } from "@/texts/dates";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { formatChargingTime } from "./length";
import { chartMessages, detailMessages as messages } from "./messages";
import { describePlace } from "./places";

/** Whether the cost of a charge can be claimed back. */
const CostTag = ({ vehicleType }: { vehicleType?: string }) => {
  // Only a commercial vehicle counts; an unknown or missing type is shown as not reimbursable.
  const isReimbursable = vehicleType === VEHICLE_TYPE.COMMERCIAL;
  return (
    <Badge color={isReimbursable ? "sapphire" : "slate"}>
      <BadgeText>{isReimbursable ? messages.reimbursable : messages.nonReimbursable}</BadgeText>
    </Badge>
  );
};

interface TransactionProps {
  /** Of the charger. */
  chargerNodeId: string;
  transaction: ChargingTransaction;
}

/** The car, which the user can correct. */
function VehicleRow({ chargerNodeId, transaction }: TransactionProps) {
  const dispatch = useDispatch();
  const { vehicles = [] } = useStored(getCharger, { id: chargerNodeId });
  // While a change is being sent, the row can't be pressed and a spinner replaces the cost tag, so
  // a second choice can't be started from it.
  const isChanging = useSelector(getIsLoadingDetail);
  const reason = useSelector(getMissingRight);
  const sheet = useModalVisible(false);
  // A charge may consist of several merged transactions. One that isn't merged stands for itself,
  // so the change gets a list of ids either way.
  const { vehicleData, transactionId, mergedTransactionIds = [transactionId] } = transaction;
  // Prefers the entry in the charger's own list and falls back on the one stored with the charge,
  // so a car that is no longer listed still has its name. With neither, the row asks the user to
  // choose a car.
  const vehicle = vehicles.find(({ id }) => id === vehicleData?.id) ?? vehicleData;
  const choose = ({ id: vehicleId, vehicleType }: Vehicle) => {
    // Choosing the present car again sends nothing.
    if (vehicleId === vehicleData?.id) return;
    // A charge without a type is sent as one at home, which is also how describePlace shows it.
    const { transactionType = TRANSACTION_TYPE.HOME } = transaction;
    // The type of the chosen vehicle goes along with its id, as the cost tag depends on that type.
    const change = { mergedTransactionIds, vehicleId, transactionType, vehicleType };
    dispatch(putTransactionDetail({ chargerId: chargerNodeId, ...change }));
  };
  return (
    <Closable reason={reason} name={messages.car}>
      <TwoColumnsText
        text={messages.car}
        subtext={vehicle ? nameVehicle(vehicle) : messages.unknownCar}
        onPress={isChanging || vehicles.length === 0 ? undefined : sheet.open}
        hasArrow={!isChanging && vehicles.length > 0}
        hasKeyline
      >
        {isChanging ? (
          <IndeterminateCircularIndicator size={24} />
        ) : (
          vehicleData && <CostTag vehicleType={vehicleData.vehicleType} />
        )}
      </TwoColumnsText>
      <VehicleSheet
        id={chargerNodeId}
        title={messages.whichCar}
        isVisible={sheet.isVisible}
        onClose={sheet.close}
        onChoose={choose}
      />
    </Closable>
  );
}

function Figures({ chargerNodeId, transaction }: TransactionProps) {
  const zone = useSelector(getHomeZone);
  const { startTime, endTime, totalKWhEnergy } = transaction;
  // Times are read in the zone of the home, not that of the phone, so a traveller sees the same
  // day and hour as at home.
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  // Energy goes under the name and cost to the right. A cost of 0 is left out, as it may just mean
  // that no price was known.
  const both = (used: { kWh: number; cost: number }) => ({
    subtext: formatConsumption({ consumption: KWH, ...used, totalKWhEnergy }),
    rightText: used.cost > 0 ? formatConsumption({ consumption: CURRENCY, ...used }) : undefined,
  });
  const breakdown = getBreakdown(transaction);
  // A rate gets a row only if energy was used at it: with 6 kWh off-peak and 0 at peak, just the
  // first remains. A single rate has no row, so a charge without the other two shows only its
  // total.
  const rates = [
    { text: chartMessages.offPeak, used: breakdown.offPeak },
    { text: chartMessages.peak, used: breakdown.peak },
  ].filter(({ used }) => used.kWh > 0);
  // A missing end time means the charge goes on. formatChargingTime then counts up to the present
  // moment, so the duration is that of this render.
  const times = [
    { text: messages.start, subtext: formatDayTime(at(startTime)) },
    { text: messages.end, subtext: endTime ? formatDayTime(at(endTime)) : messages.goesOn },
    { text: messages.duration, subtext: formatChargingTime(transaction) },
  ];
  const { icon, name } = describePlace(transaction.transactionType);
  return (
    <>
      <IconProfile icon={icon} title={name} subTitle={formatDay(at(startTime))}>
        <Spacer size={10} />
      </IconProfile>
      <WidthContainer>
        {times.map((row) => (
          <TwoColumnsText key={row.text.id} {...row} hasKeyline />
        ))}
        {rates.map(({ text, used }) => (
          <TwoColumnsText key={text.id} text={text} {...both(used)} hasKeyline />
        ))}
        <TwoColumnsText text={messages.total} {...both(sumBreakdown(breakdown))} isMainTextBold hasKeyline />
        <VehicleRow chargerNodeId={chargerNodeId} transaction={transaction} />
      </WidthContainer>
    </>
  );
}

interface TransactionDetailProps {
  /** Of the charger. */
  chargerNodeId: string;
  transactionId: ChargingTransaction["transactionId"];
}

/**
 * Separate from TransactionDetail so that the lookup and the view tracking start only when
 * WhileInHome renders its children.
 */
function ChargePage({ chargerNodeId, transactionId }: TransactionDetailProps) {
  // May find nothing, in which case a short notice stands where the figures would be and the
  // header stays.
  const transaction = useStored(getTransaction, { chargerNodeId, transactionId });
  useTrackView("ev-charger.history.transaction");
  return (
    <Container>
      <Header title={messages.title} hideSettings a11yFocusOnTitle />
      <Alert />
      <Toaster />
      <ScrollView>
        {transaction ? (
          <Figures chargerNodeId={chargerNodeId} transaction={transaction} />
        ) : (
          <TextRegular3Center style={styles.gone}>{messages.gone}</TextRegular3Center>
        )}
      </ScrollView>
    </Container>
  );
}

/** One charge, and which car it was for. */
export const TransactionDetail = (props: TransactionDetailProps) => (
  <WhileInHome id={props.chargerNodeId}>
    <ChargePage {...props} />
  </WhileInHome>
);

const styles = StyleSheet.create({ gone: { padding: size.ss8 } });
