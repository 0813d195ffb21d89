import { actionTypes } from "@/nodes/automations/kinds";
import type { WeeklySchedule } from "@/nodes/weekly";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";

/** The latest version of templates that this app can edit. */
export const getTemplatesVersion = (state: RootState) => Number(getConfig(state, "actions:templatesVersion"));

export const getStoredTemplates = (state: RootState) => state.actionEditor.templates;
export const getTemplatesETag = (state: RootState) => state.actionEditor.templatesETag;
export const getTemplatesError = (state: RootState) => state.actionEditor.templatesError;

export const getActionForm = (state: RootState) => state.actionEditor.form;
export const getActionFormEdited = (state: RootState) => state.actionEditor.isFormEdited;
/** The times at which the automation is active, as its form has them. */
export const getActionFormSchedule = (state: RootState) =>
  getActionForm(state)?.while.find(({ type }) => type === actionTypes.SCHEDULE)?.settings?.schedule as
    | WeeklySchedule
    | undefined;
export const currentSavingState = (state: RootState) => state.actionEditor.saving.state;
