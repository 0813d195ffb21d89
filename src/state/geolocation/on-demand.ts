/*
 * Lists the actions that the geolocation workflows answer and tells how to load them, so that the
 * workflows' own code needn't be imported up front.
 */
import { permissionStatuses } from "@/phone/permissions";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { receiveLocationPermission } from "@/state/phone-permissions/actions";
import * as actions from "./actions";

/**
 * The permission check is the one action paired with a substitute answer, since the page waits for
 * one. UNAVAILABLE is also what the workflow itself answers when its check fails or takes longer
 * than five seconds.
 */
export default {
  key: "geolocationSagas",
  answers: [
    orElse(actions.checkLocationPermission, () =>
      receiveLocationPermission({ permissionStatus: permissionStatuses.UNAVAILABLE }),
    ),
    actions.enableGeolocation,
    actions.followGeofences,
    actions.geofence,
    actions.receiveHomeLocation,
    actions.requestHomeLocation,
    actions.requestLocationPermission,
    actions.restoreReminders,
    actions.setArriving,
    actions.setLeaving,
    actions.toggleGeolocation,
  ],
  // The import runs when this is called, not when the list is read. Later calls get the same
  // module, which home-watcher.ts loads as well.
  load: async () => (await import("./workflows")).geolocationSagas,
} satisfies WorkflowsOnDemand;
