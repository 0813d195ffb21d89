import { createAction } from "@reduxjs/toolkit";

/** Looks whether a thermostat is on its backplate again. The id is that of the heating product. */
export const refreshDeviceStatus = createAction<{ id: string }>("corvel/heating/REFRESH_DEVICE_STATUS");
export const refreshDeviceStatusFailure = createAction("corvel/heating/REFRESH_DEVICE_STATUS_FAILURE");
export const refreshDeviceStatusSuccess = createAction("corvel/heating/REFRESH_DEVICE_STATUS_SUCCESS");
