import { DateTime } from "luxon";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { now } from "@/phone/clock";
import { MONTHS_TO_REQUEST } from "@/state/heating-costs/constants";
import { getYearMeasurementsForSpendBreakdown } from "@/state/heating-history/actions";
import { getHomeZone } from "@/state/hub/selectors";
import { getBoilerModuleIdFromProductId } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";
import { fetchHistoryWeather } from "@/state/weather/actions";
import { getHistoryWeather } from "@/state/weather/selectors";

/** Asks for what the months are compared by: how long the home has heated, and how cold it was outside. */
export function useBreakdownFigures(productId: string): void {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const id = useStored(getBoilerModuleIdFromProductId, { id: productId });
  // It is forgotten when the user moves.
  const hasWeather = useSelector(getHistoryWeather) !== undefined;
  useEffect(() => {
    if (id) dispatch(getYearMeasurementsForSpendBreakdown({ id, years: MONTHS_TO_REQUEST / 12 }));
  }, [dispatch, id]);
  const isAsked = useRef(false);
  useEffect(() => {
    if (isAsked.current && hasWeather) return;
    isAsked.current = true;
    const to = now();
    const from = DateTime.fromMillis(to, { zone: timezone })
      .startOf("month")
      .minus({ months: MONTHS_TO_REQUEST })
      .toMillis();
    dispatch(fetchHistoryWeather({ from, to, timeUnit: TimeUnits.MONTH }));
  }, [dispatch, hasWeather, timezone]);
}
