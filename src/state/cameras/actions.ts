import { createAction } from "@reduxjs/toolkit";

/** By the serial number, under which the camera's own services know it. */
interface CameraRequest {
  cameraId: string;
}

export const rebootCamera = createAction<CameraRequest>("corvel/camera/REBOOT_CAMERA");
export const resetCamera = createAction<CameraRequest>("corvel/camera/RESET_CAMERA");
