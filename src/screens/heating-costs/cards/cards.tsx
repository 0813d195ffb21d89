import { View } from "react-native";
import { useSelector } from "react-redux";
import type { MonthCost } from "@/api/heating-costs";
import { hasLocationSettings } from "@/parts/heating-costs/open-location-settings";
import { getGeoSettings } from "@/state/geolocation/selectors";
import { getColdWeatherAlert, getMonthEnd, getTotal } from "@/state/heating-costs/month-costs";
import {
  getIsCurrentMonth,
  getIsFirstMonthOfYear,
  getIsFutureMonth,
  getIsLastMonth,
  getYearFromTimestamp,
  toMonthKey,
} from "@/state/heating-costs/months";
import { getIsTariffCheckDue } from "@/state/heating-costs/tariff-check";
import { TRACKING_SCREEN_NAME } from "@/state/heating-costs/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { SpendBreakdown } from "../breakdown/spend-breakdown";
import { useIsOnView } from "../page-carousel";
import { trackerStyles } from "../tracker-styles";
import { CarbonSavingsCard } from "./carbon-savings-card";
import { ColdWeatherCard } from "./cold-weather-card";
import { Feedback } from "./feedback";
import { GeolocationCard } from "./geolocation-card";
import { WeekHeatingHistoryCard, YearHeatingHistoryCard } from "./history-card";
import { InsightsCards } from "./insights-cards";
import { SavingTipsCard } from "./saving-tips-card";
import { SavingsSummaryCard } from "./savings-summary-card";
import { ScheduleAssistCard } from "./schedule-assist-card";
import { UpdateTariffDetailsCard } from "./update-tariff-details-card";
import { YearSummaryCard } from "./year-summary-card";

const getIsLocationOff = (state: RootState) => !getGeoSettings(state)?.isActive;

interface CardsProps {
  /** The heating product. */
  id: string;
  /** The first moment of the month that they are about. */
  month: number;
  budget?: MonthCost;
}

/** What else there is to say of a month. */
export function Cards({ id, month, budget }: CardsProps) {
  const timezone = useSelector(getHomeZone);
  const isVisible = useIsOnView();
  const isTariffCheckDue = useSelector(getIsTariffCheckDue);
  const isLocationOff = useSelector(getIsLocationOff);
  const isCurrent = getIsCurrentMonth(month, timezone);
  const isFuture = getIsFutureMonth(month, timezone);
  const difference = Math.max(getMonthEnd(budget) - getTotal(budget), 0);
  const HistoryCard = isCurrent ? WeekHeatingHistoryCard : YearHeatingHistoryCard;
  return (
    <>
      {isCurrent && getColdWeatherAlert(budget) && (
        <ColdWeatherCard difference={difference} isVisible={isVisible} />
      )}
      {isCurrent && isTariffCheckDue && <UpdateTariffDetailsCard />}
      {isCurrent && <InsightsCards id={id} isVisible={isVisible} />}
      {budget?.actual?.spendPence ? (
        <SpendBreakdown id={id} period={toMonthKey(month, timezone)} budget={budget} />
      ) : null}
      {isCurrent && !getIsFirstMonthOfYear(timezone) && <SavingsSummaryCard />}
      <YearSummaryCard year={getYearFromTimestamp(month, timezone)} />
      {(isCurrent || isFuture) && (
        <>
          <ScheduleAssistCard id={id} screenName={TRACKING_SCREEN_NAME} />
          <SavingTipsCard id={id} isVisible={isVisible} />
          <CarbonSavingsCard isVisible={isVisible} />
        </>
      )}
      {isCurrent && isLocationOff && hasLocationSettings() && <GeolocationCard isVisible={isVisible} />}
      {!isFuture && (
        <View style={trackerStyles.heatingHistory}>
          <HistoryCard id={id} period={month} />
        </View>
      )}
      {getIsLastMonth(month, timezone) && (
        <View style={trackerStyles.feedback}>
          <Feedback month={toMonthKey(month, timezone)} isVisible={isVisible} />
        </View>
      )}
    </>
  );
}
