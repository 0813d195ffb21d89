import { DateTime } from "luxon";
import { beforeEach, expect, it, vi } from "vitest";
import * as crashReports from "@/log/crash-reports";
import { readTable } from "@/phone/database";
import * as saving from "@/phone/save-file";
import { getToasts } from "@/state/alerts/selectors";
import { downloadEvent } from "@/state/cameras/actions";
import { getEventsDownloadProgress } from "@/state/cameras/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { switchHome } from "@/state/homes/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { Cameras } from "../../../simulator/camera/cameras";
import { CameraEvents } from "../../../simulator/camera/events";
import { recordingRoutes } from "../../../simulator/camera/recordings";
import { firstAccounts } from "../../../simulator/first-state";
import type { Answer } from "../../../simulator/router";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { cameraDownloadSagas } from "./workflows";

const id = "porch";
let store: TestStore;
let eventId: string;
/** A part of the addresses that answer nothing. */
let missing: string;

beforeEach(async () => {
  const home = new SimulatedHome();
  const cameras = new Cameras(home);
  const events = new CameraEvents(home, cameras);
  const [camera] = cameras.all();
  const [account] = firstAccounts();
  const event = camera && events.all(camera).find(({ start, end }) => end - start > 8 && end - start < 30);
  if (!event || !account) throw new Error("The home has no camera that has noticed something");
  eventId = event.id;
  missing = "nothing";
  const routes = recordingRoutes(cameras, events, () => home.now());
  store = await openTestHome([cameraNode]);
  store.platform.answer.mockImplementation(async (request) => {
    const [, path = ""] = /\.example(\/.*)|\/\/events\.(\/.*)/.exec(request)?.filter(Boolean) ?? [];
    if (path.includes(missing)) return Response.json({}, { status: 404 });
    for (const [pattern, handle] of Object.entries(routes)) {
      const [, place = ""] = pattern.split("/camera/events");
      const match = new RegExp(`^${place.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`).exec(path);
      if (!match) continue;
      const params = { ...match.groups, serial: "garden-camera-serial" };
      const answer = (await handle(account, { params } as never)) as Answer;
      return new Response(answer.body as BodyInit);
    }
    return Response.json({});
  });
  void store.runWorkflow(startWatcherLists, [cameraDownloadSagas]);
});

const toasts = () => getToasts(store.getState()).map(({ id: toast }) => toast);
const start = async () => {
  store.dispatch(downloadEvent({ id, eventId, cameraId: "serial", start: DateTime.now() }));
  await vi.waitUntil(() => toasts().length > 0);
  // Nothing of it stays on the phone.
  await vi.waitUntil(async () => (await readTable("documents")).size === 0);
};

it("hands the recording of an event over as one film", async () => {
  const save = vi.spyOn(saving, "saveFile").mockReturnValue();
  const reported = vi.spyOn(crashReports, "captureException");
  await start();
  expect([toasts(), reported.mock.calls]).toEqual([["camera-event-download-completed-toast"], []]);
  const [file, name] = save.mock.calls[0] ?? [];
  expect(name).toMatch(/^Porch \d{4}-\d\d-\d\d \d\d-\d\d-\d\d\.mp4$/);
  const head = new Uint8Array((await file?.arrayBuffer()) ?? []).subarray(4, 8);
  expect(String.fromCharCode(...head)).toBe("ftyp");
  expect(getEventsDownloadProgress(store.getState(), { id })).toEqual({});
});

it("names the film by its camera, though the user has gone on to another home", async () => {
  const save = vi.spyOn(saving, "saveFile").mockReturnValue();
  const ended = start();
  await vi.waitUntil(() => store.platform.answer.mock.calls.length > 0);
  store.platform.readNodes.mockResolvedValue(Response.json({ nodes: [] }));
  store.dispatch(switchHome({ homeId: "other" }));
  await ended;
  expect(save.mock.calls[0]?.[1]).toMatch(/^Porch /);
});

it.each(["/key", "/1.ts", "index.m3u8"])("ends once, with one message, when %s is missing", async (part) => {
  const save = vi.spyOn(saving, "saveFile").mockReturnValue();
  missing = part;
  await start();
  expect(toasts()).toEqual(["camera-event-unable-to-download-toast"]);
  expect(save).not.toHaveBeenCalled();
  expect(getEventsDownloadProgress(store.getState(), { id })).toEqual({});
});
