/*
 * Runs the simulated home as a real HTTP server and checks that its measurements, costs, carbon
 * savings, tariffs and notifications agree with one another. Tests act through requests, with one
 * spy on the push service. Most first set the server's clock to a fixed moment, since what counts
 * as past, current or forecast follows from it. Ledgers and tariffs change as a test goes on, so
 * the order of its requests is part of what it checks.
 */
import { DateTime } from "luxon";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const ZONE = "downstairs-heating";
const HOUR = 3_600_000;
/** A Wednesday, some weeks after the clocks were changed. */
const NOW = DateTime.fromISO("2026-11-18T12:00", { zone: "Europe/London" });

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
// A fresh server for each test keeps budgets, tariffs and clock changes from leaking into the
// next. Port 0 lets the system pick a free one, which is why addresses are built from server.port.
beforeEach(async () => {
  server = await startSimulatedHome({ port: 0 });
  const { close } = server;
  onTestFinished(close);
});

/**
 * Takes the method and path as one string, such as "GET /account/tariffs", and signs in as
 * user-owner unless another name is given. Without a body, JSON.stringify gives undefined, so
 * fetch accepts the GET requests too. The answer is read as JSON whatever its status.
 */
async function send(request: string, body?: unknown, name = "owner") {
  const [method, path = ""] = request.split(" ");
  const headers = {
    Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}`,
    "x-api-key": "simulated-home",
  };
  const address = `http://localhost:${server.port}${path}`;
  const answer = await fetch(address, { method, headers, body: JSON.stringify(body) });
  return { status: answer.status, body: await answer.json() };
}

const setClock = (now: DateTime) => send("POST /control/clock", { now: now.toMillis() });

/**
 * Gives undefined when the service has no usage for the month, which the tariff test relies on.
 */
const readMonth = async (homeId: string, month: string) => {
  const { body } = await send(`GET /heating-costs/usage/${homeId}?fromMonth=${month}&toMonth=${month}`);
  return body.usage[month];
};

/**
 * The period goes out in whole seconds. The end is rounded down because endOf leaves 999
 * milliseconds on it.
 */
async function measure(id: string, from: DateTime, to: DateTime, rest: string) {
  const period = `from=${from.toSeconds()}&to=${Math.floor(to.toSeconds())}`;
  const { body } = await send(`GET /measurements/device/${id}?${period}&${rest}`);
  return body;
}
const sumOf = (series: Record<string, number>) => Object.values(series).reduce((sum, each) => sum + each, 0);

// October 2026 has a day of 25 hours in London, so a count that assumes 24 would lose or double an
// hour here.
it("tells the same by days, weeks and months, also where the clocks change", async () => {
  await setClock(NOW);
  const month = DateTime.fromISO("2026-10-01", { zone: "Europe/London" });
  const end = month.endOf("month");
  const [minutes, days, whole] = await Promise.all(
    ["unit=minute", "unit=hour&rate=24", "unit=month"].map((unit) =>
      measure("downstairs-receiver", month, end, `only=heating_relay&${unit}`),
    ),
  );
  const total = sumOf(whole.heating_relay);
  // The extra hour makes 745 hours, or 44,700 minutes.
  expect(Object.keys(minutes.heating_relay)).toHaveLength((31 * 24 + 1) * 60);
  expect([sumOf(minutes.heating_relay), sumOf(days.heating_relay)]).toEqual([total, total]);
  // Equal sums would also hold if nothing had burned, so the total must be more than 50 hours, in
  // milliseconds.
  expect(total).toBeGreaterThan(50 * HOUR);

  const { body } = await send(`GET /heating-costs/costs/elm-road?from=2026-10-01&to=2026-10-31&unit=Day`);
  const pence = Object.values(body.actual as Record<string, { spendPence: number }>);
  // The clock stands in November, so all 31 days are over and have a cost. Days are rounded to
  // whole pence before they are added up, which lets the month match their sum exactly.
  expect(pence).toHaveLength(31);
  expect((await readMonth("elm-road", "2026-10")).actual.spendPence).toBe(
    pence.reduce((sum, { spendPence }) => sum + spendPence, 0),
  );
});

it("records a boost with its reason, and goes on by the zone's settings when the clock leaps", async () => {
  await setClock(NOW);
  await send(`POST /control/nodes/${ZONE}`, {
    "heating_thermostat_v1.temporaryOperatingModeOverride": "TRANSIENT",
    "heating_thermostat_v1.targetHeatTemperature": 25,
  });
  // The boost shows up in the measurements only as the home goes on running, so the check is
  // repeated until it holds.
  await vi.waitFor(async () => {
    const { heating_relay, operating_state_reason, heat_target } = await measure(
      "downstairs-receiver",
      NOW.startOf("minute"),
      NOW.plus({ minutes: 2 }),
      "unit=minute",
    );
    expect(sumOf(heating_relay)).toBeGreaterThan(0);
    expect(Object.values(operating_state_reason)).toContain("BOOST");
    expect(Object.values(heat_target)).toContain(25);
  });
  // The boost has to end before the zone is switched off, so that the days that follow depend on
  // the zone's mode alone.
  await send(`POST /control/nodes/${ZONE}`, {
    "heating_thermostat_v1.temporaryOperatingModeOverride": "NONE",
  });
  await send(`POST /control/nodes/${ZONE}`, { "on_off_device_v1.mode": "OFF" });
  // Leaping three days puts the whole of tomorrow into the past, where it can be measured from
  // start to end.
  await setClock(NOW.plus({ days: 3 }));
  const tomorrow = NOW.plus({ days: 1 });
  const off = await measure(
    "downstairs-receiver",
    tomorrow.startOf("day"),
    tomorrow.endOf("day"),
    "unit=hour",
  );
  expect(sumOf(off.heating_relay)).toBe(0);
});

