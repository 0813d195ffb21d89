import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { PlaylistSegment } from "m3u8-parser";
import { buffers, type Channel, channel, type Task } from "redux-saga";
import { call, cancel, cancelled, fork, put, select, take, takeEvery } from "typed-redux-saga";
import { getCameraDomain } from "@/api/camera-addresses";
import { fetchBase64 } from "@/api/camera-events";
import { isTold } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { documents } from "@/phone/documents";
import { saveFile } from "@/phone/save-file";
import { requestToast } from "@/state/alerts/actions";
import { getEventLogTimezone } from "@/state/camera-events/selectors";
import * as actions from "@/state/cameras/actions";
import { getCamera, getEventDownload } from "@/state/cameras/selectors";
import { DOWNLOAD_COMPLETED_TOAST_ID, UNABLE_TO_DOWNLOAD_TOAST_ID } from "@/state/cameras/vocabulary";
import { checkPermission } from "@/state/phone-permissions/workflows";
import { getNameForProduct } from "@/state/products/selectors";
import { getReportedCameraEvent } from "@/state/security/report-selectors";
import { watchEvery } from "@/state/workflow-runner";
import { messages } from "./messages";
import { decryptTSRecord, packRecording, swapResultPromise, vectorOf } from "./playlists";
import { loadAESKey, loadChildPlaylist, loadSegmentPlaylistUri } from "./steps";

interface Event {
  id: string;
  cameraId: string;
  eventId: string;
}
interface SegmentJob extends Event {
  segment: PlaylistSegment;
  index: number;
  iv: Uint32Array;
  aes: Uint32Array;
  /** The folder of the download's files. */
  basePath: string;
}

/** So many segments are on their way at a time. */
const WORKERS = 3;
const FOLDER = "footage";
const folderOf = ({ eventId }: Event) => `${FOLDER}/${eventId}`;
const pathOf = (basePath: string, index: number) => `${basePath}/${index}.ts`;

const isOf =
  ({ eventId }: Event) =>
  (action: { payload: { eventId: string } }) =>
    action.payload.eventId === eventId;

/** Loads one segment after the other, for as long as there are any. */
export function* handleFootageDownload(jobs: Channel<SegmentJob>) {
  while (true) {
    const { segment, index, iv, aes, basePath, ...event } = yield* take(jobs);
    const path = pathOf(basePath, index);
    const [response, error] = yield* call(fetchBase64, segment.uri);
    const decrypt = async (answer: Response) => decryptTSRecord(await answer.text(), aes, iv);
    const part = yield* call(() => swapResultPromise(decrypt, error ? [null, error] : [response, null]));
    // A step of its own, which no longer begins once the user has signed out.
    const keep = (data: Uint8Array<ArrayBuffer>) => documents.write(path, data);
    const [, failure] = yield* call(() => swapResultPromise(keep, part));
    if (failure === null) yield* put(actions.eventDownloadTSCompleted({ ...event, path, index }));
    else yield* put(actions.eventDownloadTSFailed({ ...event, path, index, error: failure as Error }));
  }
}

/** Tells once all segments of a recording are on the phone. */
export function* checkTSFilesCompleted({ payload }: { payload: Event }) {
  const { id, cameraId, eventId } = payload;
  const download = yield* select(getEventDownload, payload);
  if (download && download.segmentsCount === download.segments.length) {
    yield* put(actions.eventDownloadTSFilesCompleted({ id, cameraId, eventId }));
  }
}

/** Has all segments loaded. Answers why that has failed; with the first failure the others are dropped. */
function* loadSegments(event: Event, segments: readonly Omit<SegmentJob, keyof Event>[]) {
  const jobs = yield* call(() => channel<SegmentJob>(buffers.expanding()));
  for (const segment of segments) jobs.put({ ...event, ...segment });
  const isLoaded = (action: Action) => actions.eventDownloadTSCompleted.match(action) && isOf(event)(action);
  const tasks: Task[] = [yield* takeEvery(isLoaded, checkTSFilesCompleted as () => Generator)];
  for (let worker = 0; worker < WORKERS; worker += 1) tasks.push(yield* fork(handleFootageDownload, jobs));
  const isEnd = (action: Action) =>
    (actions.eventDownloadTSFilesCompleted.match(action) || actions.eventDownloadTSFailed.match(action)) &&
    isOf(event)(action);
  try {
    const end = yield* take(isEnd);
    return actions.eventDownloadTSFailed.match(end) ? end.payload.error : null;
  } finally {
    yield* cancel(tasks);
    jobs.close();
  }
}

