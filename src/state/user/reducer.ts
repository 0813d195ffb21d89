import { createReducer } from "@reduxjs/toolkit";
import type { AccountData } from "@/api/account-data";
import { loginSuccess } from "@/state/application/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { UserDetailsRecord, UserRecord, type UserState } from "./records";

export const initialState: UserState = UserRecord();

const userFrom = ({ user, alerts, media }: Pick<AccountData, "user" | "alerts" | "media">): UserState =>
  UserRecord({ userDetails: UserDetailsRecord(user), alerts, media });

export const user = createReducer(initialState, (builder) => {
  builder
    .addCase(loginSuccess, (_, { payload }) => userFrom(payload))
    .addCase(receiveNodesSuccess, (state, { payload }) =>
      payload.userData ? userFrom(payload.userData) : state,
    );
});