it("tells as saved carbon what a home has spent less than forecast", async () => {
  await setClock(NOW);
  const savedBy = async (home: string) => {
    const { body } = await send(`GET /account/carbon-savings/home/${home}`);
    return body.savings.WARM_WISE.personal;
  };
  const { gbpp, kgco2e, equivalencies } = await savedBy("elm-road");
  expect(gbpp).toBeGreaterThan(0);
  // Elm Road pays 7.4 pence a kWh, so the pence are turned back into kWh and then into kilograms.
  expect(kgco2e).toBeCloseTo((gbpp / 7.4) * 0.183, 5);
  expect(equivalencies.VEHICLE_MILES).toBeGreaterThan(kgco2e);
  // This home has told no tariff yet. Its price counts as 0, and so does its saving.
  expect(await savedBy("harbour-view")).toMatchObject({ gbpp: 0, kgco2e: 0 });
});

it("needs a tariff for a forecast, and follows it", async () => {
  const home = "harbour-view";
  // The clock isn't set in this test, so the month is taken from the real date. A month to come
  // has a forecast but no spending, which leaves the tariff as the thing that changes between the
  // two reads.
  const month = DateTime.now().setZone("Europe/London").plus({ months: 1 }).toFormat("yyyy-MM");
  const putTariff = (rate: number) =>
    send(`PUT /account/tariffs?homeId=${home}`, {
      energyType: "GAS",
      tariffType: "SINGLE",
      supplier: "other",
      unitRates: [{ rate }],
    });
  // Without a tariff the empty answer that this home starts with isn't used up. It is the read
  // after the first tariff that takes the count from 1 to 0.
  expect(await readMonth(home, month)).toBeUndefined();
  await putTariff(7);
  // The service has to work it out first.
  expect(await readMonth(home, month)).toBeUndefined();
  const { forecasts: first } = await readMonth(home, month);
  await putTariff(14);
  const { forecasts: second } = await readMonth(home, month);
  // The tariff has no standing charge, so twice the rate gives twice the forecast, but for
  // rounding to whole pence.
  expect(second.budgetPence / first.budgetPence).toBeCloseTo(2, 1);
  // Both tariffs are for gas from the same supplier, so the second has taken the place of the
  // first.
  expect((await send(`GET /account/tariffs?homeId=${home}`)).body.tariffs).toHaveLength(1);
  // The right to write is checked before the body, so even an empty tariff is refused with 403 and
  // not 400.
  expect((await send("PUT /account/tariffs?homeId=elm-road", {}, "guest")).status).toBe(403);
});

it("gives a home that doesn't want to save what it is forecast to spend", async () => {
  await setClock(NOW);
  const budgetAt = async (savingPercentage: number) => {
    const months = "fromMonth=2026-12&toMonth=2026-12";
    const { body } = await send(`PUT /heating-costs/targets/elm-road?${months}`, { savingPercentage });
    const { budgetPence, forecasts } = body.usage["2026-12"];
    return budgetPence / forecasts.budgetPence;
  };
  // A share of 0 must count as a target and not as a missing one. It gives the forecast itself,
  // while 20 percent less is rounded to pence and so only comes close to 0.8.
  expect([await budgetAt(20), await budgetAt(0)]).toEqual([expect.closeTo(0.8, 3), 1]);
});

it("tells the phones once that a month has passed its budget, unless nobody wants to know", async () => {
  await setClock(NOW);
  const pushed = vi.spyOn(server.home.push, "sendTo");
  const targets = `/heating-costs/targets/elm-road?fromMonth=2026-11&toMonth=2026-11`;
  const setBudget = (spendPounds: number) =>
    send(`PUT ${targets}`, { budget: { month: "2026-11", spendPounds } });
  const { body } = await setBudget(200);
  expect(body.usage["2026-11"].budgetPence).toBe(20_000);
  // The home looks once a second.
  const look = () => new Promise((resolve) => setTimeout(resolve, 1500));
  // The home has to see the month within its budget first. A first look that already finds it
  // overspent is recorded without a push.
  await look();
  // The spending is set as a total for the month: 21,000 pence against a budget of 20,000.
  await send("POST /control/costs", { homeId: "elm-road", spend: 210 });
  expect((await readMonth("elm-road", "2026-11")).actual.spendPence).toBe(21_000);
  await vi.waitFor(() => expect(pushed).toHaveBeenCalledTimes(1));
  expect(pushed.mock.calls[0]?.[1]).toMatchObject({ type: "HCT_STATUS_OVER_BUDGET", month: "2026-11" });

  await send("PUT /heating-costs/notifications/elm-road", { enabled: false, preferences: {} });
  // Raising the budget makes the home forget that the month was overspent. Otherwise the next step
  // would stay silent for that reason, and not because notifications are off.
  await setBudget(300);
  await look();
  await setBudget(100);
  await look();
  expect(pushed).toHaveBeenCalledTimes(1);
});
