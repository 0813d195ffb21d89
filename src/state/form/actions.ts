/*
 * Names the app's forms and fields and declares the actions that change their values. The names
 * are keys in the form state and in the normalisers alike.
 */
import { createAction } from "@reduxjs/toolkit";

export const CHANGE_PIN_FORM_NAME = "change-pin";
export const UPGRADE_TAVIK1_HUB_FORM_NAME = "install-tavik1-upgrade-claim-hub";
export const UPGRADE_TAVIK1_HUB_FORM_FIELD_NAME = "codes";
export const SETTINGS_RENAME_DEVICE = "settings-modal-rename-device";

export const changeField = createAction<{ form: string; field: string; value: unknown }>(
  "corvel/form/CHANGE_FIELD",
);
/**
 * Drops a form with all its fields, not a single value.
 */
export const resetForm = createAction<{ form: string }>("corvel/form/RESET_FORM");
