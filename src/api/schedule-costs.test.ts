import { expect, it, vi } from "vitest";
import { fetchHomeScheduleCosts } from "./schedule-costs";
import { connectSession } from "./session-access";

it.each([
  ["https://costs.example", ["https://costs.example/home/a%2Fb"]],
  [`http://${location.hostname}:3001/costs`, [`http://${location.hostname}:3001/costs/home/a%2Fb`]],
  ["http://costs.example", []],
  [undefined, []],
])("with the service at %s the token goes to %s", async (scheduleCostsAPI, expected) => {
  const send = vi.fn(async (_address: string) => Response.json({ status: "COMPLETED" }));
  vi.stubGlobal("fetch", send);
  connectSession({
    getTokens: () => ({}),
    getConfig: (key: string) => (key === "scheduleCostsAPI" ? scheduleCostsAPI : undefined),
    isOnline: () => true,
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  const [, error] = await fetchHomeScheduleCosts({ homeId: "a/b" });
  expect(send.mock.calls.map(([address]) => address)).toEqual(expected);
  expect(error === null).toBe(expected.length > 0);
});
