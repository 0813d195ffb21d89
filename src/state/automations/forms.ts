import { createSelector } from "@reduxjs/toolkit";
import { v1 } from "uuid";
import type { Action, ActionEvent, EditedAction, NewAction } from "@/api/actions-service";
import { devConsole, TAGS } from "@/log/dev-console";
import { actionTypes, DEFAULT_TEMPLATE } from "@/nodes/automations/kinds";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getHubDaylightTimes } from "@/state/devices/selectors";
import { hasQPX1Thermostat } from "@/state/devices/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import {
  filterDevicesForCompatibility,
  getAttributeDefinition,
  getHeatingDefinitionForQPX1,
  PRODUCT_GROUP_DEFINITION,
} from "./definitions";
import { getDeviceOptions, listDevicesForActionAttribute, pickDevices } from "./devices";
import { getActionForm } from "./editor-selectors";
import { createActionEvent, inGroups } from "./form-event";
import type {
  ActionForm,
  DeviceOption,
  EventDefinition,
  ExtendedEvent,
  ExtendedForm,
  FormEvent,
  LogicItem,
  SettingDefinition,
  SettingValues,
  TemplateEvent,
} from "./form-types";
import { getAction } from "./selectors";
import { openedBy } from "./settings";
import { byGroup, findTemplate, getLocaleKey, isOfNewForm, localeMetaFromTemplate } from "./templates";

// From a stored automation or a template to the form.

export function actionToForm(action: Action, daylight: unknown): ActionForm {
  const { id, name, enabled, duration, events, template } = action;
  const [templateId = "", version = ""] = (template || DEFAULT_TEMPLATE).split(".");
  return {
    status: "edit",
    id,
    stored: action,
    name,
    enabled,
    ...(duration && { duration }),
    daylight,
    template: { id: templateId, version: Number.parseInt(version, 10) || 0 },
    ...byGroup(events.map((event): FormEvent => ({ ...event, guid: v1(), isUntouched: true }))),
  };
}

/** The form of a stored automation; nothing for one that the home doesn't have. */
export const initialiseFormFromAction = createSelector(
  [getAction, getHubDaylightTimes],
  (action, daylight) => (action ? actionToForm(action, daylight) : undefined),
);

interface FromTemplate {
  templateId: string;
  productControlId?: string;
}

function createFormEvents(
  state: RootState,
  event: TemplateEvent,
  productControlId: string | undefined,
): FormEvent[] {
  const definition = getAttributeDefinition(event.type, getIconLocaleSuffix(state));
  if (!definition) return [];
  if (!definition.devices) return [createActionEvent(event)];
  const types = filterDevicesForCompatibility(definition, event.compatible);
  const options = listDevicesForActionAttribute(state, { types, eventGroup: event.group, productControlId });
  const chosen = event.all
    ? options.filter(({ groupConsumers }) => groupConsumers.length === 0)
    : options.slice(0, 1);
  return chosen.map(({ value: id }) => createActionEvent({ ...event, id }));
}

/** A new automation as its template suggests it for this home. */
export function initialiseFormFromTemplate(
  state: RootState,
  { templateId, productControlId }: FromTemplate,
): ActionForm | undefined {
  const template = findTemplate(state, templateId);
  if (!template) {
    devConsole.error(TAGS.HUB, `There is no template ${templateId}`);
    return undefined;
  }
  const events = template.events
    .filter(isOfNewForm)
    .flatMap((event) => createFormEvents(state, event, productControlId));
  return {
    status: "new",
    name: localeMetaFromTemplate(template, getLocaleKey()).name,
    enabled: true,
    daylight: getHubDaylightTimes(state),
    tags: template.meta.tags,
    template: { id: template.id, version: template.version },
    ...byGroup(events),
  };
}

// What the form shows.

/** The oldest thermostats heat by fewer settings. */
export const defineEvent = (type: string, region: string, isQPX1: boolean) =>
  isQPX1 && type === actionTypes.HEATING
    ? getHeatingDefinitionForQPX1()
    : getAttributeDefinition(type, region);

function listOptions(
  options: readonly DeviceOption[],
  definition: EventDefinition,
  { group, compatible }: FormEvent,
) {
  // The oldest thermostats have only one type.
  const types = filterDevicesForCompatibility(definition, definition.type ? compatible : undefined);
  const fitting = pickDevices(options, { types, eventGroup: group });
  return definition.type === PRODUCT_GROUP_DEFINITION
    ? fitting.filter(({ groupConsumers }) => groupConsumers.length > 0)
    : fitting;
}

