import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { fetchCarbonSavings } from "./carbon-savings";
import * as costs from "./heating-costs";
import { connect, TOKEN } from "./test-service";
import { fetchCurrentWeather, fetchHistoryWeather } from "./weather";

const month = { homeId: "a/b", fromMonth: "2024-11", toMonth: "2024-11" };
const midnight = DateTime.fromISO("2024-07-01", { zone: "Europe/London" }).toMillis();
const day = { homeId: "a", timezone: "Europe/London", from: midnight, to: midnight };

it.each([
  [
    () => costs.fetchUpdateBudget({ ...month, value: 50 }),
    "heatingCostsAPI/targets/a%2Fb?fromMonth=2024-11&toMonth=2024-11",
    { budget: { month: "2024-11", spendPounds: 50 } },
  ],
  [
    () => costs.fetchUpdateSavingsTarget({ ...month, target: 0 }),
    "heatingCostsAPI/targets/a%2Fb?fromMonth=2024-11&toMonth=2024-11",
    { savingPercentage: 0 },
  ],
  // In summer the day begins while it is still the day before by universal time.
  [
    () => costs.fetchGetHeatingHistoryCosts({ ...day, unit: "Day" }),
    "heatingCostsAPI/costs/a?from=2024-07-01&to=2024-07-01&unit=Day",
  ],
  [() => costs.fetchInsights({ homeId: "a", source: "app" }), "insightsQueriesAPI/home/a?source=app"],
  [() => fetchCarbonSavings({ homeId: "a/b" }), "oneCorvel:url/carbon-savings/home/a%2Fb"],
  [() => fetchCurrentWeather({ postcode: "N1 1AA" }), "weather:api/weather?postcode=N1%201AA"],
  [
    () => fetchHistoryWeather({ postcode: "N1 1AA", from: 1, to: 2, timeUnit: "Day" }),
    "weather:api/history?from=1&to=2&timeUnit=Day&postcode=N1%201AA",
  ],
])("sends %o to its service, and no token over an open line", async (request, address, body?: object) => {
  const sent = connect("https://services.example");
  await request();
  const [[sentTo, init] = []] = sent.mock.calls;
  expect(sentTo).toBe(`https://services.example/${address}`);
  expect(init?.body && JSON.parse(String(init.body))).toEqual(body);
  expect(init?.headers).toMatchObject({ Authorization: `Bearer ${TOKEN}` });
  const open = connect("http://services.example");
  await request();
  expect(open).not.toHaveBeenCalled();
});

it("takes an empty answer about carbon for one that tells of no savings", async () => {
  connect("https://services.example").mockResolvedValue(new Response(""));
  expect((await fetchCarbonSavings({ homeId: "a" }))[0]).toEqual({});
});