/** Brings the whole recording to the phone's own folder. Answers how many segments it has, or an error. */
function* loadRecording(event: Event) {
  const { cameraId, eventId } = event;
  const proceed = (step: Omit<Parameters<typeof actions.eventDownloadProceeded>[0], keyof Event>) =>
    put(actions.eventDownloadProceeded({ ...event, ...step }));
  const request = { corvelCameraPlatformURL: getCameraDomain(), cameraId, eventId };
  const [address, masterError] = yield* call(loadSegmentPlaylistUri, request);
  if (address === null) return [null, masterError] as const;
  yield* proceed({ state: "LOADED_MASTER" });

  const [playlist, key, childError] = yield* call(loadChildPlaylist, address);
  if (!playlist?.segments || !key) return [null, childError] as const;
  const { segments, mediaSequence = 0 } = playlist;
  yield* proceed({ state: "LOADED_CHILD", segmentsCount: segments.length });

  const locate = (uri: string) => new URL(uri, address).href;
  const [aes, keyError] = yield* call(loadAESKey, locate(key.uri));
  if (aes === null) return [null, keyError] as const;
  yield* proceed({ state: "LOADED_AES" });

  const basePath = folderOf(event);
  const jobs = segments.map((segment, index) => {
    const iv = vectorOf(segment.key?.iv, mediaSequence + index);
    return { segment: { ...segment, uri: locate(segment.uri) }, index, iv, aes, basePath };
  });
  const error = yield* call(loadSegments, event, jobs);
  return error ? ([null, error] as const) : ([segments.length, null] as const);
}

/** As "Hallway 2024-07-01 18-30-05.mp4". Some phones allow no colons in names. */
function* nameFile({ id, eventId }: Event, start: DateTime) {
  const camera = yield* select(getNameForProduct, { id });
  const zone = yield* select(getEventLogTimezone, { id });
  const { events } = yield* select(getCamera, { id });
  // One of an alarm's report may lie too far back for its camera's log.
  const event =
    events.find((other) => other.eventId === eventId) ?? (yield* select(getReportedCameraEvent, { eventId }));
  const began = event?.startTimestamp ? DateTime.fromSeconds(event.startTimestamp) : start;
  const time = began.setZone(zone);
  return `${camera} ${time.toFormat("yyyy-MM-dd HH-mm-ss")}.mp4`.replace(/[\\/:*?"<>|]/g, "-");
}

async function joinSegments(basePath: string, count: number): Promise<Blob> {
  const parts = await Promise.all(
    Array.from({ length: count }, (_, index) => documents.readBytes(pathOf(basePath, index))),
  );
  const segments = parts.filter((part) => part !== undefined);
  if (segments.length < count) throw new Error("A part of the recording is missing");
  return packRecording(segments);
}

const releaseResources = (event: Event) => documents.removeFolder(folderOf(event));

const LOST_CONNECTIONS = ["The request timed out", "The network connection was lost"];
/** Reports why a download has failed. A slow or lost connection is nobody's fault. */
export function trackException(error: unknown, { message }: { message?: string }): void {
  const reason = error instanceof Error ? error.message : String(error);
  if (LOST_CONNECTIONS.some((text) => reason.includes(text))) return;
  captureException(error, { extras: { message, type: "EVENT_DOWNLOAD", error } });
}

export function* onEventDownloadCompleted({ payload }: ReturnType<typeof actions.eventDownloadCompleted>) {
  if (!payload.skipDefaultSuccessAlert) {
    const toast = { id: DOWNLOAD_COMPLETED_TOAST_ID, message: messages.downloadCompleted, isHappy: true };
    yield* put(requestToast(toast));
  }
  yield* call(releaseResources, payload);
}

export function* onEventDownloadFailed({ payload }: ReturnType<typeof actions.eventDownloadFailed>) {
  const { error, text = messages.downloadUnableToLoadResource } = payload;
  if (!payload.isTold && !isTold(error)) {
    yield* put(requestToast({ id: UNABLE_TO_DOWNLOAD_TOAST_ID, message: text, isHappy: false }));
  }
  if (error) yield* call(trackException, error, payload);
  yield* call(releaseResources, payload);
}

let leftovers: Promise<unknown> | undefined;
/** The app may have been closed in the middle of a download. */
const removeLeftovers = () => {
  leftovers ??= documents.removeFolder(FOLDER);
  return leftovers;
};

/** Ends a download, with what the user and the crash reports are told of it. */
function* fail(event: Event, reason: { error?: unknown; isTold?: boolean }) {
  const end = actions.eventDownloadFailed({ ...event, ...reason });
  yield* put(end);
  yield* call(onEventDownloadFailed, end);
}
function* complete(event: Event) {
  yield* call(releaseResources, event);
  const end = actions.eventDownloadCompleted(event);
  yield* put(end);
  yield* call(onEventDownloadCompleted, end);
}

/** Loads the recording of an event and hands it to the user as one file. */
function* downloadEventSaga({ payload }: ReturnType<typeof actions.downloadEvent>) {
  const { start, ...event } = payload;
  const openSettingsAlertText = messages.openSettingsToGrantPhotosAccess;
  const isAllowed = yield* checkPermission({ serviceName: "photoLibrary", openSettingsAlertText });
  if (!isAllowed) {
    // The user has just said so, or an alert says why.
    yield* fail(event, { isTold: true });
    return;
  }
  try {
    // The user may have gone on to another home by the time that all has come.
    const name = yield* call(nameFile, event, start as DateTime);
    yield* call(removeLeftovers);
    const [count, error] = yield* call(loadRecording, event);
    if (count === null) {
      yield* fail(event, { error });
      return;
    }
    const file = yield* call(joinSegments, folderOf(event), count);
    yield* call(saveFile, file, name);
    yield* complete(event);
  } catch (error) {
    yield* fail(event, { error });
  } finally {
    // The session has ended.
    if (yield* cancelled()) yield* call(releaseResources, event);
  }
}

export const cameraDownloadSagas = [watchEvery(actions.downloadEvent, downloadEventSaga)];
