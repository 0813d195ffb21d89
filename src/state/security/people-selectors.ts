import { createSelector } from "@reduxjs/toolkit";
import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import { now } from "@/phone/clock";
import { PIN_SHEET_DISMISSED, PIN_SHEET_SHOWN_AT } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getCirclesOfHome } from "@/state/homes/feature-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsGiven } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { mapHomeUsers, peopleForIds, type SecurityPerson } from "./people";
import type { PeopleTask } from "./people-reducer";
import { getSecurityState } from "./selectors";

interface ByUser {
  userId: string;
}

const getSlice = (state: RootState) => state.securityPeople;
const NOBODY: SecurityPerson[] = [];

/** Whether the people of the home were ever read. */
export const getArePeopleKnown = (state: RootState) => getSlice(state).details !== undefined;

/** How many tries to read the people, or their PINs, have failed since the last that has worked. */
export const getFailedReads = (state: RootState, what: "people" | "pins") => getSlice(state).unread[what];

/** The people of the current home, with the pictures that the user has just given them. */
export const getSecurityPeople = createSelector(
  [
    (state: RootState) => getSlice(state).details,
    getUserId,
    (state: RootState) => getSlice(state).profilePicture,
    (state: RootState) => getSlice(state).homePictures,
  ],
  (details, user, profilePicture, homePictures) =>
    details
      ? mapHomeUsers({ ...details, user }).users.map(
          (person): SecurityPerson => ({
            ...person,
            profileUrl: (person.isUser && profilePicture) || person.profileUrl,
            homeUserUrl: homePictures[person.id] ?? person.homeUserUrl,
          }),
        )
      : NOBODY,
);
/** Whom an alarm can reach on a phone: not who is only invited, nor who has a PIN and no account. */
export const getPeopleWithApp = createSelector(
  [getSecurityPeople, (state: RootState) => getSlice(state).details?.multiUsers],
  (people, accounts = []) => people.filter(({ id }) => accounts.some(({ uuid }) => uuid === id)),
);
/** Whether somebody has come into the home by an invitation. */
export const getIsAccepted = (state: RootState, inviteId: string) =>
  getSlice(state).details?.invitations.find(({ invitationId }) => invitationId === inviteId)?.accepted ??
  false;
export const getSecurityUserById = (state: RootState, { userId }: ByUser) =>
  getSecurityPeople(state).find(({ id }) => id === userId);
export const getSecurityUserByName = (state: RootState, { name }: { name: string }) =>
  getSecurityPeople(state).find((person) => person.name === name);

const NO_PINS: NonNullable<RootState["securityPeople"]["existingPINs"]> = [];
export const getExistingPINs = (state: RootState) => getSlice(state).existingPINs ?? NO_PINS;
/** An empty list says nothing while they couldn't be read. */
export const getAreExistingPINsKnown = (state: RootState) => getSlice(state).existingPINs !== undefined;
/** Those of the signed-in user. */
export const getUserPins = createSelector([getExistingPINs, getUserId], (pins, user) =>
  pins.filter(({ userId }) => userId === user),
);
/** Whether somebody who was removed had the PIN. */
export const getIsPINReleased = (state: RootState, pin: string) => getSlice(state).releasedPINs.includes(pin);
/** Why the last PIN wasn't taken. */
export const getPINError = (state: RootState) => getSlice(state).pinError;
/** When somebody's PIN disarms the alarm; nothing for at any time. */
export const getPINSchedule = (state: RootState, { userId }: ByUser) =>
  getSecurityState(state)?.pinSchedules[userId];

/** Whether the service hasn't answered yet to a change. */
export const getIsUnderWay = (state: RootState, task: PeopleTask) => getSlice(state).underWay[task] ?? false;
export const getIsRemovingUser = (state: RootState) => getIsUnderWay(state, "removeUser");

/** Whether it is known whom the alarm tells. An empty list means everybody then. */
export const getArePeopleToldKnown = (state: RootState) =>
  getArePeopleKnown(state) && getCirclesOfHome(state, getCurrentHomeId(state)) !== null;
/** Whom the alarm tells in a mode; nothing as long as that isn't known. */
export const getCircleUserNamesForHomeMode = createSelector(
  [
    (state: RootState) => (getArePeopleKnown(state) ? getSecurityPeople(state) : undefined),
    (state: RootState, { mode }: { mode: string }) =>
      getCirclesOfHome(state, getCurrentHomeId(state))?.[mode.toLowerCase()],
  ],
  (people, circles) =>
    peopleForIds(
      people,
      circles?.flatMap(({ users }) => users),
    )?.map(({ name }) => name),
);

/** Whether the user may be asked for a keypad PIN, as far as their answers go. */
export const getCanShowPinActionSheet = (state: RootState) =>
  getAppSettingsLoaded(state) && getAppSetting(state, PIN_SHEET_DISMISSED) !== true;
/** In milliseconds; 0 for never. */
export const getPinActionSheetLastShownTimestamp = (state: RootState) =>
  Number(getAppSetting(state, PIN_SHEET_SHOWN_AT)) || 0;

const PUT_OFF = 7 * 24 * 3600_000;

/** Whether the user could have a PIN and has none, and is to be asked for one. Nobody is asked who may have one. */
export const getIsPINWanted = (state: RootState) =>
  getAreExistingPINsKnown(state) &&
  getUserPins(state).length === 0 &&
  getIsGiven(state, HOME_MANAGE_USER_PIN) &&
  getCanShowPinActionSheet(state) &&
  now() - getPinActionSheetLastShownTimestamp(state) >= PUT_OFF;
