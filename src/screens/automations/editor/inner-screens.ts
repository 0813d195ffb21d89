import type { EventGroup } from "@/state/automations/form-types";

/** The pages inside the editor, over one form. */
export const screens = {
  PERSONALISE: "PERSONALISE",
  EDIT_ACTION_ATTRIBUTE: "EDIT_ACTION_ATTRIBUTE",
  ADD_ACTION_ATTRIBUTE: "ADD_ACTION_ATTRIBUTE",
  NAME_ACTION: "NAME_ACTION",
} as const;

export interface InnerScreenParams {
  group: EventGroup;
  /** The place of the event in its group of the form. */
  index: number;
  /** The event was just added. It stays only once it is confirmed. */
  isNewAttribute?: boolean;
}

export type SetCurrentScreen = (screen: keyof typeof screens, params?: InnerScreenParams) => void;
