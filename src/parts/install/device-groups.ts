import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import {
  candlelightDimmableModelTypes,
  candlelightTuneableModelTypes,
  contactSensorPrefixModelTypes,
  extractModelPrefix,
  gu10DimmableModelTypes,
  gu10TuneableModelTypes,
  motionSensorPrefixModelTypes,
  receiverModelTypes,
  thermostatModelTypes,
} from "@/nodes/vocabulary";

/** Devices of one kind, described by the first of them. */
export interface DeviceGroup {
  key: string;
  type: string;
  model: string;
  modelVariant: string;
  manufacturer: string;
  modelPrefix: string;
  countryCode: string;
  count: number;
}

const modelsApart = new Set([
  ...candlelightTuneableModelTypes,
  ...candlelightDimmableModelTypes,
  ...gu10TuneableModelTypes,
  ...gu10DimmableModelTypes,
  ...receiverModelTypes,
  ...thermostatModelTypes,
]);
const typesApart: string[] = [typeNames.ACTIVE_PLUG, typeNames.SIGNAL_BOOSTER];
const families = Object.values({ ...contactSensorPrefixModelTypes, ...motionSensorPrefixModelTypes });

/** Whether each model stands by itself. */
export const filterByModel = (model = "", type = "") => modelsApart.has(model) || typesApart.includes(type);
/** Whether the model differs from country to country. */
export const filterByModelCountryCode = (countryCode: string, model: string) =>
  countryCode !== "" && model === "QPX5";
/** Whether all models of the family stand together. */
export const filterByModelPrefix = (modelPrefix: string) => families.includes(modelPrefix);

function keyOf({ type, model, modelPrefix, countryCode }: Omit<DeviceGroup, "key" | "count">): string {
  if (filterByModelCountryCode(countryCode, model)) return type + model + countryCode;
  if (filterByModel(model, type)) return type + model;
  return filterByModelPrefix(modelPrefix) ? type + modelPrefix : type;
}

/** How many devices of each kind there are, in the order in which the kinds first occur. */
export function groupDevicesWithCount(
  devices: readonly Pick<DeviceItem, "type" | "props">[] = [],
  countryCode = "",
): Record<string, DeviceGroup> {
  const groups: Record<string, DeviceGroup> = {};
  for (const { type, props } of devices) {
    const { model = "", manufacturer, modelVariant } = props;
    const kind = {
      type,
      model,
      modelVariant: String(modelVariant ?? ""),
      manufacturer: String(manufacturer ?? ""),
      modelPrefix: extractModelPrefix(model),
      countryCode,
    };
    const key = keyOf(kind);
    groups[key] = { ...kind, key, ...groups[key], count: (groups[key]?.count ?? 0) + 1 };
  }
  return groups;
}
