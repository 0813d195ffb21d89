import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface GroupsState {
  saving: boolean;
}

export const initialState: GroupsState = { saving: false };

export const groups = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.saveGroup, (state) => {
      state.saving = true;
    })
    .addCase(actions.saveGroupComplete, (state) => {
      state.saving = false;
    })
    .addCase(actions.saveNewGroupComplete, (state) => {
      state.saving = false;
    });
});
