import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { actionTypes } from "@/nodes/automations/kinds";
import { describeEvent, getSunriseSunsetLabel } from "@/state/automations/descriptions";
import type { EventGroup, ExtendedEvent } from "@/state/automations/form-types";
import { validSettings } from "@/state/automations/forms";
import { defineSettingsList } from "@/state/automations/settings";
import type { MessageDescriptor } from "@/texts/messages";
import type { AvailableKind } from "./available-kinds";
import { ActionsCard, ActionsCardTemplate } from "./cards";
import { nameDevices } from "./event-settings";
import { type SetCurrentScreen, screens } from "./inner-screens";
import { editorMessages } from "./messages";

/** What an event is about, what it says with its settings, and what is wrong with it. */
function wordEvent(event: ExtendedEvent) {
  const { definition, devices, type, id } = event;
  // In words the event is as it will be saved, with the defaults of what nobody has chosen.
  const { settings: rules } = definition;
  const settings = rules && validSettings(rules.logic, rules.definitions, event.settings ?? {});
  const settingsList = defineSettingsList({ settings: rules, currentSettingsValues: settings });
  const subTitle = describeEvent({ event, settings, settingsList }).at(-1);
  if (type === actionTypes.SUNRISE_SUNSET) {
    const sun = { settings, visibleSettings: settingsList, defaultMessage: definition.text };
    return { title: getSunriseSunsetLabel(sun), subTitle };
  }
  const device = nameDevices(event).find(({ value }) => value === id);
  const isMissing = devices.length > 0 && !device;
  return {
    title: device?.label ?? definition.text,
    subTitle,
    message: isMissing ? editorMessages.missingDevice : undefined,
  };
}

interface EventSummaryProps {
  items: readonly ExtendedEvent[];
  onPress: SetCurrentScreen;
}

const hasSomethingToSet = ({ type, definition }: ExtendedEvent) =>
  Boolean(definition.devices || definition.settings) || type === actionTypes.SCHEDULE;

const EventSummary = ({ items, onPress }: EventSummaryProps) =>
  items.map((event) => (
    <ActionsCard
      key={event.guid}
      {...wordEvent(event)}
      iconType={event.definition.icon ?? "CORVEL_ICON"}
      inactive={!hasSomethingToSet(event)}
      onPress={() => onPress(screens.EDIT_ACTION_ATTRIBUTE, { group: event.group, index: event.index })}
    />
  ));

interface EventSectionProps extends EventSummaryProps {
  type: EventGroup;
  title: MessageDescriptor;
  /** The kinds that can be added. Triggers come with the template only. */
  availableAttributeTypes?: readonly AvailableKind[];
  isHubTavik1: boolean;
}

/** The first hubs do one thing for each automation. One condition is all that any hub knows. */
const hasRoom = (type: EventGroup, { items, isHubTavik1 }: EventSectionProps) =>
  items.length === 0 || (type === "then" && !isHubTavik1);

/** The events of one group, and the place for one more. */
export function EventSection(props: EventSectionProps) {
  const { type, title, items, availableAttributeTypes = [], onPress } = props;
  const canAdd = availableAttributeTypes.some(({ available }) => available) && hasRoom(type, props);
  return (
    <>
      <CellSectionTitle a11yMessage={title}>{title}</CellSectionTitle>
      <EventSummary items={items} onPress={onPress} />
      {canAdd && type !== "when" && (
        <ActionsCardTemplate
          type={type}
          onPress={() => onPress(screens.ADD_ACTION_ATTRIBUTE, { index: 0, group: type })}
        />
      )}
    </>
  );
}
