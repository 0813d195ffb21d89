/*
 * Tests metering, budgets and sign-in over HTTP against a simulated home. Each test gets its own
 * server, so a moved clock, a budget or a locked account doesn't reach the next one. Waiting is
 * replaced by setClock, which moves the simulated time through the control route.
 */
import { DateTime } from "luxon";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const zone = "Europe/London";
/**
 * Lies after the month that the meter test measures, since hoursOf yields no hour that has yet to
 * begin.
 */
const NOW = DateTime.fromISO("2026-11-18T12:30", { zone });

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
beforeEach(async () => {
  // Port 0 lets the system pick a free one, so requests have to read server.port.
  server = await startSimulatedHome({ port: 0 });
  const { close } = server;
  onTestFinished(close);
});

/**
 * Splits a request such as "GET /control/log" at its space. Without a body JSON.stringify gives
 * undefined, which fetch needs for a GET. The name decides whose token is sent.
 */
async function send(request: string, body?: unknown, name = "owner") {
  const [method, path = ""] = request.split(" ");
  const headers = {
    Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}`,
    "x-api-key": "simulated-home",
  };
  const answer = await fetch(`http://localhost:${server.port}${path}`, {
    method,
    headers,
    body: JSON.stringify(body),
  });
  return { status: answer.status, body: await answer.json() };
}
const setClock = (now: DateTime) => send("POST /control/clock", { now: now.toMillis() });

async function measure(id: string, period: string, from: DateTime, to: DateTime) {
  // The route takes seconds. The end of a month has a fraction of 999 milliseconds, which is cut
  // off.
  const query = `period=${period}&from=${from.toSeconds()}&to=${Math.floor(to.toSeconds())}`;
  const [record] = (await send(`GET /measurements/element/${id}?${query}`)).body;
  const sumOf = (series: Record<string, number>) =>
    Object.values(series).reduce((sum, each) => sum + each, 0);
  return {
    times: Object.keys(record.energy_wh),
    energy: sumOf(record.energy_wh),
    cost: sumOf(record.cost_gbpp),
  };
}

it.each(["electricity-meter", "gas-meter"])("has hours of %s that add up to days and months", async (id) => {
  await setClock(NOW);
  // The clocks change in it.
  const month = DateTime.fromISO("2026-10-01", { zone });
  const period = [month, month.endOf("month")] as const;
  const [hours, days, whole] = await Promise.all(
    ["DAY", "MONTH", "YEAR"].map((name) => measure(id, name, ...period)),
  );
  // 31 days of 24 hours and the one repeated in autumn make 745.
  expect([hours?.times.length, days?.times.length, whole?.times]).toEqual([
    745,
    31,
    [`${month.toSeconds()}`],
  ]);
  // Energy is rounded to whole Wh by the hour before it is summed, so the totals match exactly.
  // Costs are divided into pence and may differ in the last digits.
  expect([hours?.energy, days?.energy]).toEqual([whole?.energy, whole?.energy]);
  expect(hours?.cost).toBeCloseTo(whole?.cost ?? 0, 1);
  expect(days?.cost).toBeCloseTo(whole?.cost ?? 0, 1);
  expect(whole?.energy).toBeGreaterThan(200_000);
});

it("reports a budget as it was asked for a minute later", async () => {
  const readBudget = async () => {
    const { body } = await send("GET /control/nodes");
    const meter = body.find((node: { id: string }) => node.id === "gas-meter");
    return meter.attributes["smart_meter_v1.yearlyBudget"];
  };
  const order = { uuid: "gas-meter", gas: { cost: 900 } };
  expect((await send("POST /account/cad/budget", order, "guest")).status).toBe(403);
  expect(
    (await send("POST /account/cad/budget", { uuid: "gas-meter", electricity: { cost: 1 } })).status,
  ).toBe(400);
  await send("POST /account/cad/budget", order);
  expect(await readBudget()).toMatchObject({
    costAmountGBPTarget: 900,
    costAmountGBP: 0,
    elementValidity: "MISSING",
  });
  await setClock(DateTime.now().plus({ minutes: 2 }));
  // The budget settles only when live() next runs, so the test keeps asking for up to five
  // seconds.
  await vi.waitFor(
    async () => expect(await readBudget()).toMatchObject({ costAmountGBP: 900, elementValidity: "VALID" }),
    5000,
  );
});

it("locks an account after three wrong passwords, for an hour", async () => {
  const signIn = async (password: string) => {
    const body = new FormData();
    for (const [name, value] of Object.entries({
      username: "customer@example.com",
      password,
      grant_type: "password",
    }))
      body.append(name, value);
    const headers = { Authorization: "Basic simulated-home" };
    const address = `http://localhost:${server.port}/supplier/token/uaa/oauth/token`;
    const answer = await (await fetch(address, { method: "POST", headers, body })).json();
    // A success has no description, so its first key stands for it.
    return answer.error_description ?? Object.keys(answer)[0];
  };
  const outcomes: string[] = [];
  // One after another, because each answer depends on the failures before it. The last password is
  // right and still meets the lock.
  for (const password of ["a", "b", "c", "simulated-home"]) outcomes.push(await signIn(password));
  expect(outcomes).toEqual([
    "error.client.userProfile.login.triesLeft.2",
    "error.client.userProfile.login.triesLeft.1",
    "error.server.userProfile.locked",
    "error.server.userProfile.locked",
  ]);
  await setClock(DateTime.now().plus({ hours: 2 }));
  expect(await signIn("simulated-home")).toBe("access_token");
  // With its quotes the search finds only a whole string value, not the same word inside a longer
  // header.
  expect(JSON.stringify((await send("GET /control/log")).body)).not.toContain('"simulated-home"');
});
