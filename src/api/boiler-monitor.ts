import { platformFetch } from "./home-service";
import { joinUrl, pathOf } from "./platform";
import { handleApi, impatientFetch } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting, sessionHeader } from "./session-access";
import { decimal, filledText, listOf, moment, record, type Shape, text, word } from "./shapes";

/** A request to the service that keeps the faults which the full edition has found. */
async function send(path: string, init: RequestInit): Promise<Response> {
  const address = joinUrl(getSetting("boilerAlertServiceURL"), path);
  refuseUnsafe(address);
  return impatientFetch(address, init);
}

/** A fault as the service tells it. */
export interface AlertRecord {
  id: string;
  name: string;
  created: string | number;
  state: { state: string };
  description?: string;
  errorDetails?: { treatment?: string };
  /** The path of the questions that help with it, without its beginning. */
  troubleshootingJourney?: string;
}

const readAlerts: Shape<AlertRecord[]> = listOf(
  record(
    { id: filledText, name: text, created: moment, state: record({ state: word() }) },
    {
      description: text,
      errorDetails: record({}, { treatment: word() }),
      troubleshootingJourney: text,
    },
  ),
);

/** All faults that a monitor has found. */
export const getHSGFAlertHistory = handleApi<[{ deviceId: string }], AlertRecord[]>(
  ({ deviceId }) =>
    send(`alert-history?hcDeviceId=${encodeURIComponent(deviceId)}`, { headers: sessionHeader() }),
  { read: readAlerts },
);

/** Has the service watch whether what the user did has helped. */
export const setToSystemsCheck = handleApi<[{ alertId: string }], Response>(
  ({ alertId }) =>
    send(pathOf("alerts", alertId), {
      method: "PATCH",
      headers: { "Content-Type": "application/json", ...sessionHeader(), "X-Auth-Type": "cognito-jwt" },
      body: JSON.stringify({ state: "systemscheck" }),
      // It arrives also when the page is closed before its answer.
      keepalive: true,
    }),
  { parseBody: false },
);

/** For how long the boiler has burned in a day, week or month. */
export interface BurnDuration {
  /** As "20240701" for a day, "202427" for a week and "202407" for a month. */
  date: string;
  /** In seconds. */
  value: number;
  status?: string;
}

/** Newest first. */
export interface Insights {
  day: BurnDuration[];
  week: BurnDuration[];
  month: BurnDuration[];
  /** Since the boiler was last serviced. */
  total?: number;
}

export const fetchInsights = ({ deviceId }: { deviceId: string }) =>
  platformFetch(`hsg/devices/${pathOf(deviceId)}/burnduration`);

const durations = listOf(record({ date: filledText, value: decimal }, { status: word() }));
export const handleFetchInsights = handleApi<[{ deviceId: string }], Insights>(fetchInsights, {
  read: record({ day: durations, week: durations, month: durations }, { total: decimal }),
});
