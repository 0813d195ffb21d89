import { actionTypes } from "@/nodes/automations/kinds";
import { describeEvent, getSunriseSunsetLabel } from "./descriptions";
import type { EventDefinition, FormEvent, Label } from "./form-types";
import { validSettings } from "./forms";
import { defineSettingsList } from "./settings";

type Worded = Pick<FormEvent, "group" | "type" | "settings" | "duration"> & { definition: EventDefinition };

/** What an event is about, and what it says with its settings, or else with their defaults. */
export function wordEvent(event: Worded): { title: Label; subTitle?: string } {
  const { definition, type } = event;
  const { settings: rules, text: defaultMessage } = definition;
  const settings = rules && validSettings(rules.logic, rules.definitions, event.settings ?? {});
  const settingsList = defineSettingsList({ settings: rules, currentSettingsValues: settings });
  const subTitle = describeEvent({ event, settings, settingsList }).at(-1);
  if (type === actionTypes.SUNRISE_SUNSET) {
    return {
      title: getSunriseSunsetLabel({ settings, visibleSettings: settingsList, defaultMessage }),
      subTitle,
    };
  }
  if (type === actionTypes.LIGHT_DARK) {
    const chosen = settingsList[0]?.values.find(({ value }) => value === settings?.condition);
    return { title: chosen?.label ?? defaultMessage, subTitle };
  }
  return { title: defaultMessage, subTitle };
}
