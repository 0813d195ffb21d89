/*
 * Shows the start and end of the off-peak period as two rows, each with its own time picker, and
 * hands the pair to the tariff journey. The context holds a start and a duration while the page
 * works with two clock times, so it converts on the way in and leaves the way back to
 * formatOffPeakPeriodsFromTs. Changes stay in local state until the next button sends them; going
 * back sends none of them.
 */
import { useState } from "react";
import { Selection } from "@/components/cell/selection-rows";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { StepPage } from "@/parts/install/step-page";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { EVERYDAY, formatOffPeakPeriodsFromTs } from "@/state/electricity-tariff/periods";
import { EV_TARIFF_API_TIME_INTERVAL } from "@/state/ev-charger/constants";
import { formatTime, fromPickerDate, toPickerDate } from "@/state/ev-charger/times";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import { messages as general, priceMessages as messages } from "./messages";

const DAY = 1440;
/** From midnight to five. */
const FIRST_PERIOD = { start: 0, duration: 300 };

/** Asks when electricity is cheap. Times are in minutes after midnight. */
export function OffPeakWhen({ context }: { context: TariffContext }) {
  const send = useSend(tariffEntry);
  // A missing list and an empty one both fall back to FIRST_PERIOD. Periods after the first aren't
  // read here.
  const [{ start, duration } = FIRST_PERIOD] = context.offPeakPeriods ?? [];
  // The remainder wraps an end that falls after midnight: a start of 1380 with a duration of 420
  // gives 1800 % 1440 = 360, which is six in the morning.
  const [times, setTimes] = useState({ from: start, to: (start + duration) % DAY });
  // Names the row whose picker is open; undefined means that both are closed.
  const [picked, setPicked] = useState<keyof typeof times>();
  const rows = [
    { name: "from", label: messages.startTime },
    { name: "to", label: messages.endTime },
  ] as const;
  return (
    <StepPage
      title={messages.whenOffPeak}
      body={[general.thisHelpsCharging]}
      buttons={[
        {
          text: shared.next,
          onPress: () => send("NEXT", formatOffPeakPeriodsFromTs({ occurs: EVERYDAY, ...times })),
          qaName: "next",
        },
      ]}
      backAction={() => send("BACK")}
      qaName="when-offpeak"
    >
      {rows.map(({ name, label }) => (
        <Selection
          key={name}
          label={label}
          value={formatTime(times[name])}
          a11yMessage={[label, formatTime(times[name])]}
          qaName={name}
          onPress={() => setPicked(name)}
          noHorizontalPadding
        />
      ))}
      {rows.map(({ name, label }) => (
        <TimePickerModal
          key={name}
          title={label}
          date={toPickerDate(times[name])}
          isModalVisible={picked === name}
          minuteInterval={EV_TARIFF_API_TIME_INTERVAL}
          onClose={() => setPicked(undefined)}
          onDateChange={(date) => setTimes({ ...times, [name]: fromPickerDate(date) })}
        />
      ))}
    </StepPage>
  );
}
