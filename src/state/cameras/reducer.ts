/*
 * Keeps an immutable record for each camera and changes it by looking up the action's type in a
 * map of handlers. Most handlers are built by small wrappers that find the camera by payload.id,
 * apply a change to its record and put it back. Alert settings take a longer path: the last answer
 * of the service and the unanswered changes are kept beside the products, and the settings shown
 * are worked out from both after each step. This relies on answers to saves arriving in the order
 * in which the saves were made.
 */
import type { PayloadActionCreator, UnknownAction } from "@reduxjs/toolkit";
import { Map as ImmutableMap } from "immutable";
import omit from "lodash/omit";
import { DateTime } from "luxon";
import { updateTime } from "@/state/camera-events/actions";
import { dayKeyOf } from "@/state/event-logs/days";
import * as actions from "./actions";
import {
  buildNotificationSettings,
  type CameraEvent,
  type CameraNotifications,
  type CameraProduct,
  CameraProductFactory,
  changeNotifications,
  type EventDownload,
  EventDownloadRecordFactory,
  makeCameraEvent,
  type NotificationChanges,
  PlaybackFactory,
} from "./records";
import type { CameraCapability, PlaybackState } from "./vocabulary";

/** What the service holds of a camera's alerts, and the changes that it hasn't answered yet, the oldest first. */
interface AlertSaves {
  saved: CameraNotifications;
  /**
   * A save appends here, and an answer or a refusal removes the first entry, so exactly one of the
   * two must follow each save.
   */
  waiting: readonly NotificationChanges[];
}

type Products = ImmutableMap<string, CameraProduct>;
type Saves = ImmutableMap<string, AlertSaves>;
/** By the ids of the cameras' products. */
export interface CamerasState {
  readonly products: Products;
  /**
   * Kept apart from the products because a product's record holds only the settings as shown, from
   * which the saved ones can't be told.
   */
  readonly alertSaves: Saves;
}
export const initialState: CamerasState = { products: ImmutableMap(), alertSaves: ImmutableMap() };

interface OfCamera {
  payload: { id: string };
}

/** An action for a camera without an entry makes one. */
const ofCamera =
  <Action extends OfCamera>(change: (camera: CameraProduct, payload: Action["payload"]) => CameraProduct) =>
  (state: CamerasState, { payload }: Action): CamerasState => {
    const camera = state.products.get(payload.id) ?? CameraProductFactory();
    // When the change returns the camera it was given, an existing entry leaves the products map
    // the same object, though the state around it is new.
    return { ...state, products: state.products.set(payload.id, change(camera, payload)) };
  };

/**
 * Only the state changes; the current event stays, so pausing doesn't forget what is played.
 */
const playing = (state: PlaybackState) =>
  ofCamera((camera) => camera.update("playback", (playback) => playback.set("state", state)));

/** What is wanted shows before the service has it. */
const ofAlerts =
  <Action extends OfCamera>(change: (saves: AlertSaves, payload: Action["payload"]) => AlertSaves) =>
  (state: CamerasState, action: Action): CamerasState => {
    const { id } = action.payload;
    const held = state.products.get(id) ?? CameraProductFactory();
    // Before the first save or answer nothing is waiting, so the settings shown are also the saved
    // ones.
    const before = state.alertSaves.get(id) ?? { saved: held.notifications.settings, waiting: [] };
    const saves = change(before, action.payload);
    // The waiting changes are laid over the saved settings, the oldest first, so a later change of
    // the same channel wins. With push saved as off and a waiting change to on, push shows on; if
    // that change is refused, the same step gives off again. A fresh read replaces only the saved
    // part, so it can't hide a change that still waits.
    const shown = saves.waiting.reduce(changeNotifications, saves.saved);
    const next = ofCamera((camera) => camera.update("notifications", (all) => all.set("settings", shown)));
    return { ...next(state, action), alertSaves: state.alertSaves.set(id, saves) };
  };

const loadingAlerts = (isLoading: boolean) =>
  ofCamera((camera) => camera.update("notifications", (all) => all.set("isLoading", isLoading)));

