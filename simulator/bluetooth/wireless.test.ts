/*
 * Drives the pairing of cameras and audio hubs through the phone routes of a whole SimulatedHome,
 * under fake timers. Requests go in through ask, and events come back on an open stream, from
 * which openPhone parses them into told, an array that all phones and helpers share. Since devices
 * take time to answer, a test has to let time pass before it looks. The last test needs no request
 * from a phone and checks how presence follows the networks.
 */
import type { PassThrough } from "node:stream";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { audioHubServices, messageTypes } from "@/protocol/audio-hub-setup";
import { build, encodeGetDeviceInfo } from "@/protocol/camera-setup/commands";
import { bluetoothServices } from "@/protocol/camera-setup/constants";
import type { Answer, HomeRequest } from "../router";
import { SimulatedHome } from "../simulated-home";

interface Told {
  event: string;
  id?: string;
  value?: string;
  found?: { id: string; name: string }[];
}

let home: SimulatedHome;
let told: Told[];

const requestOf = (id: string, body?: unknown) =>
  ({ params: { id }, query: new URLSearchParams(), body }) as unknown as HomeRequest;
const ask = async (content: object, phone = "phone") =>
  home.phones.routes["POST /phone/:id"]?.(requestOf(phone, { service: "bluetooth", content }));
/**
 * The async variant also lets promises settle between timers, which answers with several waits in
 * a row depend on.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

function openPhone(id: string): PassThrough {
  const answer = home.phones.routes["GET /phone/:id"]?.(requestOf(id)) as Answer;
  const line = answer.body as PassThrough;
  line.on("data", (data) => {
    // The stream carries events as lines that begin with "data: ". They go into whichever array
    // told is at that moment, so helpers may replace it.
    for (const [, text = ""] of String(data).matchAll(/^data: (.*)$/gm)) told.push(JSON.parse(text).content);
  });
  return line;
}

beforeEach(() => {
  // Comes first, so that no timer of the new home runs on the real clock.
  vi.useFakeTimers();
  home = new SimulatedHome();
  told = [];
  openPhone("phone");
});
afterEach(() => {
  home.reset();
  vi.useRealTimers();
});

/** What a phone finds now. */
async function find(phone = "phone") {
  told = [];
  await ask({ request: "search" }, phone);
  // Holds two hearings, at 400 and 800 ms. The second adds nothing when nobody new is there, so a
  // device appears once in the result.
  await pass(1);
  await ask({ request: "stopSearch" }, phone);
  return told.flatMap(({ found = [] }) => found);
}
async function connect(phone?: string) {
  const [device] = await find(phone);
  // Not awaited yet: the answer needs 400 ms of fake time, which only the next line lets pass.
  const connected = ask({ request: "connect", id: device?.id }, phone);
  await pass(1);
  await connected;
  return device?.id;
}
const readValues = () => Buffer.concat(told.map(({ value = "" }) => Buffer.from(value, "base64")));

it("has devices found while they are ready to pair and have no link", async () => {
  expect(await find()).toEqual([]);
  home.wireless.holdButton("garden-camera");
  expect(await find()).toMatchObject([{ name: expect.stringMatching(/^Vistel Outdoor/) }]);
  home.wireless.reset();
  // The part of the hub that listens stands for it.
  home.wireless.holdButton("audio-hub");
  expect(await find()).toMatchObject([{ name: expect.stringMatching(/^Hub Orbit/) }]);
  const line = openPhone("other");
  await connect("other");
  // A linked device is hidden from every phone until its link ends.
  expect(await find()).toEqual([]);
  // The other phone closes the app.
  line.destroy();
  await pass(1);
  expect(await find()).toHaveLength(1);
  // The button works for 600,000 ms, so this is a second past its end.
  home.clock.set({ now: home.now() + 601_000 });
  expect(await find()).toEqual([]);
});

