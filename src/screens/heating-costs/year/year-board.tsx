import { useSelector } from "react-redux";
import { SummaryBoard } from "@/components/charts/summary-board";
import { Nothing } from "@/parts/history/figure";
import { getConfigJS } from "@/state/config/selectors";
import { getIsCurrentYear } from "@/state/heating-costs/months";
import { getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { yearMessages as messages } from "./messages";
import { getYearFigures } from "./year-figures";

type YearFigures = ReturnType<typeof getYearFigures>;

/** What a screen reader says of a year's figures. */
function describe(year: number, { total, average, isToCome }: YearFigures, timezone: string) {
  const figures = { total, avg: average };
  if (isToCome) return formatMessage(messages.a11yYearSummaryHeadlineFuture, figures);
  const name = getIsCurrentYear(year, timezone)
    ? formatMessage(messages.a11yYearSummaryHeadlineThisYear)
    : formatMessage(messages.a11yYearSummaryHeadlineYear, { year: String(year) });
  const message =
    average === undefined ? messages.a11yYearSummaryHeadlineTotal : messages.a11yYearSummaryHeadline;
  return formatMessage(message, { ...figures, year: name });
}

/** What heating has cost in a year, or is meant to, with the words for it. */
export function useYear(year: number) {
  const timezone = useSelector(getHomeZone);
  const figures = getYearFigures(year, useSelector(getHeatingCostsMonths), timezone);
  return { figures, spoken: describe(year, figures, timezone) };
}

export function YearBoard({ total, average, isKnown, isToCome }: YearFigures) {
  const currency = useStored(getConfigJS, "currencySymbol");
  return (
    <SummaryBoard
      leftText={isToCome ? messages.totalBudget : messages.totalSpend}
      left={{ larger: `${currency}${total}` }}
      rightText={messages.avgMonth}
      right={average === undefined ? <Nothing /> : { larger: `${currency}${average}` }}
      noDataAvailable={!isKnown}
    />
  );
}
