import { createAction, nanoid } from "@reduxjs/toolkit";
import type { Action, EditedAction, NewAction } from "@/api/actions-service";
import { createActionEvent } from "./form-event";
import type { ActionForm, ActionTemplate, EventGroup, FormEvent, TemplateEvent } from "./form-types";

const named = (name: string) => `corvel/actions/${name}` as const;

export const getTemplates = createAction(named("GET_TEMPLATES"));
/** The tag names this state of the templates. */
export const receiveTemplates = createAction<{ templates: ActionTemplate[]; etag?: string }>(
  named("RECEIVE_TEMPLATES"),
);
export const receiveTemplatesError = createAction<unknown>(named("RECEIVE_TEMPLATES_ERROR"));

export const loadForm = createAction<ActionForm>(named("LOAD_FORM"));
export const cancelForm = createAction(named("CANCEL_FORM"));
/** The event of a template joins its group of the form, for the device whose id it may have been given. */
export const addActionAttribute = createAction(
  named("ADD_ACTION_ATTRIBUTE"),
  ({ event }: { event: TemplateEvent & { id?: string } }) => ({
    payload: { event: createActionEvent(event) },
  }),
);
interface AttributeChange {
  group: EventGroup;
  /** The place of the event in its group of the form. */
  attributeIndex: number;
  attributeProperty: keyof FormEvent;
  newValue: unknown;
}
export const setActionAttribute = createAction<AttributeChange>(named("SET_ACTION_ATTRIBUTE"));
export const removeActionAttribute = createAction<{ guid: string }>(named("REMOVE_ACTION_ATTRIBUTE"));
export const removeGroupedAttributes = createAction<{ guids: readonly string[] }>(
  named("REMOVE_GROUPED_ATTRIBUTES"),
);

interface OfSave {
  /** Names the save of the open form, so that its end can be told from that of anything else. */
  save?: string;
}
interface OfHome {
  /** The user may have gone on to another home by now. */
  homeId?: string;
}

/** Saves the form under a name. */
export const saveActionName = createAction(named("SAVE_ACTION_NAME"), (payload: { name: string }) => ({
  payload,
  meta: { save: nanoid() },
}));
export const attemptCreateAction = createAction(
  named("ATTEMPT_CREATE_ACTION"),
  (payload: NewAction, meta: OfSave = {}) => ({ payload, meta }),
);
/** Goes on with a new automation on which an earlier session has ended. */
export const finishCreation = createAction<{ id: string }>(named("FINISH_CREATION"));

interface Creation extends OfSave, OfHome {
  newAction: NewAction;
  /** In milliseconds. */
  created: number;
}
type CreationOutcome = { nodeId: string } | Error;

export const endAttemptCreateAction = createAction(
  named("END_ATTEMPT_CREATE_ACTION"),
  ({ save, homeId, ...creation }: Creation, outcome: CreationOutcome) => ({
    payload: { ...creation, outcome },
    meta: { save, homeId },
  }),
);
/** For whom tells what has become of the new node. */
export const makeEndAttemptCreateAction = (creation: Creation) => (outcome: CreationOutcome) =>
  endAttemptCreateAction(creation, outcome);

interface Edit extends OfSave {
  /** What the edit was made on. It says what the user has changed; without it, that is all. */
  from?: Pick<Action, "name" | "enabled" | "events">;
  isSwitch?: boolean;
}
export const attemptEditAction = createAction(
  named("ATTEMPT_EDIT_ACTION"),
  (payload: EditedAction | undefined, meta: Edit = {}) => ({ payload, meta }),
);
/** What the platform holds of it by now. */
export const editAction = createAction(named("EDIT_ACTION"), (payload: Action, homeId?: string) => ({
  payload,
  meta: { homeId },
}));
export const resetActionSaveStatus = createAction(named("RESET_ACTION_SAVE_STATUS"));

export const toggleActionEnabled = createAction<{ id: string }>(named("TOGGLE_ACTION_ENABLED"));
/** The automation is as the home holds it, whether that is what was asked for or not. */
export const toggleActionEnded = createAction(
  named("TOGGLE_ACTION_ENDED"),
  (id: string, homeId?: string) => ({ payload: { id }, meta: { homeId } }),
);
