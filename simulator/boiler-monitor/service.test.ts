/*
 * Checks the boiler monitor's faults and running times through the simulator's HTTP routes. Each
 * test starts a server of its own and gets back a function that sends requests as a chosen user.
 * Control routes raise the fault, set the monitor's status and move the clock, and the session
 * routes then show what a user would see.
 */
import { DateTime } from "luxon";
import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const MONITOR = "full-boiler-monitor";
const MINUTE = 60_000;

/**
 * Port 0 lets the system pick a free port. With a server for each test, a moved clock or a raised
 * fault can't reach the next one, and the server closes even if the test fails.
 */
async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  return async (request: string, body?: object, name = "owner") => {
    const [method, path = ""] = request.split(" ");
    const headers = { Authorization: createToken("id", { sub: `user-${name}` }) };
    const address = `http://localhost:${server.port}${path}`;
    // Without a body, stringify gives undefined, which fetch takes as no body; a GET with one
    // would throw. An empty answer would make json() throw.
    const answer = await fetch(address, { method, headers, body: JSON.stringify(body) });
    return { status: answer.status, body: await answer.json() };
  };
}

// The status the boiler shows during the check, and the state the fault must end in.
it.each([
  ["NORMAL", "closed"],
  ["FAILURE", "open"],
])("judges a repair after five minutes by whether the boiler works: %s", async (status, state) => {
  const send = await openHome();
  const start = Date.now();
  const { body: fault } = await send("POST /control/boiler-faults", { name: "water pressure" });
  const findFault = async () => {
    const { body } = await send(`GET /boiler-alerts/alert-history?hcDeviceId=${MONITOR}`);
    return body.find(({ id }: { id: string }) => id === fault.id);
  };
  expect(await findFault()).toMatchObject({
    state: { state: "open" },
    errorDetails: { treatment: "possible" },
  });
  const check = () => send(`PATCH /boiler-alerts/alerts/${fault.id}`, { state: "systemscheck" });
  expect((await check()).status).toBe(200);
  // Raising the fault has already set FAILURE, so the first row stands for a repair that helped
  // and the second for one that changed nothing.
  await send(`POST /control/nodes/${MONITOR}`, { "failure_alert_v1.failureStatus": status });
  expect((await findFault()).state).toEqual({ state: "systemscheck" });
  // Six minutes, not five: the check began a little after the start was noted, and the spare
  // minute covers that.
  await send("POST /control/clock", { now: start + 6 * MINUTE });
  expect((await findFault()).state).toEqual({ state });
});

it("tells how long the boiler was on since the monitor was fitted, and nothing of the time before", async () => {
  const send = await openHome();
  const today = DateTime.now().setZone("Europe/London").startOf("day");
  const read = (from: DateTime, to: DateTime, rest: string, name?: string) => {
    const period = `from=${from.toSeconds()}&to=${to.toSeconds()}`;
    return send(`GET /measurements/device/${MONITOR}?${period}&${rest}`, undefined, name);
  };
  // Hours taken 24 at a time make one value a day, hence seven values for seven days.
  const days = "only=heating_relay,water_relay,combined_usage_relay&unit=hour&rate=24&operation=avg";
  const { body } = await read(today.minus({ days: 7 }), today.minus({ seconds: 1 }), days);
  const lists = [body.heating_relay, body.water_relay, body.combined_usage_relay].map(
    (series) => Object.values(series) as number[],
  );
  const [heating = [], water = [], combined = []] = lists;
  expect(combined).toHaveLength(7);
  expect(combined).toEqual(heating.map((seconds, place) => seconds + (water[place] ?? 0)));
  expect(Math.max(...combined)).toBeLessThan(24 * 3600);
  const months = "only=combined_usage_relay&unit=month&operation=avg";
  // Asks for 24 months, but the monitor was fitted 430 days ago, a little over 14 months. More
  // than 13 parts therefore come back, and none for the time before.
  const year = await read(today.startOf("month").minus({ months: 23 }), today, months);
  expect(Object.keys(year.body)).toEqual(["period", "combined_usage_relay"]);
  expect(Object.keys(year.body.combined_usage_relay).length).toBeGreaterThan(13);
  const { body: burnt } = await send(`GET /homes/hsg/devices/${MONITOR}/burnduration`);
  // Place 0 is today, still running. Place 1 is yesterday, which is complete and so must equal the
  // last of the seven days above.
  expect(burnt.day[1]).toEqual({
    date: today.minus({ days: 1 }).toFormat("yyyyMMdd"),
    value: combined.at(-1),
  });
  // From 730 to 500 days ago, which is wholly before the fitting.
  expect((await read(today.minus({ years: 2 }), today.minus({ days: 500 }), days)).status).toBe(404);
  expect((await read(today, today, days, "guest")).status).toBe(404);
});
