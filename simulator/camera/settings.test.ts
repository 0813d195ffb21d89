/*
 * Tests the settings and sounds of a camera over HTTP, each test against a simulated home of its
 * own. Time is moved with the control requests instead of waiting, and what a camera does is read
 * back through the same requests that the apps or the tests use.
 */
import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const SETTINGS = "/camera/settings/v2/settings";
const SERIAL = "hallway-camera-serial";

/**
 * Port 0 lets the system pick a free port, so homes of several tests don't collide. The function
 * it returns gives the parsed body of a success but the bare status of a failure, which is why a
 * test can compare an answer with 403 directly.
 */
async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  return async (method: string, path: string, body?: object, name = "owner") => {
    const headers = { "X-JWT-TOKEN": createToken("id", { sub: `user-${name}` }) };
    const address = `http://localhost:${server.port}${path}`;
    const response = await fetch(address, { method, headers, body: JSON.stringify(body) });
    return response.ok ? response.json() : response.status;
  };
}

it("has a camera follow its week from when that is on, until somebody sets it by hand", async () => {
  const send = await openHome();
  const goTo = (time: string) => send("POST", "/control/clock", { now: `2026-07-06T${time}:00+01:00` });
  const mode = async () => (await send("GET", `${SETTINGS}/${SERIAL}`)).mode;
  await goTo("19:00");
  expect(await mode()).toBe("ARMED");
  // Only `enabled` is sent, so the week itself is the one that the camera already had.
  await send("PUT", `${SETTINGS}/monitoring-schedule/${SERIAL}`, { enabled: true });
  expect(await mode()).toBe("PRIVACY");
  await send("PUT", `${SETTINGS}/mode/${SERIAL}`, { mode: "ARMED" });
  expect(await mode()).toBe("ARMED");
  // 23 hours on, the mode set by hand no longer holds and the camera is back to what its week
  // says.
  await send("POST", "/control/clock", { now: "2026-07-07T18:00:00+01:00" });
  expect(await mode()).toBe("PRIVACY");
});

it("lets a guest see the settings of a camera, and change none", async () => {
  const send = await openHome();
  const path = `${SETTINGS}/activity-zones/cameras/${SERIAL}`;
  expect(await send("PUT", path, { enabled: true }, "guest")).toBe(403);
  // The owner sends `enabled` alone, and the guest still sees `activityZones` below: the request
  // merges and doesn't replace.
  await send("PUT", path, { enabled: true });
  expect(await send("GET", path, undefined, "guest")).toEqual({ activityZones: [], enabled: true });
});

it("plays a sound for half a minute", async () => {
  const send = await openHome();
  const heard = async () => {
    const cameras: { id: string; sound: string | null }[] = await send("GET", "/control/cameras");
    return cameras.find(({ id }) => id === "hallway-camera")?.sound;
  };
  const commands = `/camera/command/v1/cameras/${SERIAL}/commands`;
  await send("POST", commands, { command: "playSound", payload: { sound: "DOG_BARK" } });
  expect(await heard()).toBe("DOG_BARK");
  // One second more than the half minute, counted from the real time, so the simulated clock must
  // not have been moved before.
  await send("POST", "/control/clock", { now: Date.now() + 31_000 });
  expect(await heard()).toBe(null);
});
