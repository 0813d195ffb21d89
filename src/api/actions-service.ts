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
  wholeNumber,
  withDefault,
} from "./shapes";
import { fetchDelete, fetchGet, fetchGetRetry, fetchPost, fetchPut } from "./vantrel";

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

/** As the platform is asked for one. */
export interface NewAction extends Pick<Action, "name" | "enabled" | "events"> {
  entitlements: [];
  template: string;
}

/** All of a stored one that can change. */
export interface EditedAction extends Pick<Action, "id" | "name" | "enabled" | "events"> {
  entitlements: [];
  templateId?: string;
}

/** An event that a template offers. */
export interface TemplateEvent extends Pick<ActionEvent, "group" | "type"> {
  required?: boolean;
  default?: boolean;
  /** Asks for one event for each device that fits. */
  all?: boolean;
  /** Narrows the types of devices. */
  compatible?: string[];
  settings?: Record<string, { value: unknown }>;
}

interface TemplateTexts {
  name: string;
  description: string;
  default?: boolean;
}

/** What the platform offers to make an automation from. */
export interface ActionTemplate {
  id: string;
  version: number;
  /** The tags, and the texts of each locale. */
  meta: { tags: readonly string[] } & Record<string, TemplateTexts | readonly string[]>;
  events: readonly TemplateEvent[];
  /** Types of devices with which it can't be used. */
  incompatible?: string[];
}

const groups = oneOf("when", "while", "then");
const event: Shape<ActionEvent> = record(
  { id: withDefault(text, ""), group: withDefault(groups, "when"), type: text },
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

const texts: Shape<TemplateTexts> = record(
  { name: withDefault(text, ""), description: withDefault(text, "") },
  { default: flag },
);
const template: Shape<ActionTemplate> = record(
  {
    id: filledText,
    version: withDefault(wholeNumber, 0),
    meta: (value) => {
      const { tags, ...locales } = tableOf(anything)(value) ?? {};
      return { ...tableOf(texts)(locales), tags: listOf(text)(tags) ?? [] } as ActionTemplate["meta"];
    },
    events: withDefault(
      listOf<TemplateEvent>(
        record(
          { group: groups, type: text },
          {
            required: flag,
            default: flag,
            all: flag,
            compatible: listOf(text),
            settings: tableOf(record({ value: anything })),
          },
        ),
      ),
      [],
    ),
  },
  { incompatible: listOf(text) },
);

const ofHome = (homeId: string) => `?homeId=${encodeURIComponent(homeId)}`;

/** A change waits for it. A page that ends cuts a read off first, so only a second failure counts. */
export const getActions = handleApi((homeId: string) => fetchGetRetry(`actions${ofHome(homeId)}`), {
  read: listOf(action),
});
/** With the tag of the templates that are held, the answer is the status 304 as long as they are still current. */
export const getTemplates = handleApi(
  (version: unknown, ETag?: string) =>
    fetchGet(`action-templates?version=${encodeURIComponent(String(version))}`, {
      headers: ETag ? { ETag } : {},
    }),
  { read: listOf(template) },
);
/** Answers the reference of the request, which tells the id of the automation once it is there. */
export const createCorvelAction = handleApi(
  (newAction: NewAction, homeId: string) => fetchPost(`actions${ofHome(homeId)}`, newAction),
  { read: record({ poll: filledText }) },
);
export const editAction = handleApi<[body: EditedAction, id: string, homeId: string], Response>(
  (body, id, homeId) => fetchPut(pathOf("actions", id) + ofHome(homeId), body),
  { parseBody: false },
);
export const removeAction = handleApi<[id: string, homeId: string], Response>(
  (id, homeId) => fetchDelete(pathOf("actions", id) + ofHome(homeId)),
  { parseBody: false },
);
export const triggerQuickAction = handleApi<[id: string], Response>(
  (id) => fetchPost(pathOf("actions", id, "quick-action")),
  { parseBody: false },
);
