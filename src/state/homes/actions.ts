import { createAction } from "@reduxjs/toolkit";
import type { Circle, Circles } from "@/api/home-service";

interface SwitchRequest {
  homeId: string;
  /** Whether the alarm view is to fit the new home. */
  shouldToggleSecurity?: boolean;
  switchingForNotification?: boolean;
}

export const switchHome = createAction<SwitchRequest>("corvel/homes/SWITCH_HOME");
export const switchedHome = createAction("corvel/homes/SWITCHED_HOME");

export const addHome = createAction<{ name: string }>("corvel/homes/ADD_HOME");
export const addedHome = createAction<{ id: string; name: string }>("corvel/homes/ADDED_HOME");
export const addHomeError = createAction<unknown>("corvel/homes/ADD_HOME_ERROR");

export const renameHome = createAction<{ name: string; homeId: string; userId: string }>(
  "corvel/homes/RENAME_HOME",
);
export const renamedHome = createAction<{ name: string; homeId: string }>("corvel/homes/RENAMED_HOME");
export const renameHomeError = createAction<unknown>("corvel/homes/RENAME_HOME_ERROR");

export const leaveHome = createAction<{ homeId: string; completed?: () => void }>("corvel/homes/LEAVE_HOME");
export const leftHome = createAction<{ homeId: string }>("corvel/homes/LEFT_HOME");
export const leaveHomeError = createAction<unknown>("corvel/homes/LEAVE_HOME_ERROR");

export const attemptHomePictureUpload = createAction<{ homeId: string; pictureBase64: string }>(
  "corvel/homes/ATTEMPT_HOME_PICTURE_UPLOAD",
);
export const homePictureUploaded = createAction<{ homeId: string; uri: string }>(
  "corvel/homes/HOME_PICTURE_UPLOADED",
);
export const homePictureUploadReset = createAction("corvel/homes/HOME_PICTURE_UPLOAD_RESET");
export const deleteHomePicture = createAction<{ homeId: string }>("corvel/homes/DELETE_HOME_PICTURE");
export const homePictureDeleted = createAction<{ homeId: string }>("corvel/homes/HOME_PICTURE_DELETED");

/** Whom the alarm calls in each mode. */
export const fetchCircles = createAction("corvel/homes/FETCH_CIRCLES");
export const circlesFetched = createAction<{ results?: Circles; homeId?: string }>(
  "corvel/homes/FETCH_CIRCLES/FINISH",
);

interface CirclesUpdate {
  home: string;
  homeMode: string;
  circles: Circle[];
}
/** Puts others in the place of all whom the alarm calls in a mode. */
export const updateCircles = createAction<CirclesUpdate>("corvel/homes/UPDATE_CIRCLES");
export const circlesUpdated = createAction<{ home: string; error?: Error }>(
  "corvel/homes/UPDATE_CIRCLES/FINISH",
);
/** Adds somebody to those whom the alarm calls in a mode, or takes them off. */
export const toggleUserInCircle = createAction<{ homeMode: string; userId: string }>(
  "corvel/homes/TOGGLE_USER_IN_CIRCLE",
);
