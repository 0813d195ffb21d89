import { createAction } from "@reduxjs/toolkit";
import type { PinSchedule } from "@/nodes/alarm/security-state";
import { now } from "@/phone/clock";
import { setAppSettings } from "@/state/app-settings/actions";
import { PIN_SHEET_DISMISSED, PIN_SHEET_SHOWN_AT } from "@/state/app-settings/keys";
import type { SecurityUserType } from "./constants";
import type { HomeDetails } from "./people";

// Who has access to the home, and with which PIN.

const named = <Name extends string>(name: Name) => `corvel/security/${name}` as const;

export const getPeople = createAction(named("GET_PEOPLE"));
/** What the home service tells of the people. */
export const receivePeople = createAction<HomeDetails>(named("RECEIVE_PEOPLE"));
/** They couldn't be read. Those that are known stay. */
export const receivePeopleError = createAction<{ error: Error }>(named("RECEIVE_PEOPLE_ERROR"));

export interface ExistingPIN {
  name: string;
  pin: string;
  userId: string;
}
/** A quiet read is one for which nobody has asked. */
export const fetchExistingPINS = createAction<{ homeId: string; isQuiet?: boolean }>(
  named("FETCH_EXISTING_PINS"),
);
/** With an error the list is empty, though the people may have PINs. */
export const existingPINSFetched = createAction<{ existingPINs: ExistingPIN[]; error?: Error }>(
  named("EXISTING_PINS_FETCHED"),
);

export const setPINForUser = createAction<{ userId: string; pinText: string; isInitial?: boolean }>(
  named("SET_PIN_FOR_USER"),
);
export const pinSetForUser = createAction(named("PIN_SET_FOR_USER"));
/** Why a PIN wasn't taken. */
export type PINError = "TAKEN" | "OFFLINE" | "NOT_ALLOWED" | "HUB_OFFLINE" | "UNANSWERED" | "UNEXPECTED";
export const receivePINError = createAction<{ reason: PINError }>(named("RECEIVE_PIN_ERROR"));
export const clearPINError = createAction(named("CLEAR_PIN_ERROR"));

/** Whoever had the PIN has gone, or gets it anew. The service holds it for some seconds more. */
export const pinReleased = createAction<{ pin: string }>(named("PIN_RELEASED"));

export const savePinSchedule = createAction<{ userId: string; pinSchedule: PinSchedule }>(
  named("SAVE_PIN_SCHEDULE"),
);
export const pinScheduleSaved = createAction(named("PIN_SCHEDULE_SAVED"));

export const inviteUser = createAction<{
  recipient: string;
  /** What the invitation says in front of its link. */
  smsCopy: string;
  userType: SecurityUserType;
  pinText?: string;
}>(named("INVITE_USER"));
export const receiveToken = createAction<{
  token: string;
  smsCopy: string;
  /** Is called once the user sees the invitation. */
  onShown?: () => void;
}>(named("RECEIVE_TOKEN"));
export const revokeInvite = createAction<{
  ownerId: string;
  inviteId: string;
  finish: (outcome: unknown) => void;
}>(named("REVOKE_INVITE"));
export const invitationRevoked = createAction(named("INVITATION_REVOKED"));
export const invitationRevokedError = createAction<{ error: Error }>(named("INVITATION_REVOKED_ERROR"));

export const removeUser = createAction<{ removerUserId: string; homeId: string; userId: string }>(
  named("REMOVE_USER"),
);
/** With an error, they still have access. */
export const userRemoved = createAction<{ error: Error } | undefined>(named("USER_REMOVED"));
/** What the service has made of somebody. Without a role, they have gone. */
export const personChanged = createAction<{ id: string; userType?: SecurityUserType }>(
  named("PERSON_CHANGED"),
);
/** Somebody who has a PIN, and no account. */
export const addExternalUser = createAction<{
  nickname: string;
  email?: string;
  mobile?: string;
  pinText: string;
  schedule?: PinSchedule;
}>(named("ADD_EXTERNAL_USER"));
export const externalUserAdded = createAction(named("EXTERNAL_USER_ADDED"));
export const changeUserType = createAction<{ userType: SecurityUserType; userId: string; smsCopy: string }>(
  named("CHANGE_USER_TYPE"),
);
/** An earlier session has ended before somebody was there in their new role, or the user saw an invitation. */
export const finishArrival = createAction<{ id: string }>(named("FINISH_ARRIVAL"));
export const userTypeChanged = createAction(named("USER_TYPE_CHANGED"));

export const uploadProfilePicture = createAction<{ pictureBase64: string }>(named("UPLOAD_PROFILE_PICTURE"));
export const profilePictureUploaded = createAction<{ url: string }>(named("PROFILE_PICTURE_UPLOADED"));
export const resetProfilePictureUpload = createAction(named("RESET_PROFILE_PICTURE_UPLOAD"));
/** The picture that this home has of a person. */
export const uploadHomeUserPicture = createAction<{ pictureBase64: string; userId: string }>(
  named("UPLOAD_HOME_USER_PICTURE"),
);
export const homePictureUploaded = createAction<{ url: string; userId: string }>(
  named("HOME_PICTURE_UPLOADED"),
);
export const resetHomePictureUpload = createAction(named("RESET_HOME_PICTURE_UPLOAD"));
export const deleteHomeUserPicture = createAction<{ userId: string }>(named("DELETE_HOME_USER_PICTURE"));
export const deleteHomeUserPictureSuccess = createAction<{ userId: string }>(
  named("DELETE_HOME_USER_PICTURE_SUCCESS"),
);

/** The user has answered whether to set a PIN. The account keeps it, so that no launch asks again. */
export const setKeepwardActionSheetSeen = ({ dismiss = false } = {}) =>
  setAppSettings({ [PIN_SHEET_SHOWN_AT]: now(), ...(dismiss && { [PIN_SHEET_DISMISSED]: true }) });
