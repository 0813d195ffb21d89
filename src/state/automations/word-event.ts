import { actionTypes } from "@/nodes/automations/kinds";
import { describeEvent, getSunriseSunsetLabel } from "./descriptions";
import type { EventDefinition, FormEvent } from "./form-types";
import { validSettings } from "./forms";
import { defineSettingsList } from "./settings";

type Worded = Pick<FormEvent, "group" | "type" | "settings" | "duration"> & { definition: EventDefinition };

/** What an event is about, and what it says with its settings, or else with their defaults. */
export function wordEvent(event: Worded) {
  const { definition, type } = event;
  const { settings: rules } = definition;
  const settings = rules && validSettings(rules.logic, rules.definitions, event.settings ?? {});
  const settingsList = defineSettingsList({ settings: rules, currentSettingsValues: settings });
  const sun = { settings, visibleSettings: settingsList, defaultMessage: definition.text };
  return {
    title: type === actionTypes.SUNRISE_SUNSET ? getSunriseSunsetLabel(sun) : definition.text,
    subTitle: describeEvent({ event, settings, settingsList }).at(-1),
  };
}
