import { joinUrl, pathOf } from "./platform";
import { APIError, handleApi, impatientFetch, userAgent } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSessionToken, getSetting } from "./session-access";
import { decimal, listOf, record, type Shape, tableOf, text } from "./shapes";

// What devices have measured over time.

/** A value for each part of a period, by the second in which the part has begun. */
export type Series = Readonly<Record<string, number>>;

/** Sends every request for measurements. The service takes the token as it is. */
export async function fetchGetMeasurementsAPI(pathAndQuery: string): Promise<Response> {
  const address = joinUrl(getSetting("corvelMeasurementsAPI"), pathAndQuery);
  refuseUnsafe(address);
  return impatientFetch(address, {
    headers: {
      "Content-Type": "application/json",
      "User-Agent": userAgent(),
      authorization: getSessionToken(),
    },
  });
}

/** Whether nothing was measured in a period, which is no failure. */
export const isNoData = (error: Error) => error instanceof APIError && error.code === 404;

const toSeconds = (time: number) => Math.floor(time / 1000);
const queryFrom = (from: number) => `?from=${toSeconds(from)}`;
/** A period that has no end lasts to the present. */
const queryTo = (from: number, to: number) => (to > from ? `&to=${toSeconds(to)}` : "");

export interface UsageRequest {
  /** Of the boiler monitor. */
  id: string;
  /** In milliseconds. */
  from: number;
  to: number;
  /** Asks only for the whole time that the boiler was on, and not for what it was on for. */
  combined?: boolean;
}

/** For how many seconds the boiler was on. */
export interface UsageReply {
  heating_relay?: Series;
  water_relay?: Series;
  combined_usage_relay?: Series;
}

const fetchUsage = ({ id, from, to, combined = false }: UsageRequest, parts: string) => {
  const series = combined ? "combined_usage_relay" : "heating_relay,water_relay,combined_usage_relay";
  const period = queryFrom(from) + queryTo(from, to);
  return fetchGetMeasurementsAPI(`${pathOf("device", id)}${period}&only=${series}${parts}`);
};

const fetchHSGFDayUsage = (request: UsageRequest) => fetchUsage(request, "&unit=hour");
/** By days: 24 hours are one part. */
export const fetchHSGFWeekUsage = (request: UsageRequest) =>
  fetchUsage(request, "&unit=hour&rate=24&operation=avg");
export const fetchHSGFYearUsage = (request: UsageRequest) => fetchUsage(request, "&unit=month&operation=avg");

const series: Shape<Series> = tableOf(decimal);
const readUsage: Shape<UsageReply> = record(
  {},
  { heating_relay: series, water_relay: series, combined_usage_relay: series },
);
const asUsage = (request: (request: UsageRequest) => Promise<Response>) =>
  handleApi<[UsageRequest], UsageReply>(request, { read: readUsage });

export const handleFetchHSGFDayUsage = asUsage(fetchHSGFDayUsage);
export const handleFetchHSGFWeekUsage = asUsage(fetchHSGFWeekUsage);
export const handleFetchHSGFYearUsage = asUsage(fetchHSGFYearUsage);
// The means of a day and of a week are taken of days, that of a year of months.
export const handleFetchHSGFDayAverageUsage = handleFetchHSGFWeekUsage;
export const handleFetchHSGFWeekAverageUsage = handleFetchHSGFWeekUsage;
export const handleFetchHSGFYearAverageUsage = handleFetchHSGFYearUsage;

interface DeviceRequest {
  id: string;
  /** In milliseconds. */
  from: number;
  to: number;
}

const fetchDevice = ({ id, from, to }: DeviceRequest, parts: string) =>
  fetchGetMeasurementsAPI(`${pathOf("device", id)}${queryFrom(from)}${queryTo(from, to)}${parts}`);

/** Means, in °C. */
export interface TemperatureReply {
  room_temperature?: Series;
  room_temperature_target?: Series;
  outdoor_temperature?: Series;
}

