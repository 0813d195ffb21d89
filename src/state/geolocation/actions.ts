import { createAction } from "@reduxjs/toolkit";

/** Switches the reminders that follow the phone's place. */
export const toggleGeolocation = createAction<{ isActive: boolean }>("corvel/geolocation/TOGGLE_GEOLOCATION");
/** Asks the user; `receiveLocationPermission` tells the answer. */
export const requestLocationPermission = createAction("corvel/geolocation/REQUEST_LOCATION_PERMISSION");
