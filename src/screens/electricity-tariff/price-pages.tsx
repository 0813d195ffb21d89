/*
 * Asks for the prices of a tariff, with one shared form behind the three exported pages.
 * PriceInput reports each change to the form, which decides whether the price will do and passes
 * it on as plain number text. The pages differ in their texts and in the context field that they
 * read and send. The off-peak page also lays a notice over the form.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { WarningBox } from "@/components/warning-box/warning-box";
import { useCallSupport } from "@/parts/ev-charger/use-call-support";
import { StepPage } from "@/parts/install/step-page";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { messages as general, priceMessages as messages } from "./messages";
import { PriceInput } from "./price-input";

/** Two digits for whole pence, five behind the point. */
const DIGITS = 7;
/**
 * Counted from zero, so PriceInput puts the separator after the second box.
 */
const DOT_INDEX = 1;
/** However the journey goes on, the button doesn't stay busy. */
const LONGEST_WAIT = 3000;

interface ElectricityPriceInputProps {
  title: MessageDescriptor;
  qaName: string;
  buttonText: MessageDescriptor;
  back: () => void;
  /**
   * Receives the price without padding, such as "7.5" for boxes that hold "07.5".
   */
  next: (price: string) => void;
  initialFocusIndex?: number;
  /** What has been entered before. */
  price?: string;
}

/** A price below a penny is a slip. */
const isPrice = (text: string) => text.length > DOT_INDEX && !text.startsWith("00");

/** Asks for a price of electricity. */
export function ElectricityPriceInput(props: ElectricityPriceInputProps) {
  const { title, qaName, buttonText, back, next, initialFocusIndex, price: entered = "" } = props;
  // Starts from the earlier price, because PriceInput reports changes and not the value it was
  // given. Without this, an unchanged "24.5" would leave the button disabled.
  const [price, setPrice] = useState(entered);
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => {
    if (!isBusy) return;
    // The last argument is handed to setIsBusy, so the timer calls setIsBusy(false).
    const timer = setTimeout(setIsBusy, LONGEST_WAIT, false);
    // Stops the timer when the page goes away or isBusy changes first.
    return () => clearTimeout(timer);
  }, [isBusy]);
  const goOn = () => {
    setIsBusy(true);
    // The boxes have a zero before a price of less than ten.
    next(String(Number(price)));
  };
  return (
    <StepPage
      title={title}
      body={[general.thisHelpsCharging]}
      buttons={[
        { text: buttonText, onPress: goOn, isDisabled: !isPrice(price), isLoading: isBusy, qaName: "next" },
      ]}
      backAction={back}
      qaName={qaName}
    >
      <View style={styles.fields}>
        <PriceInput
          title={messages.enterUnit}
          dotIndex={DOT_INDEX}
          inputFields={DIGITS}
          initialFocusIndex={initialFocusIndex}
          initialValue={entered}
          onInputChange={setPrice}
          onInputComplete={setPrice}
          autoFocus
        />
        <WarningBox text={general.typeTip} isTip isSapphire isSmall />
      </View>
    </StepPage>
  );
}

interface PageProps {
  context: TariffContext;
}

export function SinglePrice({ context }: PageProps) {
  const send = useSend(tariffEntry);
  return (
    <ElectricityPriceInput
      title={messages.howMuch}
      qaName="single-price"
      buttonText={shared.next}
      price={context.peakOrSinglePrice}
      back={() => send("BACK")}
      next={(peakOrSinglePrice) => send("NEXT", { peakOrSinglePrice })}
    />
  );
}

/**
 * Shares peakOrSinglePrice with SinglePrice: both pages show and send the same field, and the kind
 * of tariff tells which price it is. A change to that field concerns both.
 */
export function PeakPrice({ context }: PageProps) {
  const send = useSend(tariffEntry);
  return (
    <ElectricityPriceInput
      title={messages.howMuchPeak}
      qaName="peak-price"
      buttonText={shared.next}
      price={context.peakOrSinglePrice}
      back={() => send("BACK")}
      next={(peakOrSinglePrice) => send("NEXT", { peakOrSinglePrice })}
    />
  );
}

/** Says each time that two prices are all that the app knows. */
export function OffPeakPrice({ context }: PageProps) {
  const send = useSend(tariffEntry);
  const callSupport = useCallSupport();
  // Open from the first render, so the notice comes before the price can be typed.
  const notice = useModalVisible(true);
  // Stays falsy when useCallSupport gives no function, and the sheet then has just the button to
  // continue.
  const call = callSupport && {
    title: general.callUs,
    icon: "CALL" as const,
    action() {
      // The notice closes before the call starts, so it isn't still open over the form afterwards.
      notice.close();
      callSupport();
    },
    Component: Button.Secondary,
  };
  return (
    <>
      <ElectricityPriceInput
        title={messages.howMuchOffPeak}
        qaName="offpeak-price"
        buttonText={shared.next}
        price={context.offPeakPrice}
        back={() => send("BACK")}
        next={(offPeakPrice) => send("NEXT", { offPeakPrice })}
      />
      <IconTextActionSheet
        isVisible={notice.isVisible}
        onClose={notice.close}
        icon="INFO"
        title={messages.supportedMultiRates}
        body={messages.supportedMultiRatesDetail}
        buttons={[{ title: general.continue, action: notice.close }, ...(call ? [call] : [])]}
      />
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: size.ss4 } });
