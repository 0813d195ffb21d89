import type { Action, ActionEvent, TemplateEvent } from "@/api/actions-service";
import type { MessageDescriptor } from "@/texts/messages";

export type { ActionTemplate, TemplateEvent } from "@/api/actions-service";

export type EventGroup = ActionEvent["group"];

/** A text of the catalogue, or one that is one already. */
export type Label = MessageDescriptor | string;

/** One of the values that a setting can have. */
export interface Choice {
  value: unknown;
  label: Label;
}

export interface SettingDefinition {
  id: string;
  /** The name under which an event keeps its value. */
  propertyName: string;
  chooseLabel: MessageDescriptor;
  defaultValue: unknown;
  values: readonly Choice[];
}

/** Shows a setting, and the further ones that its value opens. */
export interface LogicItem {
  settingId: string;
  ifValue?: Record<string, readonly LogicItem[]>;
  /** The setting goes back to its default whenever another one of the event changes. */
  overrideWithDefault?: boolean;
}

export interface SettingsDefinition {
  definitions: Record<string, SettingDefinition>;
  logic: readonly LogicItem[];
}

export type SettingValues = Record<string, unknown>;

/** The glyphs of the kinds. */
export type EventIcon =
  | "CAMERA_KESTRANE"
  | "DASHBOARD"
  | "DOOR_SENSOR"
  | "GROUP_CONTROL"
  | "HEATING"
  | "HOT_WATER"
  | "LIGHT"
  | "MOTION_SENSOR"
  | "NIGHT_VISION"
  | "NOTIFICATIONS"
  | "PLUG_EU"
  | "PLUG_UK"
  | "SCHEDULE"
  | "SUNRISE"
  | "THERMOMETER"
  | "TRV";

/** What an event of a kind can concern, and what can be set for it. */
export interface EventDefinition {
  /** "product-group" marks what runs and is kept, but is never offered. */
  type?: string;
  text: MessageDescriptor;
  chooseLabel?: MessageDescriptor;
  hint?: MessageDescriptor;
  description?: MessageDescriptor;
  icon?: EventIcon;
  /** Absent for events without a device. */
  devices?: readonly string[];
  settings?: SettingsDefinition;
  normaliseSettings?(settings: SettingValues): SettingValues;
}

/** One device or product that an event can concern. */
export interface DeviceOption {
  value: string;
  label: string;
  type: string;
  model?: string;
  /** The members of a group; empty for a single device. */
  groupConsumers: readonly string[];
  /** The first group that it belongs to, or an empty text. */
  inGroups: string;
  isSingleZone: boolean;
  isSiren: boolean;
  parentLabel?: string;
}

/** An event in the editor, by its own id, since several can concern one device. */
export interface FormEvent extends Pick<TemplateEvent, "required" | "default" | "all" | "compatible"> {
  guid: string;
  id?: string;
  group: EventGroup;
  type: string;
  settings?: SettingValues;
  duration?: number;
  /** It goes back to the platform as it came. */
  isUntouched?: boolean;
}

export type EventGroups<Event> = Record<EventGroup, Event[]>;

/** The editor's working copy of an automation. */
export interface ActionForm extends EventGroups<FormEvent> {
  status: "new" | "edit";
  /** That of the stored automation, when one is edited. */
  id?: string;
  /** That one as the form began with it, which tells what the user has changed. */
  stored?: Action;
  name: string;
  enabled: boolean;
  /** When the sun rises and sets at the hub. */
  daylight?: unknown;
  template: { id: string; version: number };
  tags?: readonly string[];
  duration?: number;
}

export interface ExtendedEvent extends FormEvent {
  /** Its place in its group of the form. Events that can't be shown leave gaps. */
  index: number;
  definition: EventDefinition;
  devices: readonly DeviceOption[];
}

export type ExtendedForm = Omit<ActionForm, EventGroup> & EventGroups<ExtendedEvent>;

export interface NormalisedTemplate extends EventGroups<FormEvent> {
  id: string;
  name: string;
  description: string;
  tags: readonly string[];
  incompatible: readonly string[];
}
