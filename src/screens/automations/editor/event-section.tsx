import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { actionTypes } from "@/nodes/automations/kinds";
import type { EventGroup, ExtendedEvent } from "@/state/automations/form-types";
import { wordEvent } from "@/state/automations/word-event";
import type { MessageDescriptor } from "@/texts/messages";
import type { AvailableKind } from "./available-kinds";
import { ActionsCard, ActionsCardTemplate } from "./cards";
import { nameDevices } from "./event-settings";
import { type SetCurrentScreen, screens } from "./inner-screens";
import { editorMessages } from "./messages";

/** An event in words, with the name of its device, and what is wrong with it. */
function wordFormEvent(event: ExtendedEvent) {
  const { title, subTitle } = wordEvent(event);
  const device = nameDevices(event).find(({ value }) => value === event.id);
  const isMissing = event.devices.length > 0 && !device;
  return {
    title: device?.label ?? title,
    subTitle,
    message: isMissing ? editorMessages.missingDevice : undefined,
  };
}

interface EventSummaryProps {
  items: readonly ExtendedEvent[];
  /** The event from which the user comes back. */
  lastEdited?: string;
  onPress: SetCurrentScreen;
}

const hasSomethingToSet = ({ type, definition }: ExtendedEvent) =>
  Boolean(definition.devices || definition.settings) || type === actionTypes.SCHEDULE;

const EventSummary = ({ items, lastEdited, onPress }: EventSummaryProps) =>
  items.map((event) => (
    <ActionsCard
      key={event.guid}
      {...wordFormEvent(event)}
      iconType={event.definition.icon ?? "CORVEL_ICON"}
      a11yFocusOnMount={event.guid === lastEdited}
      inactive={!hasSomethingToSet(event)}
      onPress={() => onPress(screens.EDIT_ACTION_ATTRIBUTE, { group: event.group, index: event.index })}
    />
  ));

interface EventSectionProps extends EventSummaryProps {
  type: EventGroup;
  title: MessageDescriptor;
  /** What the group is for. */
  a11yHint: MessageDescriptor;
  /** The kinds that can be added. Triggers come with the template only. */
  availableAttributeTypes?: readonly AvailableKind[];
  isHubTavik1: boolean;
}

/** The first hubs do one thing for each automation. One condition is all that any hub knows. */
const hasRoom = (type: EventGroup, { items, isHubTavik1 }: EventSectionProps) =>
  items.length === 0 || (type === "then" && !isHubTavik1);

/** The events of one group, and the place for one more. */
export function EventSection(props: EventSectionProps) {
  const { type, title, a11yHint, items, lastEdited, availableAttributeTypes = [], onPress } = props;
  const canAdd = availableAttributeTypes.some(({ available }) => available) && hasRoom(type, props);
  return (
    <>
      <CellSectionTitle a11yMessage={title} a11yHint={a11yHint}>
        {title}
      </CellSectionTitle>
      <EventSummary items={items} lastEdited={lastEdited} onPress={onPress} />
      {canAdd && type !== "when" && (
        <ActionsCardTemplate
          type={type}
          onPress={() => onPress(screens.ADD_ACTION_ATTRIBUTE, { index: 0, group: type })}
        />
      )}
    </>
  );
}
