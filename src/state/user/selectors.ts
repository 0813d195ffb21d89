import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { getDeviceCountry } from "@/texts/locale";
import type { FieldKey } from "./actions";
import { NOBODY } from "./nobody";

/** This part of the store comes with the first session. */
export const getUser = (state: Partial<Pick<RootState, "user">>) => state.user?.userDetails ?? NOBODY;
export const getUserId = (state: RootState) => getUser(state).id;
export const getUserUsername = (state: RootState) => getUser(state).username;
export const getUserFirstName = (state: RootState) => getUser(state).firstName;
export const getUserLastName = (state: RootState) => getUser(state).lastName;
export const getUserEmail = (state: RootState) => getUser(state).email;
export const getUserMobile = (state: RootState) => getUser(state).mobile;
/** The landline. */
export const getUserPhoneNumber = (state: RootState) => getUser(state).phone;
/** The number to which alerts go. */
export const getUserPhone = getUserMobile;
export const getAddress = (state: RootState) => getUser(state).address;
export const getPostcode = (state: RootState) => getUser(state).postcode;
export const getUserCity = (state: RootState) => getUser(state).city;
/** The country's code of two capital letters. */
export const getUserCountry = (state: RootState) => getUser(state).country;
/** Until the account is known, the country is that of the phone. */
export const getCountry = (state: RootState) =>
  getUserId(state) ? getUserCountry(state) : getDeviceCountry();
export const getUserLocale = (state: RootState) => getUser(state).locale;
export const getUserPin = (state: RootState) => getUser(state).pin;
export const getIsNorthAmericaUser = (state: RootState) => ["US", "CA"].includes(getUserCountry(state));
export const getAnalyticsSharingAllowed = (state: RootState) => state.user.media.allowAnalyticsSharing;
export const getPlaceOfSharing = (state: RootState) => `analytics of ${getUserId(state)}`;
/** Of one of their contact details. */
export const getPlaceOfDetail = (state: RootState, field: FieldKey) => `${field} of ${getUserId(state)}`;

/** How far a change of a contact detail has come. */
export const getUserEditState = createSelector(
  [(state: RootState) => state.user],
  ({ editingField, editFieldSuccess, editFieldError }) => ({
    editingField,
    editFieldSuccess,
    editFieldError,
  }),
);
