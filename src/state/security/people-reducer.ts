import { createReducer } from "@reduxjs/toolkit";
import mapValues from "lodash/mapValues";
import type { HomeDetails } from "./people";
import * as actions from "./people-actions";

/** The people of the current home. Nothing of it is ever stored on the phone. */
export interface PeopleSlice {
  /** Nothing as long as they were never read. */
  details?: HomeDetails;
  /** Nothing as long as the PINs aren't known. */
  existingPINs?: actions.ExistingPIN[];
  /** Those of people who were removed. The service holds them for some seconds more. */
  releasedPINs: string[];
  /** How often in a row each couldn't be read. */
  unread: { people: number; pins: number };
  pinError?: actions.PINError;
  /** Which changes the service hasn't answered yet. */
  underWay: Partial<Record<PeopleTask, boolean>>;
  /** New pictures by user id, until the people are read again. An empty text stands for none. */
  profilePicture?: string;
  homePictures: Partial<Record<string, string>>;
}

interface Typed {
  type: string;
}
/** What begins each change, and what ends it. */
const tasks = {
  setPIN: [actions.setPINForUser, actions.pinSetForUser, actions.receivePINError],
  saveSchedule: [actions.savePinSchedule, actions.pinScheduleSaved],
  invite: [actions.inviteUser, actions.receiveToken, actions.receivePINError],
  revokeInvite: [actions.revokeInvite, actions.invitationRevoked, actions.invitationRevokedError],
  removeUser: [actions.removeUser, actions.userRemoved],
  addExternalUser: [actions.addExternalUser, actions.externalUserAdded, actions.receivePINError],
  changeUserType: [actions.changeUserType, actions.userTypeChanged],
  uploadProfilePicture: [
    actions.uploadProfilePicture,
    actions.profilePictureUploaded,
    actions.resetProfilePictureUpload,
  ],
  changeHomePicture: [
    actions.uploadHomeUserPicture,
    actions.homePictureUploaded,
    actions.deleteHomeUserPictureSuccess,
    actions.resetHomePictureUpload,
  ],
} satisfies Record<string, [Typed, ...Typed[]]>;
export type PeopleTask = keyof typeof tasks;
const taskEntries = Object.entries(tasks) as [PeopleTask, [Typed, ...Typed[]]][];
const known = new Set(taskEntries.flatMap(([, actionsOfTask]) => actionsOfTask.map(({ type }) => type)));

export const initialState: PeopleSlice = {
  releasedPINs: [],
  unread: { people: 0, pins: 0 },
  underWay: {},
  homePictures: {},
};

/** Another home starts afresh. Roles change one after the other, so its own wait for one that is still under way. */
export const forgetPeople = ({ underWay: { changeUserType } }: PeopleSlice): PeopleSlice => ({
  ...initialState,
  underWay: changeUserType ? { changeUserType } : {},
});

function releasePIN(state: PeopleSlice, userId: string): void {
  const released = state.existingPINs?.filter((known) => known.userId === userId) ?? [];
  state.releasedPINs.push(...released.map(({ pin }) => pin));
}

export const securityPeople = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receivePeople, (state, { payload }) => {
      state.details = payload;
      state.unread.people = 0;
      state.profilePicture = undefined;
      state.homePictures = {};
    })
    // It may be a while until they are read again.
    .addCase(actions.personChanged, ({ details }, { payload: { id, userType } }) => {
      if (!details) return;
      const isOther = (other: string) => other !== id;
      details.homeUsers = mapValues(details.homeUsers, (ids) => ids?.filter(isOther));
      if (userType) details.homeUsers[userType] = [...(details.homeUsers[userType] ?? []), id];
      else details.secondaryUsers = details.secondaryUsers.filter(isOther);
      details.invitations = details.invitations.filter(({ invitationId }) => isOther(invitationId));
    })
    .addCase(actions.receivePeopleError, (state) => {
      state.unread.people += 1;
    })
    .addCase(actions.existingPINSFetched, (state, { payload: { existingPINs, error } }) => {
      state.unread.pins = error ? state.unread.pins + 1 : 0;
      state.existingPINs = error ? undefined : existingPINs;
    })
    .addCase(actions.finishArrival, (state) => {
      state.underWay.changeUserType = true;
    })
    .addCase(actions.deleteHomeUserPicture, (state) => {
      state.underWay.changeHomePicture = true;
    })
    .addCase(actions.pinReleased, (state, { payload }) => {
      state.releasedPINs.push(payload.pin);
    })
    .addCase(actions.removeUser, (state, { payload }) => releasePIN(state, payload.userId))
    .addCase(actions.revokeInvite, (state, { payload }) => releasePIN(state, payload.inviteId))
    .addCase(actions.receivePINError, (state, { payload }) => {
      state.pinError = payload.reason;
    })
    .addCase(actions.clearPINError, (state) => {
      state.pinError = undefined;
    })
    .addCase(actions.profilePictureUploaded, (state, { payload }) => {
      state.profilePicture = payload.url;
    })
    .addCase(actions.homePictureUploaded, (state, { payload }) => {
      state.homePictures[payload.userId] = payload.url;
    })
    .addCase(actions.deleteHomeUserPictureSuccess, (state, { payload }) => {
      state.homePictures[payload.userId] = "";
    })
    .addMatcher(
      ({ type }) => known.has(type),
      (state, { type }) => {
        for (const [task, [start, ...ends]] of taskEntries) {
          if (type === start.type) {
            state.underWay[task] = true;
            state.pinError = undefined;
          }
          if (ends.some((end) => end.type === type)) delete state.underWay[task];
        }
      },
    );
});
