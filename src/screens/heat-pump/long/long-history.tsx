import { DateTime } from "luxon";
import { type ComponentProps, useEffect } from "react";
import { useSelector } from "react-redux";
import { WidthContainer } from "@/components/screen/width-container";
import { lockOrientation } from "@/phone/orientation";
import { getBulkYearMeasurements, getWeekMeasurements } from "@/state/heat-pump/actions";
import type { Measurement } from "@/state/heat-pump/records";
import {
  getHasOlderYearsData,
  getHeatPumpWeekData,
  getHeatPumpYearData,
  getHeatPumpYearEnergyData,
} from "@/state/heat-pump/selectors";
import { getCurrentTimeWithTimezone, getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { PeriodContainer } from "../containers";
import { isAnyMeasured } from "../figures";
import { type HistoryViewProps, PumpHistoryFrame, useNeighbours } from "../history-frame";
import { Legend, Summary } from "../pieces";
import { Chart } from "./energy-chart";
import { WeekHeader, YearHeader } from "./headers";
import type { LongScale } from "./rows";
import { Chart as TemperatureChart, Legend as TemperatureLegend } from "./temperature-chart";

type Frame = Omit<ComponentProps<typeof PumpHistoryFrame>, "type" | "isEmpty" | "children">;

interface ViewProps {
  frame: Frame & { scale: LongScale };
  currentPeriod: number;
}

const EnergyView = ({ frame, currentPeriod, data }: ViewProps & { data: readonly Measurement[] }) => (
  <PumpHistoryFrame {...frame} type="ENERGY" isEmpty={!isAnyMeasured(data, "energyUsed", "energyProduced")}>
    <PeriodContainer>
      <Summary data={data} />
      <Legend />
      <Chart scale={frame.scale} currentPeriod={currentPeriod} data={data} />
    </PeriodContainer>
  </PumpHistoryFrame>
);

const TemperatureView = ({ frame, currentPeriod, data }: ViewProps & { data: readonly Measurement[] }) => (
  <PumpHistoryFrame
    {...frame}
    type="TEMPERATURE"
    isEmpty={!isAnyMeasured(data, "indoorTemperature", "outdoorTemperature")}
  >
    <PeriodContainer>
      <TemperatureLegend scale={frame.scale} />
      <TemperatureChart scale={frame.scale} currentPeriod={currentPeriod} data={data} />
    </PeriodContainer>
  </PumpHistoryFrame>
);

const DAYS = 7;

function useWeek(props: HistoryViewProps) {
  const { productId: id, currentPeriod, onChangePeriod } = props;
  const data = useStored(getHeatPumpWeekData, { id, period: currentPeriod });
  const frame = {
    ...useNeighbours(props, DAYS),
    scale: "WEEKS",
    request: getWeekMeasurements({ id, until: currentPeriod }),
    onChangePeriod,
    renderHeader: (ways) => (
      <WidthContainer>
        <WeekHeader {...ways} timestamp={currentPeriod} />
      </WidthContainer>
    ),
  } satisfies Frame;
  return { frame, currentPeriod, data };
}

/** Reads the year before, too, which tells whether there is a way back. */
export function getYearsRequest(id: string, currentPeriod: number, zone: string) {
  const last = DateTime.fromMillis(currentPeriod, { zone });
  return getBulkYearMeasurements({ id, periods: [currentPeriod, last.minus({ years: 1 }).toMillis()] });
}

function useYear({ productId: id, currentPeriod, onChangePeriod }: HistoryViewProps) {
  const zone = useSelector(getHomeZone);
  const thisYear = useStored((state) => getCurrentTimeWithTimezone(state).year);
  const hasOlder = useStored(getHasOlderYearsData, { id, period: currentPeriod });
  const last = DateTime.fromMillis(currentPeriod, { zone });
  const frame = {
    scale: "YEARS",
    request: getYearsRequest(id, currentPeriod, zone),
    previous: hasOlder ? last.minus({ years: 1 }).toMillis() : undefined,
    next: last.year < thisYear ? last.plus({ years: 1 }).toMillis() : undefined,
    onChangePeriod,
    renderHeader: (ways) => (
      <WidthContainer>
        <YearHeader {...ways} timestamp={currentPeriod} />
      </WidthContainer>
    ),
  } satisfies Frame;
  return { frame, currentPeriod };
}

/** What a heat pump has taken and given on the days of a week. */
export const WeekEnergyHistory = (props: HistoryViewProps) => <EnergyView {...useWeek(props)} />;
/** How warm it was on them. */
export const WeekTemperatureHistory = (props: HistoryViewProps) => <TemperatureView {...useWeek(props)} />;

/** What a heat pump has taken and given in the months of a year. */
export function YearEnergyHistory(props: HistoryViewProps) {
  const { productId: id, currentPeriod: period } = props;
  useEffect(() => lockOrientation("portrait"), []);
  return <EnergyView {...useYear(props)} data={useStored(getHeatPumpYearEnergyData, { id, period })} />;
}

/** How warm it was in them. */
export function YearTemperatureHistory(props: HistoryViewProps) {
  const { productId: id, currentPeriod: period } = props;
  return <TemperatureView {...useYear(props)} data={useStored(getHeatPumpYearData, { id, period })} />;
}
