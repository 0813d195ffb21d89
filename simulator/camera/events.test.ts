/*
 * Tests the cameras' event history over HTTP against a running simulated home. Each test opens its
 * own home at a fixed moment, and the first one moves the clock by hand to see a recording start,
 * run and end. The second tries the same changes as a guest and then as the owner.
 */
import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const EVENTS = "/camera/events";
const SERIAL = "garden-camera-serial";

async function openHome() {
  // Port 0 lets the system pick a free one, so homes can run side by side.
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const ask = (method: string, path: string, body?: object, name = "owner") => {
    const headers = { Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}` };
    return fetch(`http://localhost:${server.port}${path}`, { method, headers, body: JSON.stringify(body) });
  };
  const start = Date.parse("2026-07-06T12:00:00+01:00");
  const goTo = (seconds: number) => ask("POST", "/control/clock", { now: start + seconds * 1000, speed: 0 });
  await goTo(0);
  const latest = async () => {
    const answer = await ask("GET", `${EVENTS}/v1/latest-events/cameras?cameraId=${SERIAL}`);
    return (await answer.json()).events[0];
  };
  return { ask, goTo, latest };
}

it("records what a camera is made to notice, with a picture once it has begun", async () => {
  const { ask, goTo, latest } = await openHome();
  const noticed = await ask("POST", "/control/cameras/garden-camera", {
    eventType: "AUDIO_ALL",
    seconds: 20,
  });
  const { eventId } = await noticed.json();
  expect(await latest()).toMatchObject({ eventId, recordingState: "STARTING", thumbnailUrls: [] });
  // Ten seconds lie past the two that the first picture takes and short of the end at 20.
  await goTo(10);
  const { recordingState, endTimestamp, thumbnailUrls } = await latest();
  expect([recordingState, endTimestamp]).toEqual(["IN_PROGRESS", undefined]);
  // The address names the service's own host, so its path and query are asked of the simulator
  // instead.
  const { pathname, search } = new URL(thumbnailUrls[0]);
  expect(await (await ask("GET", EVENTS + pathname + search)).text()).toContain("06 Jul 12:00:00");
  expect((await ask("GET", EVENTS + pathname)).status).toBe(403);
  // The end itself counts as over.
  await goTo(20);
  expect(await latest()).toMatchObject({ recordingState: "COMPLETE", hasRecording: true });
});

it("lets nobody but the household change events", async () => {
  const { ask, latest } = await openHome();
  const { eventId } = await latest();
  const paths = [
    ["PUT", `${EVENTS}/v1/cameras/${SERIAL}/events/${eventId}`],
    ["DELETE", `${EVENTS}/v2/cameras/${SERIAL}/events/${eventId}`],
  ] as const;
  for (const [method, path] of paths) {
    expect((await ask(method, path, { name: "Cat" }, "guest")).status).toBe(403);
  }
  await ask(...paths[0], { name: "Cat" });
  expect((await latest()).name).toBe("Cat");
  await ask(...paths[1]);
  // The next newest event has moved up.
  expect((await latest()).eventId).not.toBe(eventId);
});
