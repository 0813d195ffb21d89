import { expect, it, vi } from "vitest";
import * as measurements from "./measurements";
import { connectSession } from "./session-access";

const SERVICE = "https://measurements.example/";
/** It runs out in some centuries. */
const TOKEN = `.${btoa(JSON.stringify({ exp: 9_999_999_999 }))}.`;
const ALL = "heating_relay,water_relay,combined_usage_relay";

async function send(request: typeof measurements.handleFetchHSGFDayUsage, service: string, combined = false) {
  const sent = vi.fn(async (_address: string, _init: RequestInit) => Response.json({}));
  vi.stubGlobal("fetch", sent);
  connectSession({
    getTokens: () => ({ token: { reveal: () => TOKEN } }),
    getConfig: (key: string) => (key === "corvelMeasurementsAPI" ? service : undefined),
    isOnline: () => true,
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  await request({ id: "a/b", from: 1_000_000, to: 2_000_999, combined });
  return sent.mock.calls;
}

it.each([
  [measurements.handleFetchHSGFDayUsage, false, `${ALL}&unit=hour`],
  [measurements.handleFetchHSGFWeekUsage, true, "combined_usage_relay&unit=hour&rate=24&operation=avg"],
  [measurements.handleFetchHSGFYearUsage, false, `${ALL}&unit=month&operation=avg`],
])("asks for run times: %o", async (request, combined, query) => {
  const [[address, init] = []] = await send(request, SERVICE, combined);
  expect(address).toBe(`${SERVICE}device/a%2Fb?from=1000&to=2000&only=${query}`);
  expect(init?.headers).toMatchObject({ authorization: TOKEN });
});

it("keeps the token from a service without a safe address", async () => {
  expect(await send(measurements.handleFetchHSGFDayUsage, "http://measurements.example/")).toEqual([]);
});
