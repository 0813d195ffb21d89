import { beforeEach, expect, it, vi } from "vitest";
import { createTestStore } from "@/state/nodes/test-store";
import { loadChildPlaylist, loadSegmentPlaylistUri } from "./steps";

let store: ReturnType<typeof createTestStore>;
beforeEach(() => {
  store = createTestStore();
});
const answer = (...lines: string[]) =>
  store.platform.answer.mockImplementation(async () => new Response(["#EXTM3U", ...lines, ""].join("\n")));

const variant = (bandwidth: number, address: string) => [`#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth}`, address];
const event = { corvelCameraPlatformURL: "cameras.example", cameraId: "serial", eventId: "event" };

it.each([
  ["the wanted size", 600, "https://a.example/small.m3u8", null],
  ["the first size when there is no such", 1, "https://a.example/large.m3u8", null],
])("finds %s", async (_, bandwidth, address, error) => {
  answer(...variant(900, "https://a.example/large.m3u8"), ...variant(600, "https://a.example/small.m3u8"));
  const found = await store.runWorkflow(loadSegmentPlaylistUri, { ...event, bandwidth });
  expect(found).toEqual([address, error]);
});

it("finds a list that is named as seen from the first one", async () => {
  answer(...variant(900, "large.m3u8"));
  const [address] = await store.runWorkflow(loadSegmentPlaylistUri, event);
  expect(address).toBe("https://events.cameras.example/v1/playlist/cameras/serial/events/large.m3u8");
});

it.each([
  [[], "No Segment"],
  [["#EXTINF:4,", "0.ts"], "No AES key in segment"],
])("says what a list lacks (%#)", async (lines, reason) => {
  answer("#EXT-X-TARGETDURATION:4", ...lines);
  const [, key, error] = await store.runWorkflow(loadChildPlaylist, "https://a.example/list.m3u8");
  expect([key, error]).toEqual([null, reason]);
  vi.restoreAllMocks();
});
