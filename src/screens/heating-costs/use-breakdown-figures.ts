import { DateTime } from "luxon";
import { useDispatch, useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { now } from "@/phone/clock";
import { MONTHS_TO_REQUEST } from "@/state/heating-costs/constants";
import { getYearMeasurementsForSpendBreakdown } from "@/state/heating-history/actions";
import { getMeasurementsFailure } from "@/state/heating-history/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { getBoilerModuleIdFromProductId } from "@/state/products/zone-selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { getPostcode } from "@/state/user/selectors";
import { fetchHistoryWeather } from "@/state/weather/actions";
import { getHistoryWeatherFailure } from "@/state/weather/selectors";

/** Keeps fresh what the months are compared by: how long the home has heated, and how cold it was outside. */
export function useBreakdownFigures(productId: string): void {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const id = useStored(getBoilerModuleIdFromProductId, { id: productId });
  const postcode = useSelector(getPostcode);
  const readHours = () => {
    if (id) dispatch(getYearMeasurementsForSpendBreakdown({ id, years: MONTHS_TO_REQUEST / 12 }));
  };
  useFresh(readHours, { subject: id, failure: useSelector(getMeasurementsFailure) });
  const readWeather = () => {
    const to = now();
    const from = DateTime.fromMillis(to, { zone: timezone })
      .startOf("month")
      .minus({ months: MONTHS_TO_REQUEST })
      .toMillis();
    dispatch(fetchHistoryWeather({ from, to, timeUnit: TimeUnits.MONTH }));
  };
  useFresh(readWeather, {
    subject: `${postcode} ${timezone}`,
    failure: useSelector(getHistoryWeatherFailure),
  });
}
