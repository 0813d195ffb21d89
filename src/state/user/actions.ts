import { createAction } from "@reduxjs/toolkit";

/** The contact details that a user can change, as the account names them. */
export const fieldKeys = { EMAIL: "email", MOBILE: "mobile", PHONE: "phone" } as const;
export type FieldKey = (typeof fieldKeys)[keyof typeof fieldKeys];

interface FieldChange {
  field: FieldKey;
  value: string;
}

export const setUserField = createAction<FieldChange>("corvel/manage-details/SET_USER_FIELD");
export const fieldEditing = createAction("corvel/manage-details/FIELD_EDITING");
export const fieldEditSuccess = createAction<FieldChange>("corvel/manage-details/FIELD_EDIT_SUCCESS");
export const fieldEditError = createAction("corvel/manage-details/FIELD_EDIT_ERROR");
export const resetFieldEdit = createAction("corvel/manage-details/RESET_FIELD_EDIT");

export interface Outcome {
  onSuccess?: () => void;
  onError?: (error: Error) => void;
}

/** Asks for a code that proves a new address or number. */
export const verifyContact = createAction<{ type: FieldKey; value: string } & Outcome>(
  "corvel/manage-details/VERIFY_CONTACT",
);
export const confirmCode = createAction<{ type: FieldKey; value: string; code: string } & Outcome>(
  "corvel/manage-details/CONFIRM_CODE",
);

export const toggleAnalyticsSharingAllowed = createAction<{ allowAnalyticsSharing: boolean }>(
  "corvel/user/TOGGLE_ANALYTICS_SHARING_ALLOWED",
);
export const analyticsSharingToggled = createAction("corvel/user/ANALYTICS_SHARING_TOGGLED");
