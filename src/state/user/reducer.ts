import { createReducer } from "@reduxjs/toolkit";
import type { AccountData } from "@/api/account-data";
import { loginSuccess } from "@/state/application/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { pinSet } from "@/state/pin/actions";
import * as actions from "./actions";
import { UserDetailsRecord, UserRecord, type UserState } from "./records";

export const initialState: UserState = UserRecord();

const userFrom = ({ user, alerts, media }: Pick<AccountData, "user" | "alerts" | "media">): UserState =>
  UserRecord({ userDetails: UserDetailsRecord(user), alerts, media });

const noEdit = { editingField: false, editFieldSuccess: false, editFieldError: false };

export const user = createReducer(initialState, (builder) => {
  builder
    .addCase(loginSuccess, (_, { payload }) => userFrom(payload))
    .addCase(receiveNodesSuccess, (state, { payload }) =>
      payload.userData ? userFrom(payload.userData) : state,
    )
    .addCase(pinSet, (state, { payload }) => state.setIn(["userDetails", "pin"], payload.pin))
    .addCase(actions.analyticsSharingToggled, (state) =>
      state.set("media", { ...state.media, allowAnalyticsSharing: !state.media.allowAnalyticsSharing }),
    )
    .addCase(actions.fieldEditing, (state) => state.merge(noEdit).set("editingField", true))
    .addCase(actions.fieldEditSuccess, (state, { payload }) =>
      payload.field
        ? state
            .setIn(["userDetails", payload.field], payload.value)
            .merge({ ...noEdit, editFieldSuccess: true })
        : state,
    )
    .addCase(actions.fieldEditError, (state) => state.merge({ editingField: false, editFieldError: true }))
    .addCase(actions.resetFieldEdit, (state) => state.merge(noEdit))
    .addCase(actions.verifyContact, (state) => state.set("verifyingContact", true));
});
