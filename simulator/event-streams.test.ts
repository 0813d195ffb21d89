import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "./server";
import { createToken } from "./tokens";

const DAY = 86_400_000;

async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const authorization = `Bearer ${createToken("id", { sub: "user-owner" })}`;
  async function send(method: string, path: string, body?: object) {
    const headers = { Authorization: authorization };
    const address = `http://localhost:${server.port}${path}`;
    const answer = await fetch(address, { method, headers, body: JSON.stringify(body) });
    return answer.json();
  }
  return {
    send,
    pass: (seconds: number) => send("POST", "/control/clock", { now: server.home.now() + seconds * 1000 }),
    change: (id: string, values: object) => send("POST", `/control/nodes/${id}`, values),
    read: (sensor: string, query: Record<string, string | number> = {}) =>
      send(
        "GET",
        `/1.0/products/${sensor}/events-stream?${new URLSearchParams({ homeId: "elm-road", ...query } as Record<string, string>)}`,
      ),
  };
}

it("tells page by page what a busy sensor has noticed in the last week", async () => {
  const { read } = await openHome();
  const now = Date.now();
  const datelimit = now - 6 * DAY;
  const sensor = "motionsensor/hallway-motion-sensor";
  const first = await read(sensor, { limit: 100, to: now, datelimit });
  expect(first).toHaveLength(100);
  expect(first[0]).toMatchObject({ type: "Motion", inMotion: false });
  const to = first[99].timestamp;
  const second = await read(sensor, { limit: 100, to, datelimit });
  expect(second[0]).toEqual(first[99]);
  const all = [];
  for (let page = first; page.length === 100; ) {
    all.push(...page);
    page = await read(sensor, { limit: 100, to: page[99].timestamp - 1, datelimit });
  }
  expect(all.length).toBeGreaterThan(600);
});

it.each<[sensor: string, changes: [id: string, values: object][], newest: object[]]>([
  [
    "contactsensor/front-door-sensor",
    [
      ["front-door-sensor", { "contact_sensor_v1.isOpen": true }],
      ["front-door-sensor", { "contact_sensor_v1.isOpen": false }],
    ],
    [{ type: "Closed" }, { type: "Opened" }],
  ],
  [
    "leakdetector/leak-sensor",
    [
      ["leak-sensor", { "liquid_leak_detector_v1.isLeaking": "LOW" }],
      ["leak-sensor", { "liquid_leak_detector_v1.userFixedLowAt": 1 }],
      ["leak-sensor", { "liquid_leak_detector_v1.isLeaking": "HIGH" }],
      ["leak-sensor", { "liquid_leak_detector_v1.userOverrideHighAt": 1 }],
    ],
    [{ type: "FLOW_DETECTED" }, { type: "LOW_LEAK_FIXED" }, { type: "LEAK_DETECTED" }],
  ],
  [
    "quenta/audio-hub",
    [
      ["audio-hub", { "mute_v1.mute": false }],
      ["audio-hub-glass-break", { "on_off_device_v1.mode": "ON" }],
      ["audio-hub-glass-break", { "audio_quenta_software_sensor_activity_v1.isActive": true }],
      ["audio-hub", { "mute_v1.mute": true }],
      ["audio-hub-smoke-co", { "audio_quenta_software_sensor_activity_v1.isActive": true }],
    ],
    [{ type: "Mute" }, { type: "Sound", sensor: "GLASS_BREAK", uploaded: false }, { type: "Unmute" }],
  ],
])("%s notes what happens to it", async (sensor, changes, newest) => {
  const { change, read } = await openHome();
  for (const [id, values] of changes) await change(id, values);
  expect((await read(sensor)).slice(0, newest.length)).toMatchObject(newest);
});

it("lends out the recording of a sound, marks it, and removes it with its event", async () => {
  const { send, change, read, pass } = await openHome();
  await change("audio-hub", { "mute_v1.mute": false });
  await change("audio-hub-dog-bark", { "on_off_device_v1.mode": "ON" });
  await change("audio-hub-dog-bark", { "audio_quenta_software_sensor_activity_v1.isActive": true });
  const [{ media }] = await read("quenta/audio-hub");
  const clip = `/mordell/ostrel/media/${media}`;
  expect(await send("GET", clip)).toMatchObject({ error: "NOT_FOUND" });
  await pass(6);
  const answer = await send("GET", clip);
  const file = await fetch(answer.media[0].downloadUrl);
  expect(file.headers.get("content-type")).toBe("audio/wav");
  await send("PUT", clip, { media: [{ flagged: true }] });
  expect((await read("quenta/audio-hub"))[0]).toMatchObject({ flagged: true, uploaded: true });
  await send("DELETE", clip);
  expect(await read("quenta/audio-hub")).toMatchObject([{ type: "Unmute" }]);
  expect((await fetch(answer.media[0].downloadUrl)).status).toBe(403);
});
