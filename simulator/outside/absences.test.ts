import { expect, it, onTestFinished } from "vitest";
import { attributesOf } from "../attributes";
import { startSimulatedHome } from "../server";

const HUB = "elm-road-hub";
const RECEIVER = "downstairs-receiver";
const ZONE = "downstairs-heating";

async function openHome() {
  const { home, port, close } = await startSimulatedHome({ port: 0 });
  onTestFinished(close);
  const ask = async (path: string, body: object) => {
    const init = { method: "POST", body: JSON.stringify(body) };
    const answer = await fetch(`http://localhost:${port}/control/${path}`, init);
    return answer.ok ? answer.json() : answer.status;
  };
  const isOnline = (...ids: string[]) =>
    ids.map((id) => attributesOf(home.graph.get(id) as never)["physical_device_v1.presence"] === "PRESENT");
  return { ask, isOnline };
}

it("brings a device back by its cure, and its zone with it", async () => {
  const { ask, isOnline } = await openHome();
  await ask("offline", { id: RECEIVER, cure: "power" });
  await ask("offline", { id: "downstairs-thermostat", cure: "batteries" });
  expect(isOnline(RECEIVER, ZONE, "hot-water", "upstairs-heating")).toEqual([false, false, false, true]);
  expect(await ask("cure", { id: RECEIVER, cure: "restart" })).toEqual({ isOnline: false });
  expect(await ask("cure", { id: RECEIVER, cure: "power" })).toEqual({ isOnline: true });
  expect(isOnline(RECEIVER, ZONE)).toEqual([true, false]);
  await ask("cure", { id: "downstairs-thermostat", cure: "batteries" });
  expect(isOnline(ZONE, "hot-water")).toEqual([true, true]);
  expect(await ask("cure", { id: RECEIVER, cure: "magic" })).toBe(400);
});

it("lets a device pair again only while the hub searches", async () => {
  const { ask, isOnline } = await openHome();
  await ask("offline", { id: RECEIVER, cure: "pairing" });
  expect(await ask("cure", { id: RECEIVER, cure: "pairing" })).toEqual({ isOnline: false });
  await ask(`nodes/${HUB}`, { "corvel_hub_v1.devicesState": "DISCOVERING" });
  expect(await ask("cure", { id: RECEIVER, cure: "pairing" })).toEqual({ isOnline: true });
  expect(isOnline(ZONE)).toEqual([true]);
});
