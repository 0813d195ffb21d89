/*
 * Plays a heating failure through the HTTP routes of a running simulated home: a zone reports it,
 * a user asks for a reminder, the clock moves on, and the failure is acknowledged. A spy on the
 * push service counts what is sent, and later checks build on the state that earlier requests
 * left.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const ZONE = "downstairs-heating";
const STATUS = "failure_alert_v1.failureStatus";

it("tells of a zone that fails, reminds by the home's clock, and stops once somebody has taken note", async () => {
  // Port 0 lets the system pick a free one, which server.port then tells.
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const send = async (request: string, body?: object) => {
    const [method, path] = request.split(" ");
    const headers = { Authorization: `Bearer ${createToken("id", { sub: "user-owner" })}` };
    const address = `http://localhost:${server.port}${path}`;
    const answer = await fetch(address, { method, headers, body: JSON.stringify(body) });
    return answer.json();
  };
  const report = (status: string) => send(`POST /control/nodes/${ZONE}`, { [STATUS]: status });
  const pushed = vi.spyOn(server.home.push, "sendTo");
  await report("FAILURE");
  expect(pushed.mock.calls.map(([, content]) => content)).toEqual([
    expect.objectContaining({ type: "HEATING_FAILURE_ALERT", triggeringNodeId: ZONE }),
  ]);
  const source = "downstairs-receiver";
  const query = `source=${source}&limit=1&eventType=HEATING_ALERT`;
  const { events } = await send(`GET /mordell/ostrel/events/?${query}`);
  const { failureId } = events[0].properties;
  await send("PUT /account/hfa/reminder", { failureId, delayInMinutes: 60, source });
  const readReminders = async () => (await send("GET /account/hfa/reminder/elm-road")).reminders;
  expect(await readReminders()).toEqual([
    expect.objectContaining({ failureId, source, remainingReminders: 1 }),
  ]);
  // One minute past the delay of 60, so the reminder is due without a real wait.
  await send("POST /control/clock", { now: Date.now() + 61 * 60_000 });
  await vi.waitFor(() => expect(pushed).toHaveBeenCalledTimes(2));
  await report("ACKNOWLEDGED");
  expect(await readReminders()).toEqual([]);

  await send("PUT /account/hfa/preferences/elm-road", { preferences: ["NONE"] });
  await report("FAILURE");
  // Still the alert and its one reminder: with NONE as the only channel, the second failure sends
  // nothing.
  expect(pushed).toHaveBeenCalledTimes(2);
});
