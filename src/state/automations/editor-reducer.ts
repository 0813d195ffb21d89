import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { switchHome } from "@/state/homes/actions";
import { endAttempt, endAttemptError } from "./actions";
import * as actions from "./editor-actions";
import { inGroups } from "./form-event";
import type { ActionForm, ActionTemplate, FormEvent } from "./form-types";

export const MIN_LENGTH = 1;
/** For a name that stands on the dashboard. */
export const QUICK_ACTION_NAME_LENGTH = 40;
export const REGULAR_NAME_LENGTH = 128;

export const savingStates = { IDLE: "IDLE", SAVING: "SAVING", SAVED: "SAVED", FAILED: "FAILED" } as const;
export type SavingState = keyof typeof savingStates;

export interface ActionEditorState {
  /** Nothing until they were read. */
  templates?: ActionTemplate[];
  templatesETag?: string;
  templatesError?: unknown;
  form?: ActionForm;
  isFormEdited: boolean;
  /** Of the open form. */
  saving: { save?: string; state: SavingState };
}

export const initialState: ActionEditorState = {
  isFormEdited: false,
  saving: { state: savingStates.IDLE },
};

/** The events of a group, with one property of one of them set. */
const setAttributeFromGroup = (
  events: readonly FormEvent[],
  { attributeIndex, attributeProperty, newValue }: ReturnType<typeof actions.setActionAttribute>["payload"],
): FormEvent[] =>
  events.map((event, index) =>
    index === attributeIndex ? { ...event, isUntouched: false, [attributeProperty]: newValue } : event,
  );

function removeEvents(state: ActionEditorState, guids: readonly string[]): void {
  if (!state.form) return;
  const { form } = state;
  Object.assign(
    form,
    inGroups((group) => form[group].filter(({ guid }) => !guids.includes(guid))),
  );
  state.isFormEdited = true;
}

const closed = ({ templates, templatesETag, templatesError }: ActionEditorState): ActionEditorState => ({
  ...initialState,
  templates,
  templatesETag,
  templatesError,
});

interface Ended {
  type: string;
  meta?: { save?: string };
}

/** Ends the save that it belongs to. Switches and removals end by themselves. */
const endSave = (state: ActionEditorState, { meta }: Ended, hasFailed: boolean): void => {
  if (!meta?.save || meta.save !== state.saving.save) return;
  state.saving.state = hasFailed ? savingStates.FAILED : savingStates.SAVED;
};

/** The templates, and the automation that is being made or changed. */
export const actionEditor = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.receiveTemplates, (state, { payload }) => ({
      ...state,
      templates: payload.templates,
      templatesETag: payload.etag,
      templatesError: undefined,
    }))
    .addCase(actions.receiveTemplatesError, (state, { payload }) => {
      state.templatesError = payload;
    })
    .addCase(actions.loadForm, (state, { payload }) => ({ ...closed(state), form: payload }))
    .addCase(actions.addActionAttribute, (state, { payload: { event } }) => {
      state.form?.[event.group].push(event);
      state.isFormEdited = true;
    })
    .addCase(actions.setActionAttribute, (state, { payload }) => {
      if (state.form) state.form[payload.group] = setAttributeFromGroup(state.form[payload.group], payload);
      state.isFormEdited = true;
    })
    .addCase(actions.removeActionAttribute, (state, { payload }) => removeEvents(state, [payload.guid]))
    .addCase(actions.removeGroupedAttributes, (state, { payload }) => removeEvents(state, payload.guids))
    .addCase(actions.saveActionName, (state, { payload, meta }) => {
      const isOpen = state.saving.state === savingStates.IDLE || state.saving.state === savingStates.FAILED;
      // One that is under way, or done, isn't made again by another press.
      if (!isOpen || !state.form || payload.name.length < MIN_LENGTH) return;
      state.saving = { save: meta.save, state: savingStates.SAVING };
    })
    .addCase(actions.endAttemptCreateAction, (state, action) =>
      endSave(state, action, action.payload.outcome instanceof Error),
    )
    .addCase(endAttempt, (state, action) => endSave(state, action, false))
    .addCase(endAttemptError, (state, action) => endSave(state, action, true))
    .addCase(actions.resetActionSaveStatus, (state) => {
      state.saving = initialState.saving;
    })
    // What was being made for one home isn't for another.
    .addMatcher(isAnyOf(actions.cancelForm, switchHome), closed);
});
