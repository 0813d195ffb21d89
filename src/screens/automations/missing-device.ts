import { actionTypes } from "@/nodes/automations/kinds";
import { TAVIK1 } from "@/nodes/hub/hub";
import { typeNames } from "@/nodes/profile";
import { bulbTypes } from "@/nodes/vocabulary";
import { getReasonForNoActions } from "@/parts/automations/action-facts";
import { getHubModel } from "@/state/devices/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { redirectMessages as messages } from "./messages";
import type { EntryEvent, TemplateEntry } from "./template-entries";

interface Family {
  hasDevices: boolean;
  count: number;
}

const families = {
  heatingProducts: [typeNames.HEATING],
  hotWaterProducts: [typeNames.HOT_WATER],
  trvControls: [typeNames.TRV_CONTROL],
  bulbs: bulbTypes,
  contactSensors: [typeNames.CONTACT_SENSOR],
  motionSensors: [typeNames.MOTION_SENSOR],
  cameraDevices: [typeNames.CORVEL_CAMERA],
  activePlugs: [typeNames.ACTIVE_PLUG],
  smartPlugs: [typeNames.SMART_PLUG],
} satisfies Record<string, readonly string[]>;
type FamilyName = keyof typeof families;

/** How many devices of each family the home has. */
export type HomeDeviceSummary = Record<FamilyName, Family>;

export function getHomeDeviceSummary(state: RootState): HomeDeviceSummary {
  const products = getProductItems(state);
  const summary = Object.entries(families).map(([name, types]: [string, readonly string[]]) => {
    const count = products.filter(({ type }) => types.includes(type)).length;
    return [name, { hasDevices: count > 0, count }];
  });
  return Object.fromEntries(summary);
}

const isOf = (family: FamilyName) => (type: string) => (families[family] as readonly string[]).includes(type);
const isTemperature = (type: string) => type === actionTypes.TEMPERATURE;

/** What is wanted, whose presence will do, and what is counted then. */
const statusRows: [matches: (type: string) => boolean, family: FamilyName, counted?: FamilyName][] = [
  [isOf("heatingProducts"), "heatingProducts"],
  [isTemperature, "heatingProducts"],
  [isTemperature, "trvControls", "heatingProducts"],
  [isOf("bulbs"), "bulbs"],
  [isOf("contactSensors"), "contactSensors"],
  [isOf("motionSensors"), "motionSensors"],
  [isOf("cameraDevices"), "cameraDevices"],
  [isOf("trvControls"), "trvControls"],
  [isOf("activePlugs"), "activePlugs"],
  [isOf("smartPlugs"), "smartPlugs"],
  [isOf("hotWaterProducts"), "hotWaterProducts"],
];

interface DeviceStatus {
  isInstalled: boolean;
  count: number;
}

/** Whether the home has what an event needs. */
export function getDeviceStatus(requiredType: string, home: HomeDeviceSummary): DeviceStatus {
  const row = statusRows.find(([matches, family]) => matches(requiredType) && home[family].hasDevices);
  if (!row) return { isInstalled: false, count: 0 };
  const [, family, counted = family] = row;
  return { isInstalled: true, count: home[counted].count };
}

interface Missing {
  requiredType?: string;
  /** All that would do in its place. */
  deviceTypes: readonly string[];
  isTavik1: boolean;
  /** What the template can't be used with. */
  incompatible: readonly string[];
}

interface Redirect {
  text: MessageDescriptor;
  /** The key of the shop's page in the configuration. */
  shop: string;
}

const SENSORS = "help:webshopSensorsUrl";
const VALVES = "help:webshopTRVsUrl";
const SHOP = "help:webshopUrl";

const cannotUse = ({ isTavik1, incompatible }: Pick<Missing, "isTavik1" | "incompatible">) =>
  isTavik1 && incompatible.includes(TAVIK1);

const redirects: [matches: (missing: Missing) => boolean, redirect: Redirect][] = [
  [
    ({ requiredType, deviceTypes }) =>
      requiredType === typeNames.HEATING && deviceTypes.includes(typeNames.TRV_CONTROL),
    { text: messages.valves, shop: VALVES },
  ],
  [
    ({ requiredType }) => requiredType === typeNames.CONTACT_SENSOR,
    { text: messages.contactSensor, shop: SENSORS },
  ],
  [
    ({ requiredType }) => requiredType === typeNames.MOTION_SENSOR,
    { text: messages.motionSensor, shop: SENSORS },
  ],
  [({ requiredType }) => requiredType === typeNames.CORVEL_CAMERA, { text: messages.camera, shop: SHOP }],
  [({ requiredType }) => requiredType === typeNames.TRV_CONTROL, { text: messages.valves, shop: VALVES }],
  [
    ({ requiredType }) => requiredType === typeNames.ACTIVE_PLUG,
    { text: messages.plug, shop: "help:webshopPlugsUrl" },
  ],
  [cannotUse, { text: messages.hub, shop: SHOP }],
  [
    ({ requiredType = "" }) => isOf("bulbs")(requiredType),
    { text: messages.light, shop: "help:webshopLightsUrl" },
  ],
];

/** What to tell a user who lacks a device, and where to send them. */
export const getNoProductRedirect = (missing: Missing): Redirect =>
  redirects.find(([matches]) => matches(missing))?.[1] ?? { text: messages.other, shop: SHOP };

const typeNeededBy = ({ type, devices }: EntryEvent) =>
  type === actionTypes.TEMPERATURE ? type : devices?.[0];

export interface Requirement extends Redirect {
  /** The type of the missing device. */
  deviceType: string;
}

/** The first thing that a template needs and the home lacks. */
export function getRequirement(state: RootState, item: TemplateEntry): Requirement | undefined {
  const noActions = getReasonForNoActions(state);
  if (noActions) return { text: noActions, shop: SHOP, deviceType: typeNames.HUB };
  const home = getHomeDeviceSummary(state);
  const hub = { isTavik1: getHubModel(state) === TAVIK1, incompatible: item.incompatible };
  const missing = [...item.when, ...item.while, ...item.then].find((event) => {
    const type = typeNeededBy(event);
    return type !== undefined && !getDeviceStatus(type, home).isInstalled;
  });
  if (missing) {
    const { devices: deviceTypes = [] } = missing;
    const [requiredType = ""] = deviceTypes;
    const redirect = getNoProductRedirect({ requiredType, deviceTypes, ...hub });
    return { ...redirect, deviceType: requiredType };
  }
  if (!cannotUse(hub)) return undefined;
  return { ...getNoProductRedirect({ deviceTypes: [], ...hub }), deviceType: typeNames.HUB };
}