/** The form whose events know what can be set for them. Those that can't be shown are left out. */
export const extendForm = createSelector(
  [
    (state: RootState, form?: ActionForm) => form ?? getActionForm(state),
    getIconLocaleSuffix,
    hasQPX1Thermostat,
    getDeviceOptions,
  ],
  (form, region, isQPX1, options): ExtendedForm | undefined => {
    if (!form) return undefined;
    const extend = (event: FormEvent, index: number, events: readonly FormEvent[]): ExtendedEvent[] => {
      const definition = defineEvent(event.type, region, isQPX1);
      if (!definition) return [];
      const others = events.filter((other) => other !== event && other.type === event.type);
      const devices = listOptions(options, definition, event).filter(
        ({ value }) => !others.some(({ id }) => id === value),
      );
      return definition.devices && devices.length === 0 ? [] : [{ ...event, index, definition, devices }];
    };
    return { ...form, ...inGroups((group) => form[group].flatMap(extend)) };
  },
);

// From the form to the platform.

/** The chosen values, or else the defaults, of the settings that the values before them open. */
export function validSettings(
  logic: readonly LogicItem[],
  definitions: Readonly<Record<string, SettingDefinition>>,
  chosen: SettingValues,
  accumulator: SettingValues = {},
): SettingValues {
  let settings = accumulator;
  for (const item of logic) {
    const definition = definitions[item.settingId];
    if (!definition) continue;
    const { propertyName, defaultValue } = definition;
    const value = chosen[propertyName] ?? defaultValue;
    settings = validSettings(openedBy(item, value), definitions, chosen, {
      ...settings,
      [propertyName]: value,
    });
  }
  return settings;
}

const toSettings = ({ settings, normaliseSettings }: EventDefinition, chosen: SettingValues = {}) => {
  if (!settings) return undefined;
  const valid = validSettings(settings.logic, settings.definitions, chosen);
  return normaliseSettings ? normaliseSettings(valid) : valid;
};

const toServerEvents = (form: ActionForm, region: string, isQPX1: boolean): ActionEvent[] =>
  [...form.when, ...form.while, ...form.then].map((event) => {
    const { guid: _, isUntouched, required, default: isDefault, all, compatible, ...stored } = event;
    const { id = "", group, type, duration = 0 } = event;
    const definition = defineEvent(type, region, isQPX1);
    // What nobody has changed, or this app doesn't know, isn't worded anew.
    if (isUntouched || !definition) return { ...stored, id };
    const settings = toSettings(definition, event.settings);
    return { id, group, type, ...(settings && { settings }), ...(duration > 0 && { duration }) };
  });

export const formToNewAction =
  (region: string, isQPX1: boolean) =>
  (form: ActionForm): NewAction => ({
    enabled: form.enabled,
    entitlements: [],
    events: toServerEvents(form, region, isQPX1),
    name: form.name,
    template: `${form.template.id}.${form.template.version}`,
  });

interface Edit {
  actionId: string;
  form: ActionForm;
  region: string;
  isQPX1User: boolean;
}

export const formToEditAction = ({ actionId, form, region, isQPX1User }: Edit): EditedAction => ({
  enabled: form.enabled,
  entitlements: [],
  events: toServerEvents(form, region, isQPX1User),
  name: form.name,
  id: actionId,
});

/** Gives the condition "schedule" its week. */
export const updateEventSchedule =
  (schedule: object | undefined) =>
  <Body extends Pick<Action, "events">>(body: Body): Body =>
    schedule
      ? {
          ...body,
          events: body.events.map((event) =>
            event.type === actionTypes.SCHEDULE
              ? { ...event, settings: { ...event.settings, schedule } }
              : event,
          ),
        }
      : body;

interface Typed {
  type: string;
}
/** Whether these triggers can stand together. */
export function isMultiTriggerAllowed(entries: readonly Typed[], others: readonly Typed[]): boolean {
  const isContact = ({ type }: Typed) => type === actionTypes.CONTACT_SENSOR;
  const count = entries.filter((entry) => !isContact(entry)).length;
  return count > 1 || (count === 1 && (entries.some(isContact) || others.length > 0));
}
