import { DateTime } from "luxon";
import { useState } from "react";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Calendar } from "@/components/calendar/calendar";
import { DualLine } from "@/components/cell/line-rows";
import { FormRows } from "@/components/form/form-page";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { formatDate, formatPricePeriod } from "@/state/electricity-tariff/periods";
import { PLATFORM_EXPIRY_DATE_FORMAT } from "@/state/energy-tariffs/tariff-body";
import { getTodayAsString } from "@/state/hub/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import { TextMedium3, TextMedium4, TextRegular3 } from "@/theme/text";
import { messages as general, endMessages as messages } from "./messages";
import { TariffPage } from "./tariff-page";
import { TariffPicture } from "./tariff-picture";

interface PageProps {
  context: TariffContext;
}

const titleOf = ({ supplier = "" }: TariffContext) => ({ ...messages.lookRight, values: { supplier } });

interface MultiRateCellsProps {
  onPressPeak?: () => void;
  onPressoffPeak?: () => void;
  /** Prices with their times. */
  peakResume: string;
  offPeakResume: string;
  hasKeyline?: boolean;
}

/** Both rates of a tariff. Those that can be changed lead there. */
export function MultiRateCells(props: MultiRateCellsProps) {
  const { onPressPeak, onPressoffPeak, peakResume, offPeakResume, hasKeyline } = props;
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
    />
  ));
}

export function MultiRateSummary({ context }: PageProps) {
  const send = useSend(tariffEntry);
  return (
    <TariffPage
      title={titleOf(context)}
      back={() => send("BACK")}
      qaName="multi-rate-summary"
      actions={
        <Button message={shared.next} onPress={() => send("NEXT")} qaName="next" isXtraSmall hasNoMargin />
      }
    >
      <FormRows>
        <MultiRateCells
          offPeakResume={formatPricePeriod(context.offPeakPrice, context.offPeakPeriodsAsText)}
          peakResume={formatPricePeriod(context.peakOrSinglePrice, context.peakPeriodsAsText)}
          onPressoffPeak={() => send("OFFPEAK")}
          onPressPeak={() => send("PEAK")}
          hasKeyline
        />
      </FormRows>
    </TariffPage>
  );
}

/** The same for a tariff with one price. */
export function TariffSummary({ context }: PageProps) {
  const send = useSend(tariffEntry);
  const { peakOrSinglePrice, contractExpiry } = context;
  return (
    <TariffPage
      title={titleOf(context)}
      back={() => send("BACK")}
      qaName="tariff-summary"
      actions={<FinishButton />}
    >
      <FormRows>
        <DualLine text={general.singleRate} subtext={formatPricePeriod(peakOrSinglePrice).trim()} />
        {contractExpiry && <DualLine text={general.contractEnd} subtext={formatDate(contractExpiry)} />}
      </FormRows>
    </TariffPage>
  );
}

/** Stays busy until the journey shows another page. */
function FinishButton() {
  const send = useSend(tariffEntry);
  const [isBusy, setIsBusy] = useState(false);
  const finish = () => {
    setIsBusy(true);
    send("NEXT");
  };
  return <Button message={general.finish} onPress={finish} isLoading={isBusy} qaName="finish" hasNoMargin />;
}

export function SyncToScheduleConfirmation() {
  const send = useSend(tariffEntry);
  return (
    <TariffPage
      title={messages.syncToScheduleConfirmationTitle}
      body={[messages.syncToScheduleConfirmationSubtitle]}
      picture={<TariffPicture name="schedule" />}
      back={() => send("BACK")}
      qaName="screen.synch-to-schedule-confirmation"
      actions={<FinishButton />}
    />
  );
}

/** There are no prices to enter. */
export function AgileTariff() {
  const send = useSend(tariffEntry);
  return (
    <TariffPage
      title={messages.agileTariff}
      back={() => send("BACK")}
      qaName="screen.agile-tariff"
      actions={<FinishButton />}
    >
      <TextMedium3>{messages.agileTariffSupport}</TextMedium3>
      <TextRegular3>{messages.agileTariffBody}</TextRegular3>
    </TariffPage>
  );
}

/** Nobody signs for longer. */
const LONGEST_CONTRACT = { years: 5 };

export function ExpiryDate({ context }: PageProps) {
  const send = useSend(tariffEntry);
  const today = useSelector(getTodayAsString);
  const [contractExpiry, setDate] = useState(context.contractExpiry);
  const last = DateTime.fromISO(today).plus(LONGEST_CONTRACT).toFormat(PLATFORM_EXPIRY_DATE_FORMAT);
  const [month, setMonth] = useState(contractExpiry ?? today);
  const choose = ({ dateString }: { dateString: string }) => {
    if (dateString >= today && dateString <= last) setDate(dateString);
  };
  return (
    <TariffPage
      title={messages.whenExpires}
      body={[messages.whenExpiresDetail]}
      back={() => send("BACK")}
      qaName="contract-expiry"
      actions={
        <>
          <Button
            message={shared.next}
            onPress={() => send("NEXT", { contractExpiry })}
            isDisabled={!contractExpiry}
            qaName="next"
            hasNoMargin
          />
          <Button.Flat
            message={messages.skip}
            onPress={() => send("NEXT", { contractExpiry: undefined })}
            hasNoMargin
          />
        </>
      }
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
        <TextMedium4 role="status">
          {{ ...messages.chosenDay, values: { date: formatDate(contractExpiry) } }}
        </TextMedium4>
      )}
    </TariffPage>
  );
}