it("has a camera end the link of who doesn't know it, or can't count", async () => {
  home.wireless.putOut([{ kind: "camera" }]);
  const { writeUUID: uuid } = bluetoothServices;
  // Three ways to lose the link: a command before any introduction, an introduction with other
  // names, and an acknowledgement when the camera has sent nothing.
  for (const frame of [
    build(0x11),
    encodeGetDeviceInfo({ pairUser: "a", pairPassword: "b" }),
    [0xaa, 0x55, 9],
  ]) {
    // Works in each round, since a new camera without a home can be found for as long as it takes.
    const id = await connect();
    for (let start = 0; start < frame.length; start += 20) {
      const value = Buffer.from(frame.slice(start, start + 20)).toString("base64");
      // Once the link has gone, a write is refused as NOT_CONNECTED. That is no failure here,
      // where the lost event decides.
      await ask({ request: "write", id, uuid, value }).catch(() => undefined);
    }
    await pass(1);
    expect(told.at(-1)).toEqual({ event: "lost", id });
  }
});

it("gives an audio hub its Wi-Fi, after which it can be claimed under its code", async () => {
  home.wireless.putOut([{ kind: "audioHub" }]);
  const id = await connect();
  const say = async (message: object) => {
    // Emptied so that readValues joins the chunks of this one answer, which then parse as a single
    // message.
    told = [];
    const value = Buffer.from(`${JSON.stringify(message)}\n`).toString("base64");
    await ask({ request: "write", id, uuid: audioHubServices.writeUUID, value });
    // Longer than the 1500 ms that the hub takes to try credentials.
    await pass(3);
    return JSON.parse(readValues().toString());
  };
  const { WIFI_INTERFACE_STATUS_REQUEST, WIFI_INTERFACES_AVAILABLE_REQUEST, WIFI_CREDENTIALS } = messageTypes;
  const status = await say({ messageType: WIFI_INTERFACE_STATUS_REQUEST });
  expect(status).toEqual({
    messageType: WIFI_INTERFACE_STATUS_REQUEST,
    state: "DISCONNECTED",
    code: "ORB-001",
  });
  const { availableSSIDs } = await say({ messageType: WIFI_INTERFACES_AVAILABLE_REQUEST });
  expect(availableSSIDs).toContainEqual({ ssid: "Café Città", signalLevel: 61, pskType: "WPA2" });
  const join = (password: string) => say({ messageType: WIFI_CREDENTIALS, ssid: "Café Città", password });
  expect(await join("tea")).toMatchObject({ result: "INCORRECT_PASSWORD" });
  // After a wrong password the hub still has no network, so its code finds nothing to claim.
  expect(home.hubs.findOnline(status.code)).toEqual([]);
  expect(await join("cappuccino")).toMatchObject({ result: "CONNECTED" });
  expect(home.hubs.findOnline(status.code)).toHaveLength(1);

  const claiming = home.homes.find(({ id: homeId }) => homeId === "mill-lane");
  const hubId = claiming && home.hubs.claim(status.code, claiming);
  // The status now names the home's hub, as its id is looked up at each request and not kept from
  // the time of connecting.
  expect(await say({ messageType: WIFI_INTERFACE_STATUS_REQUEST })).toMatchObject({
    ssid: "Café Città",
    hubId,
  });
  expect(home.graph.all("mill-lane").map((node) => node.id)).toContain(`${hubId}-audio`);
  // Only the names of messages are recorded, so neither the password nor the written bytes may
  // turn up in the log.
  expect(JSON.stringify(home.log)).not.toMatch(/cappuccino|value/);
});

it("takes devices offline whose network has gone, until there is one again", () => {
  const isThere = (id: string) => JSON.stringify(home.graph.get(id)).includes("PRESENT");
  const [first, ...others] = home.networks.list();
  // No time has to pass here: the devices follow within putUp itself.
  home.networks.putUp(others);
  expect(["hallway-camera", "elm-road-hub", "living-room-light"].map(isThere)).toEqual([false, false, false]);
  // The same name with another password is no way back, for the camera tries the credentials that
  // it holds.
  home.networks.putUp([{ ...first, password: "changed" }]);
  expect(isThere("hallway-camera")).toBe(false);
  home.networks.putUp([{ ...first }]);
  expect(["hallway-camera", "elm-road-hub", "living-room-light"].map(isThere)).toEqual([true, true, true]);
});
