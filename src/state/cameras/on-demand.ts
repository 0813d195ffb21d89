/*
 * Lists the actions that the camera workflows answer, next to a loader that imports those
 * workflows only when it is called. Entries wrapped in orElse also carry a function that turns an
 * error into an action, which ends the wait for notifications or events.
 */
import * as log from "@/state/camera-events/actions";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

/** What cameras do, and what they have noticed. Both begin with the page of a camera. */
export default {
  key: "cameraSagas",
  answers: [
    actions.rebootCamera,
    actions.resetCamera,
    actions.sendCommand,
    actions.loadCapabilities,
    orElse(actions.fetchNotifications, (error, { payload: { id } }) =>
      actions.receivedNotifications({ id, error }),
    ),
    actions.saveNotifications,
    actions.loadCameraPage,
    actions.unloadCameraPage,
    actions.loadEventsCount,
    actions.requestDeleteCameraEvent,
    actions.requestRenameCameraEvent,
    actions.openPlayback,
    actions.openLiveStream,
    orElse(log.refreshEvents, (_, { payload: { id } }) => log.eventsRefreshed({ id })),
    orElse(log.loadEvents, (error, { payload }) =>
      log.receivedEvents({ ...payload, error, hasMore: false, mergeIn: true }),
    ),
    log.changeEventsSelectedDay,
  ],
  load: async () => {
    // Both modules are imported side by side, and if either import fails the whole load rejects,
    // so no half list is returned.
    const lists = await Promise.all([import("./workflows"), import("@/state/camera-events/workflows")]);
    const [{ cameraSagas }, { cameraEventSagas }] = lists;
    return [...cameraSagas, ...cameraEventSagas];
  },
} satisfies WorkflowsOnDemand;
