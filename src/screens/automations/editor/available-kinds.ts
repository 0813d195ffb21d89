import uniqBy from "lodash/uniqBy";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { actionTypes } from "@/nodes/automations/kinds";
import { filterDevicesForCompatibility, PRODUCT_GROUP_DEFINITION } from "@/state/automations/definitions";
import {
  deviceInGroupAndGroupUsedInAction,
  deviceOrGroupUsedInAction,
  listDevicesForActionAttribute,
} from "@/state/automations/devices";
import type { EventDefinition, ExtendedForm, TemplateEvent } from "@/state/automations/form-types";
import { defineEvent } from "@/state/automations/forms";
import { eventsByGroup } from "@/state/automations/templates";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { hasQPX1Thermostat } from "@/state/devices/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";

/** A kind of event that the template of an automation allows in a group. */
export interface AvailableKind {
  /** One more event of the kind can be added. */
  available: boolean;
  event: TemplateEvent;
  /** What a new event concerns; nothing for kinds without a device. */
  deviceId?: string;
  icon: EventDefinition["icon"];
  label: MessageDescriptor;
  hint: MessageDescriptor;
}

interface AvailabilityProps {
  state: RootState;
  extendedForm: ExtendedForm;
  /** Also offers groups of which a member is used. */
  includeUnavailableGroups?: boolean;
}

function checkExtraAttributeAvailibility(
  { state, extendedForm, includeUnavailableGroups }: AvailabilityProps,
  { type, group, compatible }: TemplateEvent,
  definition: EventDefinition,
): Pick<AvailableKind, "available" | "deviceId"> {
  const events = extendedForm[group];
  if (!definition.devices) return { available: !events.some((event) => event.type === type) };
  const isUsed = includeUnavailableGroups ? deviceInGroupAndGroupUsedInAction : deviceOrGroupUsedInAction;
  const types = filterDevicesForCompatibility(definition, compatible);
  const free = listDevicesForActionAttribute(state, { types, eventGroup: group }).find(
    (device) => !events.some(({ id }) => id === device.value) && !isUsed(events, device),
  );
  return { available: free !== undefined, deviceId: free?.value };
}

/** What heats stands in this order, wherever it meets. All else keeps its place. */
const heatingKinds: readonly string[] = [actionTypes.HEATING, actionTypes.TRV, actionTypes.HOT_WATER];
function compareKinds(a: AvailableKind, b: AvailableKind): number {
  const [place, other] = [a, b].map(({ event }) => heatingKinds.indexOf(event.type)) as [number, number];
  return place < 0 || other < 0 ? 0 : place - other;
}

/** The kinds of events that can stand in an automation besides its triggers, which come with its template. */
export function getAvailableAttributeTypes(props: AvailabilityProps) {
  const { state, extendedForm } = props;
  const [region, isQPX1] = [getIconLocaleSuffix(state), hasQPX1Thermostat(state)];
  const listKinds = (group: "while" | "then") =>
    uniqBy(eventsByGroup(state, { group, templateId: extendedForm.template.id }), "type")
      .flatMap((event): AvailableKind[] => {
        const definition = defineEvent(event.type, region, isQPX1);
        if (!definition || definition.type === PRODUCT_GROUP_DEFINITION) return [];
        const { icon, text: label, hint = a11yMessages.a11yDoubleTapSelect } = definition;
        return [{ ...checkExtraAttributeAvailibility(props, event, definition), event, icon, label, hint }];
      })
      .toSorted(compareKinds);
  // biome-ignore lint/suspicious/noThenProperty: the groups of events have these names
  return { while: listKinds("while"), then: listKinds("then") };
}