const asTemperatures = (request: (request: DeviceRequest) => Promise<Response>) =>
  handleApi<[DeviceRequest], TemperatureReply>(request, {
    read: record(
      {},
      { room_temperature: series, room_temperature_target: series, outdoor_temperature: series },
    ),
  });

/** What a heat pump has made of the weather, day by day. The service wants the comma after the last series. */
export const fetchHeatPumpWeekTemperatures = (request: DeviceRequest) =>
  fetchDevice(
    request,
    "&only=room_temperature,room_temperature_target,outdoor_temperature,&unit=hour&rate=24&operation=avg",
  );
const handleFetchHeatPumpWeekTemperatures = asTemperatures(fetchHeatPumpWeekTemperatures);

const fetchHeatPumpTemperatures = (parts: string) =>
  asTemperatures((request) =>
    fetchDevice(request, `&only=room_temperature,outdoor_temperature${parts}&operation=avg`),
  );
/** The same, into whichever parts a period is cut. */
export const heatPumpTemperatures = {
  hour: fetchHeatPumpTemperatures("&unit=hour"),
  day: handleFetchHeatPumpWeekTemperatures,
  month: fetchHeatPumpTemperatures("&unit=month"),
};

/** What a heat pump has taken, and the heat that it has given for that, in kWh. */
export interface EnergyReply {
  energy_used?: Series;
  energy_produced?: Series;
}
const fetchHeatPumpEnergy = (parts: string) =>
  handleApi<[DeviceRequest], EnergyReply>(
    (request) => fetchDevice(request, `&only=energy_used,energy_produced${parts}&operation=sum`),
    { read: record({}, { energy_used: series, energy_produced: series }) },
  );
export const heatPumpEnergy = {
  hour: fetchHeatPumpEnergy("&unit=hour"),
  day: fetchHeatPumpEnergy("&unit=hour&rate=24"),
  month: fetchHeatPumpEnergy("&unit=month"),
};

/** What a heating zone has done. Relays count their time in milliseconds. */
export interface ZoneReply {
  heating_relay?: Series;
  heat_target?: Series;
  temperature?: Series;
  /** Why the zone was heating, or wasn't. */
  operating_state_reason?: Readonly<Record<string, string>>;
}
const readZone: Shape<ZoneReply> = record(
  {},
  {
    heating_relay: series,
    heat_target: series,
    temperature: series,
    operating_state_reason: tableOf(text),
  },
);

const asZone = (parts: string) =>
  handleApi<[DeviceRequest], ZoneReply>((request) => fetchDevice(request, parts), { read: readZone });
/** A zone is named by its product or by its receiver. */
export const fetchZoneMinutes = asZone(
  "&only=heating_relay,heat_target,temperature,operating_state_reason&unit=minute",
);
/** Parts of 24 hours. */
export const fetchZoneDays = asZone("&only=heating_relay&unit=hour&rate=24");
export const fetchZoneMonths = asZone("&only=heating_relay&unit=month");

/** A time of heating, as the service judges it. All times are in seconds. */
export interface EfficiencyPeriod {
  from: number;
  to: number;
  /** How long it took until the room got warmer. */
  warmerAfterMinutes?: number;
  /** How long that should take at most. */
  expectedWithinMinutes?: number;
  /** Of the room, in °C. */
  temperature?: Series;
}
const efficiencyPeriod: Shape<EfficiencyPeriod> = record(
  { from: decimal, to: decimal },
  { warmerAfterMinutes: decimal, expectedWithinMinutes: decimal, temperature: series },
);

/** How soon a zone gets warm, by the last times of heating that tell it. */
export const fetchHeatingEfficiency = handleApi<[{ id: string }], { periods?: EfficiencyPeriod[] }>(
  ({ id }) => fetchGetMeasurementsAPI(`${pathOf("device", id)}/heating-efficiency`),
  { read: record({}, { periods: listOf(efficiencyPeriod) }) },
);
