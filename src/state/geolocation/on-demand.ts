import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "geolocationSagas",
  answers: [
    actions.checkLocationPermission,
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
  load: async () => (await import("./workflows")).geolocationSagas,
} satisfies WorkflowsOnDemand;
