import { DateTime } from "luxon";
import { fetchWithKey } from "./keyed-request";
import { handleApi, type RequestResult } from "./request";
import { decimal, filledText, flag, listOf, record, type Shape, tableOf, text } from "./shapes";
import { type TimeUnit, TimeUnits } from "./time-units";

// What heating costs a home, and what its users want it to cost. Months are texts such as "2024-11", money is in pence.

const SERVICE = "heatingCostsAPI";
const pathOf = (name: string, homeId: string, query?: Record<string, string>) =>
  `/${name}/${encodeURIComponent(homeId)}${query ? `?${new URLSearchParams(query)}` : ""}`;

/** What is known of a month. */
export interface MonthCost {
  /** The month's own budget. */
  budgetPence?: number;
  /** What it would cost without saving. */
  forecasts?: { budgetPence?: number };
  /** What it has cost so far; missing for a month that hasn't begun. */
  actual?: { spendPence?: number };
  /** What it will have cost at its end. */
  monthEnd?: { spendPence?: number };
  /** Why it costs more or less than expected. */
  reasons?: { type: string }[];
}

const spend = record({}, { spendPence: decimal });
const budget = record({}, { budgetPence: decimal });
const monthCost: Shape<MonthCost> = record(
  {},
  {
    budgetPence: decimal,
    forecasts: budget,
    actual: spend,
    monthEnd: spend,
    reasons: listOf(record({ type: filledText })),
  },
);
const months = tableOf(monthCost);

export interface HeatingCostUsage {
  usage?: Record<string, MonthCost>;
  forecasts?: Record<string, unknown>;
  /** Why there are no figures, by the kind of the failure. */
  failures?: Record<string, { reason?: string }>;
}

interface Months {
  homeId: string;
  fromMonth: string;
  toMonth: string;
}

export const fetchHeatingCostUsage = handleApi<
  [{ homeId: string; from: string; to: string }],
  HeatingCostUsage
>(
  ({ homeId, from, to }) => fetchWithKey(SERVICE, pathOf("usage", homeId, { fromMonth: from, toMonth: to })),
  {
    read: record(
      {},
      {
        usage: months,
        forecasts: tableOf((value) => value),
        failures: tableOf(record({}, { reason: text })),
      },
    ),
  },
);

export interface SavingsTargets {
  /** The share of the costs that the user wants to save; missing until somebody has chosen one. */
  savingPercentage?: number;
}
/** The months that a write has changed, as they are now. */
export interface ChangedMonths extends SavingsTargets {
  usage?: Record<string, MonthCost>;
}
const changedMonths: Shape<ChangedMonths> = record({}, { savingPercentage: decimal, usage: months });

export const fetchGetSavingsTargets = handleApi<[{ homeId: string }], SavingsTargets>(
  ({ homeId }) => fetchWithKey(SERVICE, pathOf("targets", homeId)),
  { read: record({}, { savingPercentage: decimal }) },
);

const changeTargets = ({ homeId, fromMonth, toMonth }: Months, body: object) =>
  fetchWithKey(SERVICE, pathOf("targets", homeId, { fromMonth, toMonth }), { method: "PUT", body });

/** The budget is in pounds. */
export const fetchUpdateBudget = handleApi<[Months & { value: number }], ChangedMonths>(
  ({ value, ...range }) => changeTargets(range, { budget: { month: range.toMonth, spendPounds: value } }),
  { read: changedMonths },
);

export const fetchUpdateSavingsTarget = handleApi<[Months & { target: number }], ChangedMonths>(
  ({ target, ...range }) => changeTargets(range, { savingPercentage: target }),
  { read: changedMonths },
);

interface HistoryCostsRequest {
  homeId: string;
  /** Where the home's days begin. */
  timezone: string;
  /** In milliseconds. Their days, or months, count whole. */
  from: number;
  to: number;
  unit: TimeUnit;
}

/** What was spent, by days such as "2024-11-05", or by months. */
export const fetchGetHeatingHistoryCosts = handleApi<
  [HistoryCostsRequest],
  { actual?: Record<string, { spendPence?: number }> }
>(
  ({ homeId, timezone, from, to, unit }) => {
    const format = unit === TimeUnits.MONTH ? "yyyy-MM" : "yyyy-MM-dd";
    const toDate = (time: number) => DateTime.fromMillis(time, { zone: timezone }).toFormat(format);
    return fetchWithKey(SERVICE, pathOf("costs", homeId, { from: toDate(from), to: toDate(to), unit }));
  },
  { read: record({}, { actual: tableOf(spend) }) },
);

/** Something that would save the home money. */
export interface Insight {
  type: string;
}

export const fetchInsights = handleApi<[{ homeId: string; source: string }], { insights?: Insight[] }>(
  ({ homeId, source }) => fetchWithKey("insightsQueriesAPI", pathOf("home", homeId, { source })),
  { read: record({}, { insights: listOf(record({ type: filledText })) }) },
);

/** Of what the users hear, with the channels of each kind of news. */
export interface WireNotificationPreferences {
  enabled: boolean;
  preferences: Record<string, string[]>;
}
const notificationPreferences: Shape<WireNotificationPreferences> = record({
  enabled: flag,
  preferences: tableOf(listOf(text)),
});

export const fetchHeatingCostNotificationPreferences = handleApi<
  [{ homeId: string }],
  WireNotificationPreferences
>(({ homeId }) => fetchWithKey(SERVICE, pathOf("notifications", homeId)), { read: notificationPreferences });

const putNotificationPreferences = handleApi<
  [homeId: string, preferences: WireNotificationPreferences],
  Response
>((homeId, body) => fetchWithKey(SERVICE, pathOf("notifications", homeId), { method: "PUT", body }), {
  parseBody: false,
});

/** Answers what the service holds then. One that says nothing has taken what it was given. */
export async function setHeatingCostNotificationPreferences({
  homeId,
  preferences,
}: {
  homeId: string;
  preferences: WireNotificationPreferences;
}): Promise<RequestResult<WireNotificationPreferences>> {
  const [response, error, sent] = await putNotificationPreferences(homeId, preferences);
  if (error) return [null, error, sent];
  const stored = notificationPreferences(await response.json().catch(() => undefined));
  return [stored ?? preferences, null, response];
}