/** The newest first, each once, under the days of their camera. */
function listEvents(events: readonly CameraEvent[], zone?: string): CameraEvent[] {
  // For a repeated id the last event wins. Callers put the known events first, so a newly read
  // copy replaces the old one, with its end time if it has ended since.
  const byId = new Map(events.map((event) => [event.eventId, event]));
  return [...byId.values()]
    .sort((a, b) => b.startTimestamp - a.startTimestamp)
    .map((event, index) => {
      // An event that already has a day keeps it, even if a later page comes with another zone.
      // Without a zone, luxon's default zone decides the day.
      const day = event.sectionKey || dayKeyOf(DateTime.fromSeconds(event.startTimestamp, { zone }));
      return event.set("index", index).set("sectionKey", day);
    });
}

type OfDownload = { payload: { id: string; eventId: string } };
/** A download that has ended knows nothing of what still comes of it. */
const ofDownload = <Action extends OfDownload>(
  change: (download: EventDownload, payload: Action["payload"]) => EventDownload,
) =>
  ofCamera<Action>((camera, payload) => {
    // Returning the camera unchanged keeps a late segment or progress report from making a new
    // entry after the download was ended.
    const held = camera.eventDownload[payload.eventId];
    if (!held) return camera;
    return camera.set("eventDownload", {
      ...camera.eventDownload,
      [payload.eventId]: change(held, payload),
    });
  });
/**
 * Completion and failure end alike: the entry goes, and with it the list of segments and their
 * paths.
 */
const endDownload = ofCamera<OfDownload>((camera, { eventId }) =>
  camera.set("eventDownload", omit(camera.eventDownload, eventId)),
);

type Handler<Action> = (state: CamerasState, action: Action) => CamerasState;
/** Records are changed by their own means, which a reducer with drafts doesn't know. */
const on = <Payload>(creator: PayloadActionCreator<Payload>, handler: Handler<{ payload: Payload }>) =>
  [creator.type, handler as unknown as Handler<UnknownAction>] as const;

/**
 * Each action type may stand here once, since a second entry for the same type would replace the
 * first. Setting up cameras passes each one through unchanged, which makes missing entries and
 * leaves existing ones as they are.
 */
