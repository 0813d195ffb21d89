import type { Dispatch } from "@reduxjs/toolkit";
import { type GeofenceEvent, Geolocation } from "@/phone/geofences";
import { geofence } from "./actions";

/** The phone has started the closed app, because its user has crossed a fence. */
const headlessGeofenceAlert =
  ({ dispatch }: { dispatch: Dispatch }) =>
  () =>
  async (data: unknown) => {
    const { name, params } = data as { name: string; params: GeofenceEvent };
    if (name === "geofence" && (await Geolocation.isPermitted())) dispatch(geofence(params));
  };

export default { headlessGeofenceAlert };
