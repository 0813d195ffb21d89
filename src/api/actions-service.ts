import { pathOf } from "./platform";
import { handleApi } from "./request";
import {
  anything,
  decimal,
  filledText,
  flag,
  listOf,
  oneOf,
  record,
  type Shape,
  tableOf,
  text,
  withDefault,
} from "./shapes";
import { fetchDelete, fetchGet, fetchPost } from "./vantrel";

/** One thing that an automation waits for, checks or does. */
export interface ActionEvent {
  /** The product that it concerns; empty for a time or the sun. */
  id: string;
  group: "when" | "while" | "then";
  type: string;
  settings?: Record<string, unknown>;
  duration?: number;
}

/** An automation of the home. */
export interface Action {
  id: string;
  name: string;
  enabled: boolean;
  template?: string;
  duration?: number;
  events: ActionEvent[];
  entitlements?: unknown[];
  created?: number;
}

const event: Shape<ActionEvent> = record(
  { id: withDefault(text, ""), group: withDefault(oneOf("when", "while", "then"), "when"), type: text },
  { settings: tableOf(anything), duration: decimal },
);
export const action: Shape<Action> = record(
  {
    id: filledText,
    name: withDefault(text, ""),
    enabled: withDefault(flag, false),
    events: withDefault(listOf(event), []),
  },
  { template: text, duration: decimal, entitlements: listOf(anything), created: decimal },
);

const ofHome = (homeId: string) => `?homeId=${encodeURIComponent(homeId)}`;

export const getActions = handleApi((homeId: string) => fetchGet(`actions${ofHome(homeId)}`), {
  read: listOf(action),
});
export const removeAction = handleApi<[id: string, homeId: string], Response>(
  (id, homeId) => fetchDelete(pathOf("actions", id) + ofHome(homeId)),
  { parseBody: false },
);
export const triggerQuickAction = handleApi<[id: string], Response>(
  (id) => fetchPost(pathOf("actions", id, "quick-action")),
  { parseBody: false },
);
