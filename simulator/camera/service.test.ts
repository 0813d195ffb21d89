/*
 * Follows a camera's firmware update from outside, over HTTP. openHome starts a server for each
 * test; afterMinutes sets the home's clock instead of waiting and reads back the camera's presence
 * and version.
 */
import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const FIRMWARE = "/camera/firmware/v1/cameras/garden-camera-serial/firmware";

async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const send = (method: string, path: string, body?: object, name = "owner") => {
    const headers = { Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}` };
    return fetch(`http://localhost:${server.port}${path}`, { method, headers, body: JSON.stringify(body) });
  };
  // Minutes count from here, not from the call before: 0.5, 2 and 6 are moments, not steps.
  const start = Date.now();
  const afterMinutes = async (minutes: number) => {
    await send("POST", "/control/clock", { now: start + minutes * 60_000 });
    const nodes = await (await send("GET", "/control/nodes")).json();
    const { attributes } = nodes.find(({ id }: { id: string }) => id === "garden-camera");
    return [attributes["physical_device_v1.presence"], attributes["physical_device_v1.softwareVersion"]];
  };
  return { send, afterMinutes };
}

it("installs a camera's new version in a few minutes, in the first of which it is away", async () => {
  const { send, afterMinutes } = await openHome();
  // A guest is refused, so the update begins with the owner's request.
  expect((await send("POST", FIRMWARE, {}, "guest")).status).toBe(403);
  expect((await send("POST", FIRMWARE, {})).status).toBe(202);
  expect(await afterMinutes(0.5)).toEqual(["ABSENT", "3.4.1"]);
  expect(await afterMinutes(2)).toEqual(["PRESENT", "3.4.1"]);
  expect(await afterMinutes(6)).toEqual(["PRESENT", "3.5.0"]);
  // After the installation the same request gets 200 instead of 202.
  expect((await send("POST", FIRMWARE, {})).status).toBe(200);
});

it("installs nothing on a camera that is offline", async () => {
  const { send, afterMinutes } = await openHome();
  await send("POST", "/control/nodes/garden-camera", { "physical_device_v1.presence": "ABSENT" });
  // The request is accepted all the same; that nothing happens shows in the version, still the old
  // one after ten minutes.
  expect((await send("POST", FIRMWARE, {})).status).toBe(202);
  expect(await afterMinutes(10)).toEqual(["ABSENT", "3.4.1"]);
});
