import { useSelector } from "react-redux";
import { getIsCurrentMonth, getIsFirstMonthOfYear, getYearFromTimestamp } from "@/state/heating-costs/months";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import { SavingsSummaryCard } from "./savings-summary-card";
import { YearSummaryCard } from "./year-summary-card";

interface CardsProps {
  /** The first moment of the month that they are about. */
  month: number;
}

/** What else there is to say of a month. */
export function Cards({ month }: CardsProps) {
  const timezone = useSelector(getTimezone) ?? DEFAULT_TIMEZONE;
  const isCurrentMonth = getIsCurrentMonth(month, timezone);
  return (
    <>
      {isCurrentMonth && !getIsFirstMonthOfYear(timezone) && <SavingsSummaryCard />}
      <YearSummaryCard year={getYearFromTimestamp(month, timezone)} />
    </>
  );
}
