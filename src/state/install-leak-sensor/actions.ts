import { createAction } from "@reduxjs/toolkit";

/** What the sensor has told over its own access point. */
export const receiveLeakSensorData = createAction<Record<string, unknown>>(
  "corvel/install-leak-sensor/RECEIVE_LEAK_SENSOR_DATA",
);
export const setInstalledDeviceId = createAction<string>(
  "corvel/install-leak-sensor/SET_INSTALLED_DEVICE_ID",
);
export const leakConnectionStatusUpdate = createAction<string | null>(
  "corvel/install-leak-sensor/LEAK_CONNECTION_STATUS_UPDATE",
);