const handlers = new Map([
  on(actions.setupCameras, (state, { payload }) =>
    payload.ids.reduce<CamerasState>(
      (held, id) => ofCamera((camera) => camera)(held, { payload: { id } }),
      state,
    ),
  ),
  on(
    actions.loadCapabilities,
    ofCamera((camera) => camera.set("capabilitiesLoading", true)),
  ),
  on(
    actions.receiveCapabilities,
    ofCamera((camera, { error, result }) => {
      // The loading ends in either case, while the list is replaced only by a real result.
      const told = camera.set("capabilitiesLoading", false);
      return error || !result ? told : told.set("capabilities", result as CameraCapability[]);
    }),
  ),
  on(actions.fetchNotifications, loadingAlerts(true)),
  on(actions.receivedNotifications, (state, action) => {
    const { error, result } = action.payload;
    // The alert change below starts from this state and not from the original one, or the ended
    // loading would be lost.
    const told = loadingAlerts(false)(state, action);
    if (error || !result) return told;
    return ofAlerts((saves) => ({ ...saves, saved: buildNotificationSettings(result) }))(told, action);
  }),
  on(
    actions.saveNotifications,
    ofAlerts(({ saved, waiting }, { patch }) => ({ saved, waiting: [...waiting, patch] })),
  ),
  // The service answers the changes in their order.
  on(
    actions.savedNotifications,
    ofAlerts(({ waiting }, { result }) => ({
      saved: buildNotificationSettings(result),
      waiting: waiting.slice(1),
    })),
  ),
  on(
    actions.undoNotificationsSave,
    ofAlerts(({ saved, waiting }) => ({ saved, waiting: waiting.slice(1) })),
  ),
  on(
    updateTime,
    ofCamera((camera, { currentTime }) => camera.set("currentTime", currentTime)),
  ),
  on(
    actions.receiveEventsCount,
    ofCamera((camera, { data }) => camera.set("eventsDayCount", data)),
  ),
  on(
    actions.receiveCameraEvents,
    ofCamera((camera, { error, data, mergeIn, cameraTimezone }) => {
      // What is known stays when it can't be read again.
      if (error || !data) return camera;
      // A refresh starts from an empty list, so events that the service no longer names disappear.
      const known = mergeIn ? camera.events : [];
      const events = listEvents([...known, ...data.events.map(makeCameraEvent)], cameraTimezone);
      // A merged page leaves this flag as it was. A refresh sets it, and an answer without hasMore
      // counts as complete.
      const isAll = mergeIn ? camera.allEventsLoaded : !data.hasMore;
      return camera.set("events", events).set("allEventsLoaded", isAll);
    }),
  ),
  on(
    actions.deleteCameraEvent,
    ofCamera((camera, { eventId }) => {
      // What is gone can't go on playing.
      const rest = camera.playback.current === eventId ? camera.set("playback", PlaybackFactory()) : camera;
      // If the event isn't listed, the same array is returned, so the record doesn't change for
      // nothing.
      return rest.update("events", (events) =>
        events.some((event) => event.eventId === eventId)
          ? events.filter((event) => event.eventId !== eventId)
          : events,
      );
    }),
  ),
  on(
    actions.renameCameraEvent,
    ofCamera((camera, { eventId, eventName }) =>
      camera.update("events", (events) =>
        events.map((event) => (event.eventId === eventId ? event.set("name", eventName) : event)),
      ),
    ),
  ),
  on(
    actions.openLiveStream,
    ofCamera((camera) => camera.set("liveStreaming", true)),
  ),
  on(
    actions.closeLiveStream,
    ofCamera((camera) => camera.set("liveStreaming", false)),
  ),
  on(
    actions.openPlayback,
    ofCamera((camera, { eventId }) =>
      camera.set("playback", PlaybackFactory({ current: eventId, state: "started" })),
    ),
  ),
  on(actions.startPlayback, playing("started")),
  on(actions.pausePlayback, playing("paused")),
  on(actions.finishPlayback, playing("finished")),
  on(
    actions.closePlayback,
    ofCamera((camera) => camera.set("playback", PlaybackFactory())),
  ),
  on(
    actions.setIsSoundPlaying,
    ofCamera((camera, { isSoundPlaying }) => camera.set("isSoundPlaying", isSoundPlaying)),
  ),
  on(
    actions.downloadEvent,
    ofCamera((camera, { eventId }) =>
      camera.update("eventDownload", (all) => ({ ...all, [eventId]: EventDownloadRecordFactory() })),
    ),
  ),
  on(
    actions.eventDownloadProceeded,
    ofDownload((download, { state, segmentsCount = download.segmentsCount }) =>
      download.merge({ state, segmentsCount }),
    ),
  ),
  on(
    actions.eventDownloadTSCompleted,
    ofDownload((download, { index, path }) => {
      // A segment that comes again replaces its earlier entry, so it isn't counted twice. The list
      // follows the order of arrival, not the index.
      const others = download.segments.filter((segment) => segment.index !== index);
      const segments = [...others, { index, path }];
      // Until the number of segments is known the progress stays 0, which also avoids dividing by
      // nothing. With 4 segments, the first to arrive gives 0.25.
      const progressAndroid = download.segmentsCount ? segments.length / download.segmentsCount : 0;
      return download.merge({ segments, progressAndroid });
    }),
  ),
  on(actions.eventDownloadTSFailed, endDownload),
  on(actions.eventDownloadCompleted, endDownload),
  on(actions.eventDownloadFailed, endDownload),
]);

/** What the app knows of each camera besides its node and its settings. */
export const cameras = (state = initialState, action: UnknownAction): CamerasState =>
  handlers.get(action.type)?.(state, action) ?? state;
