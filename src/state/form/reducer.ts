/*
 * Keeps what is typed into forms, passing each new value through the normaliser of its form and
 * field, if there is one.
 */
import { createReducer } from "@reduxjs/toolkit";
import { changeField, resetForm } from "./actions";
import { normalisers } from "./normalisers";

/** The values of each form's fields, by the form's name. */
export type FormState = Record<string, Record<string, unknown> | undefined>;

export const initialState: FormState = {};

export const form = createReducer(initialState, (builder) => {
  builder
    .addCase(changeField, (state, { payload }) => {
      // Undefined at a form's first change. A normaliser can return it to refuse input: "12345"
      // after "1234" leaves a PIN at "1234".
      const previous = state[payload.form]?.[payload.field];
      const normalise = normalisers[payload.form]?.[payload.field];
      const value = normalise ? normalise(payload.value, previous) : payload.value;
      // Spreading a form that isn't there yet gives an empty object, so the first change creates
      // it.
      state[payload.form] = { ...state[payload.form], [payload.field]: value };
    })
    .addCase(resetForm, (state, { payload }) => {
      delete state[payload.form];
    });
});
