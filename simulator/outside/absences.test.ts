/*
 * Tests how devices go away and come back, through the same HTTP routes that a person at the
 * controls would use. Each test starts a home of its own, sends devices offline or changes their
 * attributes, tries cures, and then reads the presence straight from the home's graph.
 */
import { expect, it, onTestFinished } from "vitest";
import { attributesOf } from "../attributes";
import { startSimulatedHome } from "../server";

const HUB = "elm-road-hub";
const RECEIVER = "downstairs-receiver";
const ZONE = "downstairs-heating";

/**
 * Port 0 lets the system pick a free one, so tests don't collide. A refused request gives its bare
 * status number instead of a body, which is why a test can expect 400.
 */
async function openHome() {
  const { home, port, close } = await startSimulatedHome({ port: 0 });
  onTestFinished(close);
  const ask = async (path: string, body: object) => {
    const init = { method: "POST", body: JSON.stringify(body) };
    const answer = await fetch(`http://localhost:${port}/control/${path}`, init);
    return answer.ok ? answer.json() : answer.status;
  };
  const readValue = (id: string, name: string) => attributesOf(home.graph.get(id) as never)[name];
  const isOnline = (...ids: string[]) =>
    ids.map((id) => readValue(id, "physical_device_v1.presence") === "PRESENT");
  return { ask, isOnline, readValue };
}

it("brings a device back by its cure, and its zone with it", async () => {
  const { ask, isOnline } = await openHome();
  await ask("offline", { id: RECEIVER, cure: "power" });
  await ask("offline", { id: "downstairs-thermostat", cure: "batteries" });
  // The zone and the hot water go away with the receiver, while the other zone stays present.
  expect(isOnline(RECEIVER, ZONE, "hot-water", "upstairs-heating")).toEqual([false, false, false, true]);
  expect(await ask("cure", { id: RECEIVER, cure: "restart" })).toEqual({ isOnline: false });
  expect(await ask("cure", { id: RECEIVER, cure: "power" })).toEqual({ isOnline: true });
  // The receiver is back, but its zone still lacks the thermostat, whose batteries are replaced in
  // the next step.
  expect(isOnline(RECEIVER, ZONE)).toEqual([true, false]);
  await ask("cure", { id: "downstairs-thermostat", cure: "batteries" });
  expect(isOnline(ZONE, "hot-water")).toEqual([true, true]);
  expect(await ask("cure", { id: RECEIVER, cure: "magic" })).toBe(400);
});

it("lets a device pair again only while the hub searches", async () => {
  const { ask, isOnline } = await openHome();
  await ask("offline", { id: RECEIVER, cure: "pairing" });
  // The cure is the right one, yet the hub isn't searching. The same request succeeds once the
  // hub's state is DISCOVERING.
  expect(await ask("cure", { id: RECEIVER, cure: "pairing" })).toEqual({ isOnline: false });
  await ask(`nodes/${HUB}`, { "corvel_hub_v1.devicesState": "DISCOVERING" });
  expect(await ask("cure", { id: RECEIVER, cure: "pairing" })).toEqual({ isOnline: true });
  expect(isOnline(ZONE)).toEqual([true]);
});

it("lets a valve take new batteries before it is away, and learn anew what it knew", async () => {
  const { ask, readValue } = await openHome();
  const id = "kitchen-valve";
  const level = "battery_device_v1.batteryLevel";
  const calibration = "trv_calibration_v1.status";
  await ask(`nodes/${id}`, { [level]: 0, [calibration]: "CALIBRATED" });
  // The valve was never sent offline, so the answer is true because it wasn't away, not because
  // the cure helped. The new batteries take effect all the same.
  expect(await ask("cure", { id, cure: "batteries" })).toEqual({ isOnline: true });
  expect([readValue(id, level), readValue(id, calibration)]).toEqual([100, "CALIBRATING"]);
});
