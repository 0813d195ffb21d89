import { DateTime } from "luxon";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { MonthCost } from "@/api/heating-costs";
import { convertPenceToPound, getActual } from "@/state/heating-costs/month-costs";
import { fromMonthKey, getToday } from "@/state/heating-costs/months";
import { getInfoForColdestWarmestDayInMonth, type RemarkableDay } from "@/state/heating-history/actions";
import { getHoursAndMinutesFromDuration } from "@/state/heating-history/figures";
import { getSpendBreakdownInfo, getYearTotalHoursForMonths } from "@/state/heating-history/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import {
  getBoilerModuleIdFromProductId,
  getNameAmongZones,
  hasMultipleZones,
} from "@/state/products/zone-selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { getMinMaxHistoryWeatherByMonths } from "@/state/weather/selectors";
import { formatMonth } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { theme } from "@/theme/theme";
import { CardBox } from "../cards/card-box";
import { useIsOnView } from "../page-carousel";
import { ComparisonRow, Hours, Pounds, PriceValue } from "./comparison-row";
import { breakdownMessages as messages } from "./messages";
import { formatTitleForDate, toDegrees } from "./texts";

const Divider = () => <View style={styles.divider} />;

interface PeriodProps {
  /** A month such as "2024-11". */
  period: string;
}
interface ReceiverProps extends PeriodProps {
  /** The receiver of the zone. */
  id: string;
}

/** How long the home has heated, and what that has cost. */
function TotalHeating({ id, period, budget }: ReceiverProps & { budget?: MonthCost }) {
  const hours = useStored(getYearTotalHoursForMonths, { id })[period];
  return (
    <ComparisonRow
      title={messages.totalHours}
      note={useSelector(hasMultipleZones) ? messages.allZones : undefined}
      colour={theme.colors.sapphire}
      icon="CLOCK"
      left={{ title: messages.hoursUsed, value: <Hours time={hours} /> }}
      right={{ title: messages.cost, value: <Pounds value={getActual(budget)} /> }}
    />
  );
}

const UNKNOWN = "n/a";

/** How cold it was, beside the same month a year before. */
function AverageOutside({ period }: PeriodProps) {
  const months = useSelector(getMinMaxHistoryWeatherByMonths);
  const month = DateTime.fromFormat(period, "yyyy-MM");
  const [before, present] = [month.minus({ years: 1 }), month].map((each) => {
    const average = months[each.toFormat("yyyy-MM")]?.avg;
    return {
      title: formatMonth(each, "MMM yyyy"),
      value: average === undefined ? UNKNOWN : toDegrees(average),
    };
  }) as [{ title: string; value: string }, { title: string; value: string }];
  return <ComparisonRow title={messages.averageOutside} icon="GENERIC_TEMP" left={before} right={present} />;
}

interface DayProps {
  /** The zone by itself, in a home with several. */
  zone?: string;
  data: RemarkableDay;
  message: MessageDescriptor;
  colour: string;
  icon: "FROST_PROTECTION" | "SUNRISE";
}

function Day({ zone, data, message, colour, icon }: DayProps) {
  const timezone = useSelector(getHomeZone);
  const title = formatTitleForDate(data.timestamp, data, timezone);
  const hours = getHoursAndMinutesFromDuration(data.heatingRelay);
  const hoursTitle = zone ? { ...messages.heatingHoursOfZone, values: { zone } } : messages.heatingHoursTitle;
  return (
    <ComparisonRow
      title={formatMessage(message, { title })}
      colour={colour}
      icon={icon}
      left={{ title: hoursTitle, value: <Hours time={hours} /> }}
      right={{
        title: messages.cost,
        value: <PriceValue value={convertPenceToPound(data.spendPence, true)} />,
      }}
    />
  );
}

type DayOfZone = Pick<DayProps, "data" | "zone">;
const ColdestDay = (day: DayOfZone) => (
  <Day {...day} message={messages.coldestDayTitle} colour={theme.colors.frost} icon="FROST_PROTECTION" />
);
const WarmestDay = (day: DayOfZone) => (
  <Day {...day} message={messages.warmestDayTitle} colour={theme.colors.darkOrange} icon="SUNRISE" />
);

function WarmestColdestDayWrapper({ zone, ...props }: ReceiverProps & Pick<DayProps, "zone">) {
  const days = useStored(getSpendBreakdownInfo, props);
  if (!days) return null;
  return (
    <>
      <ColdestDay data={days.coldestDay} zone={zone} />
      <Divider />
      <WarmestDay data={days.warmestDay} zone={zone} />
    </>
  );
}

interface SpendBreakdownProps extends PeriodProps {
  /** The heating product. */
  id: string;
  budget?: MonthCost;
}

/** What a month's spend went with: the hours of heating, the weather, and its coldest and warmest day. */
export const SpendBreakdown = memo(function SpendBreakdown({
  id: productId,
  period,
  budget,
}: SpendBreakdownProps) {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const id = useStored(getBoilerModuleIdFromProductId, { id: productId }) ?? "";
  const zone = useStored(getNameAmongZones, productId);
  const isShown = useIsOnView() && id !== "";
  const readDays = () => {
    const from = fromMonthKey(period, timezone);
    const end = DateTime.fromMillis(from, { zone: timezone }).endOf("month").toMillis();
    // What today costs is known tomorrow.
    const to = Math.min(end, getToday(timezone) - 1);
    if (isShown && from < to) dispatch(getInfoForColdestWarmestDayInMonth({ id, from, to }));
  };
  useFresh(readDays, { subject: `${isShown} ${id} ${period}` });
  return (
    <CardBox>
      <TextMedium4 role="heading">{messages.title}</TextMedium4>
      <TotalHeating id={id} period={period} budget={budget} />
      <Divider />
      <AverageOutside period={period} />
      <Divider />
      <WarmestColdestDayWrapper id={id} period={period} zone={zone} />
    </CardBox>
  );
});

const styles = StyleSheet.create({
  divider: { height: 1, backgroundColor: theme.colors.stone },
});
