import { encodeWeekly, weekOf } from "@/nodes/weekly";
import type { Attributes } from "./attributes";
import type { Device } from "./devices";
import { toActions } from "./heating";

/** What a user is in a home. A guest sees it and changes nothing. */
type UserType = "OWNER" | "PARTNER" | "FAMILY" | "GUEST";

export interface Account {
  id: string;
  email: string;
  firstName: string;
  lastName: string;
  locale: string;
  /** What the user is in each home, by the home's id. */
  homes: Record<string, UserType>;
  /** What the app keeps with the account, by name. */
  attributes: Map<string, unknown>;
}

export interface Home {
  id: string;
  name: string;
  location: { country: string; latitude: number; longitude: number; timeZone: string };
  hubId?: string;
  devices: Device[];
}

export const PASSWORD = "simulated-home";

const account = (
  name: string,
  firstName: string,
  lastName: string,
  homes: Account["homes"],
  locale = "en-GB",
): Account => ({
  id: `user-${name}`,
  email: `${name}@example.com`,
  firstName,
  lastName,
  locale,
  homes,
  attributes: new Map(),
});

export const firstAccounts = (): Account[] => [
  account("owner", "Olivia", "Marsh", { "elm-road": "OWNER" }),
  account("guest", "George", "Finch", { "elm-road": "GUEST" }),
  account("sms", "Sara", "Marsh", { "elm-road": "PARTNER" }),
  account("authenticator", "Adam", "Marsh", { "elm-road": "FAMILY" }),
  account("code", "Clara", "Marsh", { "elm-road": "FAMILY" }),
  account("italy", "Ilaria", "Conti", { "via-verdi": "OWNER" }, "it-IT"),
  account("new", "Noah", "Reed", { "mill-lane": "OWNER" }),
];

/** The same target all day and all week, so that a fresh home doesn't depend on the hour. */
const evenWeek = (target: number) =>
  encodeWeekly(
    weekOf(() => [390, 1320].map((start) => ({ start, value: target }))),
    6,
    (value) => toActions({ "heating_thermostat_v1.targetHeatTemperature": value }),
  );

const LONDON = { country: "GB", latitude: 51.5, longitude: -0.1, timeZone: "Europe/London" };

const ELM_ROAD_HUB = "elm-road-hub";

/** A heating zone: the receiver at the boiler, the channel that the user controls, and the thermostat on the wall. */
function heatingZone(id: string, name: string, receiver: string, heating: Attributes): Device[] {
  const receiverId = `${id}-receiver`;
  return [
    {
      id: receiverId,
      name,
      productType: "BOILER_MODULE",
      parentNodeId: ELM_ROAD_HUB,
      attributes: {
        "physical_device_v1.model": receiver,
        "physical_device_v1.softwareVersion": "00105700",
        "physical_device_v1.powerSupply": "AC",
      },
    },
    {
      id: `${id}-thermostat`,
      name,
      productType: "THERMOSTAT_UI",
      parentNodeId: receiverId,
      attributes: {
        "physical_device_v1.model": "QPX3b",
        "physical_device_v1.softwareVersion": "02035720",
        "physical_device_v1.powerSupply": "BATTERY",
      },
    },
    {
      id: `${id}-heating`,
      name,
      productType: "HEATING",
      parentNodeId: receiverId,
      attributes: {
        "heating_thermostat_v1.temporaryOperatingModeOverride": "NONE",
        "heating_thermostat_v1.minHeatTargetTemperature": 5,
        "heating_thermostat_v1.maxHeatTargetTemperature": 32,
        "heating_thermostat_v1.operatingStateReason": "NORMAL",
        "heating_thermostat_v1.heatSchedule": evenWeek(20),
        "frost_protect_v1.frostProtectTemperature": 7,
        "transient_mode_v1.isEnabled": false,
        "transient_mode_v1.duration": 3600,
        ...heating,
      },
    },
  ];
}

export const homes: Home[] = [
  {
    id: "elm-road",
    name: "Elm Road",
    location: LONDON,
    hubId: ELM_ROAD_HUB,
    devices: [
      {
        id: ELM_ROAD_HUB,
        name: "Hub",
        productType: "HUB",
        attributes: {
          "physical_device_v1.model": "TAVIK2",
          "physical_device_v1.hardwareVersion": "TAVIK2",
          "physical_device_v1.softwareVersion": "1.0.0-5465-14.0",
          "physical_device_v1.powerSupply": "AC",
        },
      },
      ...heatingZone("downstairs", "Downstairs", "ZDW2b", {
        "on_off_device_v1.mode": "ON",
        "heating_thermostat_v1.operatingMode": "SCHEDULE",
        "heating_thermostat_v1.targetHeatTemperature": 20,
        "temperature_sensor_v1.temperature": 19.5,
      }),
      ...heatingZone("upstairs", "Upstairs", "ZDW1b", {
        "on_off_device_v1.mode": "OFF",
        "heating_thermostat_v1.operatingMode": "MANUAL",
        "heating_thermostat_v1.targetHeatTemperature": 18,
        "temperature_sensor_v1.temperature": 17,
      }),
      {
        id: "hot-water",
        name: "Hot Water",
        productType: "HOT_WATER",
        parentNodeId: "downstairs-receiver",
        attributes: {
          "on_off_device_v1.mode": "ON",
          "water_heater_v1.operatingMode": "ON",
          "water_heater_v1.temporaryOperatingModeOverride": "NONE",
          "water_heater_v1.isOn": true,
        },
      },
    ],
  },
  {
    id: "via-verdi",
    name: "Via Verdi",
    location: { country: "IT", latitude: 45.5, longitude: 9.2, timeZone: "Europe/Rome" },
    devices: [],
  },
  { id: "mill-lane", name: "Mill Lane", location: LONDON, devices: [] },
];
