import type { Action, ActionEvent } from "@/api/actions-service";
import { getAttributeDefinition } from "@/state/automations/definitions";
import { getTemplatesVersion } from "@/state/automations/editor-selectors";
import type { EventDefinition } from "@/state/automations/form-types";
import { initialiseFormFromAction } from "@/state/automations/forms";
import { getActionsListOfProductId, getOrderedActionsList } from "@/state/automations/selectors";
import { getHubHasCapability } from "@/state/devices/selectors";
import { getHasHub } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { type EventIcons, summarise } from "./icons-summary";
import { messages } from "./messages";

/** The automations of the home, or those of one product. */
export const getListedActions = (state: RootState, productId?: string) =>
  productId === undefined
    ? getOrderedActionsList(state)
    : getActionsListOfProductId(state, { id: productId });

/** What the events of a group are about. Those of an unknown kind are left out. */
const listDefinitions = (
  events: readonly Pick<ActionEvent, "group" | "type">[],
  group: ActionEvent["group"],
  region: string,
): EventDefinition[] =>
  events.flatMap((event) => {
    const definition = event.group === group ? getAttributeDefinition(event.type, region) : undefined;
    return definition?.type ? [definition] : [];
  });

export function getIcons({ events }: Action, region: string): EventIcons {
  const of = (group: ActionEvent["group"]) => listDefinitions(events, group, region);
  const icons = summarise(of("when"), of("while"), of("then"));
  return { ...icons, when: icons.when ?? "QUESTION" };
}

/** Why the home can do nothing by itself; nothing when it can, or as long as that isn't known. */
export const getReasonForNoActions = (state: RootState): MessageDescriptor | undefined =>
  getHasHub(state) === false ? messages.noHub : undefined;

/** Why the editor can't show an automation; nothing when it can. */
export function getReasonNotToOpen(state: RootState, actionId: string): MessageDescriptor | undefined {
  const noActions = getReasonForNoActions(state);
  if (noActions) return noActions;
  if (!getHubHasCapability(state, "ACTIONS_2")) return messages.hubTooOld;
  const template = initialiseFormFromAction(state, { actionId })?.template;
  return template?.id && template.version <= getTemplatesVersion(state) ? undefined : messages.appTooOld;
}
