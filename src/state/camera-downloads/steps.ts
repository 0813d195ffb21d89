import type { Playlist, PlaylistKey } from "m3u8-parser";
import { call } from "typed-redux-saga";
import { masterPlaylistURL } from "@/api/camera-addresses";
import { fetchBase64, fetchMasterPlaylist, fetchPlaylist } from "@/api/camera-events";
import { processPlaylist, readKey, swapResultPromise } from "./playlists";

// The ways from an event to its recording. Each step gives [..., error].

export interface RecordingRequest {
  corvelCameraPlatformURL: string;
  /** The camera's serial number. */
  cameraId: string;
  eventId: string;
  /** Of the wanted variant. Without it the first one counts. */
  bandwidth?: number;
}

const fail = (reason: string) => [null, reason] as const;

/** Finds the list of the segments in one of the sizes that the recording can be had in. */
export function* loadSegmentPlaylistUri(request: RecordingRequest) {
  const { corvelCameraPlatformURL, cameraId, eventId, bandwidth } = request;
  const [master, error] = yield* call(processPlaylist, yield* call(fetchMasterPlaylist, request));
  if (error !== null) return [null, error] as const;
  const { playlists } = master as Playlist;
  if (!playlists) return fail("No playlists available");
  const wanted = playlists.find(({ attributes }) => attributes?.BANDWIDTH === bandwidth) ?? playlists[0];
  if (!wanted) return fail("No subplaylists found");
  if (!wanted.uri) return fail("No uri for selected playlist");
  // It may be told as seen from the list that names it.
  const { href } = new URL(wanted.uri, masterPlaylistURL(corvelCameraPlatformURL, cameraId, eventId));
  return [href, null] as const;
}

function findKey({ segments }: Playlist): readonly [key: PlaylistKey | null, error: string | null] {
  if (!segments) return fail("No Segments");
  const [first] = segments;
  if (!first) return fail("No Segment");
  return first.key ? [first.key, null] : fail("No AES key in segment");
}

/** Reads the list of the segments, with the key that serves all of them. */
export function* loadChildPlaylist(address: string) {
  const [playlist, error] = yield* call(processPlaylist, yield* call(fetchPlaylist, address));
  if (error !== null) return [null, null, error] as const;
  const [key, keyError] = findKey(playlist as Playlist);
  return [playlist as Playlist, key, keyError] as const;
}

export function* loadAESKey(keyAddress: string) {
  const [response, error] = yield* call(fetchBase64, keyAddress);
  if (error) return [null, error] as const;
  const read = async (answer: Response) => readKey(await answer.text());
  return yield* call(() => swapResultPromise(read, [response, null]));
}
