/*
 * Shows what was entered so that the user can confirm it, and asks when the contract ends. The
 * summaries read the journey's context and send events, some of which lead back to a price. Pages
 * that end the questions share useFinish, whose button shows that work is under way. The expiry
 * page keeps its choice in local state until it is sent.
 */
import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Calendar } from "@/components/calendar/calendar";
import { DualLine } from "@/components/cell/line-rows";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { formatDate, formatPricePeriod } from "@/state/electricity-tariff/periods";
import { PLATFORM_EXPIRY_DATE_FORMAT } from "@/state/energy-tariffs/tariff-body";
import { getTodayAsString } from "@/state/hub/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import { TextMedium3, TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import picture from "./img-multitariff-schedule.svg";
import { messages as general, endMessages as messages } from "./messages";

interface PageProps {
  context: TariffContext;
}

/**
 * Copies the shared message before adding the supplier, so other uses of it stay as they are. A
 * missing supplier becomes an empty text.
 */
const titleOf = ({ supplier = "" }: TariffContext) => ({ ...messages.lookRight, values: { supplier } });

interface MultiRateCellsProps {
  onPressPeak?: () => void;
  /**
   * Leaving out a handler makes its row plain: MultiRateCells then shows no arrow.
   */
  onPressoffPeak?: () => void;
  /** Prices with their times. */
  peakResume: string;
  offPeakResume: string;
  hasKeyline?: boolean;
}

/** Both rates of a tariff. Those that can be changed lead there. */
export function MultiRateCells(props: MultiRateCellsProps) {
  const { onPressPeak, onPressoffPeak, peakResume, offPeakResume, hasKeyline } = props;
  // The order here is the order on the screen, with the off-peak rate first.
  const rates = [
    { title: general.oPeakRate, resume: offPeakResume, onPress: onPressoffPeak },
    { title: general.peakRate, resume: peakResume, onPress: onPressPeak },
  ];
  return rates.map(({ title, resume, onPress }) => (
    <DualLine
      key={title.id}
      text={title}
      subtext={resume}
      hasKeyline={hasKeyline}
      hasArrow={onPress !== undefined}
      onPress={onPress}
      noHorizontalPadding
    />
  ));
}

/**
 * Each row leads to the page of its own price through OFFPEAK or PEAK, while NEXT accepts both
 * rates as shown.
 */
export function MultiRateSummary({ context }: PageProps) {
  const send = useSend(tariffEntry);
  return (
    <StepPage
      title={titleOf(context)}
      buttons={[{ text: shared.next, onPress: () => send("NEXT"), qaName: "next" }]}
      backAction={() => send("BACK")}
      qaName="multi-rate-summary"
    >
      <MultiRateCells
        offPeakResume={formatPricePeriod(context.offPeakPrice, context.offPeakPeriodsAsText)}
        peakResume={formatPricePeriod(context.peakOrSinglePrice, context.peakPeriodsAsText)}
        onPressoffPeak={() => send("OFFPEAK")}
        onPressPeak={() => send("PEAK")}
        hasKeyline
      />
    </StepPage>
  );
}

/** The same for a tariff with one price. */
export function TariffSummary({ context }: PageProps) {
  const send = useSend(tariffEntry);
  const finish = useFinish();
  // The contract's end is optional, since ExpiryDate can be skipped; its row is left out when
  // there is none.
  const { peakOrSinglePrice, contractExpiry } = context;
  return (
    <StepPage
      title={titleOf(context)}
      buttons={[finish]}
      backAction={() => send("BACK")}
      qaName="tariff-summary"
    >
      <DualLine
        text={general.singleRate}
        subtext={formatPricePeriod(peakOrSinglePrice).trim()}
        noHorizontalPadding
      />
      {contractExpiry && (
        <DualLine text={general.contractEnd} subtext={formatDate(contractExpiry)} noHorizontalPadding />
      )}
    </StepPage>
  );
}

/** A button that stays busy until the journey shows another page. */
function useFinish(): StepButton {
  const send = useSend(tariffEntry);
  // Nothing here sets this back to false, unlike the timer in ElectricityPriceInput. The button is
  // ready again when the page is mounted anew.
  const [isBusy, setIsBusy] = useState(false);
  const finish = () => {
    setIsBusy(true);
    send("NEXT");
  };
  return { text: general.finish, onPress: finish, isLoading: isBusy, qaName: "finish" };
}

export function SyncToScheduleConfirmation() {
  const send = useSend(tariffEntry);
  return (
    <StepPage
      picture={picture}
      title={messages.syncToScheduleConfirmationTitle}
      body={[messages.syncToScheduleConfirmationSubtitle]}
      buttons={[useFinish()]}
      backAction={() => send("BACK")}
      qaName="screen.synch-to-schedule-confirmation"
    />
  );
}

/** There are no prices to enter. */
export function AgileTariff() {
  const send = useSend(tariffEntry);
  return (
    <StepPage
      title={messages.agileTariff}
      buttons={[useFinish()]}
      backAction={() => send("BACK")}
      qaName="screen.agile-tariff"
    >
      <View style={styles.texts}>
        <TextMedium3>{messages.agileTariffSupport}</TextMedium3>
        <TextRegular3>{messages.agileTariffBody}</TextRegular3>
      </View>
    </StepPage>
  );
}

/** Nobody signs for longer. */
const LONGEST_CONTRACT = { years: 5 };

export function ExpiryDate({ context }: PageProps) {
  const send = useSend(tariffEntry);
  const today = useSelector(getTodayAsString);
  // Starts with the date entered earlier, if any, so coming back to this page shows it as chosen.
  const [contractExpiry, setDate] = useState(context.contractExpiry);
  // Has to come out in the same form as the calendar's dates, because choose compares them as
  // text. From 29 February, five years on is 28 February, since Luxon keeps within the month.
  const last = DateTime.fromISO(today).plus(LONGEST_CONTRACT).toFormat(PLATFORM_EXPIRY_DATE_FORMAT);
  // Kept apart from the chosen date, so that leafing through the months doesn't alter the choice.
  // The calendar opens at the chosen date or else at today.
  const [month, setMonth] = useState(contractExpiry ?? today);
  const choose = ({ dateString }: { dateString: string }) => {
    // Both ends are allowed. Comparing text puts dates in order only if they have the year first,
    // then month and day with leading zeros. A day outside the range leaves the earlier choice in
    // place.
    if (dateString >= today && dateString <= last) setDate(dateString);
  };
  return (
    <StepPage
      title={messages.whenExpires}
      body={[messages.whenExpiresDetail]}
      buttons={[
        {
          text: shared.next,
          // Sends the chosen day, whereas skipping sends an explicit undefined, even if a day is
          // marked in the calendar.
          onPress: () => send("NEXT", { contractExpiry }),
          isDisabled: !contractExpiry,
          qaName: "next",
        },
        { text: messages.skip, onPress: () => send("NEXT", { contractExpiry: undefined }), isFlat: true },
      ]}
      backAction={() => send("BACK")}
      qaName="contract-expiry"
    >
      <Calendar
        current={month}
        minDate={today}
        maxDate={last}
        today={today}
        hasYear
        markedDates={contractExpiry ? { [contractExpiry]: { selected: true } } : {}}
        onDayPress={choose}
        onMonthChange={({ dateString }) => setMonth(dateString)}
      />
      {contractExpiry && (
        <TextMedium4 role="status" style={styles.chosen}>
          {{ ...messages.chosenDay, values: { date: formatDate(contractExpiry) } }}
        </TextMedium4>
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({ texts: { gap: size.ss5 }, chosen: { marginTop: size.ss5 } });
