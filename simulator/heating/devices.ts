import { encodeWeekly, weekOf } from "@/nodes/weekly";
import type { Attributes } from "../attributes";
import type { Device } from "../device";
import { toActions } from "./behaviour";

/** The same target all day and all week, so that a fresh home doesn't depend on the hour. */
const evenWeek = (target: number) =>
  encodeWeekly(
    weekOf(() => [390, 1320].map((start) => ({ start, value: target }))),
    6,
    (value) => toActions({ "heating_thermostat_v1.targetHeatTemperature": value }),
  );

/** A heating zone: the receiver at the boiler, the channel that the user controls, and the thermostat on the wall. */
function heatingZone(
  hubId: string,
  id: string,
  name: string,
  receiver: string,
  heating: Attributes,
): Device[] {
  const receiverId = `${id}-receiver`;
  return [
    {
      id: receiverId,
      name,
      productType: "BOILER_MODULE",
      nodeClass: "thermostat",
      parentNodeId: hubId,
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
      nodeClass: "thermostatui",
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
      nodeClass: "thermostat",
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

/** The heating and hot water of the home that has every kind of device. */
export const heatingDevices = (hubId: string): Device[] => [
  ...heatingZone(hubId, "downstairs", "Downstairs", "ZDW2b", {
    "on_off_device_v1.mode": "ON",
    "heating_thermostat_v1.operatingMode": "SCHEDULE",
    "heating_thermostat_v1.targetHeatTemperature": 20,
    "temperature_sensor_v1.temperature": 19.5,
  }),
  ...heatingZone(hubId, "upstairs", "Upstairs", "ZDW1b", {
    "on_off_device_v1.mode": "OFF",
    "heating_thermostat_v1.operatingMode": "MANUAL",
    "heating_thermostat_v1.targetHeatTemperature": 18,
    "temperature_sensor_v1.temperature": 17,
  }),
  {
    id: "hot-water",
    name: "Hot Water",
    productType: "HOT_WATER",
    nodeClass: "thermostat",
    parentNodeId: "downstairs-receiver",
    attributes: {
      "on_off_device_v1.mode": "ON",
      "water_heater_v1.operatingMode": "ON",
      "water_heater_v1.temporaryOperatingModeOverride": "NONE",
      "water_heater_v1.isOn": true,
    },
  },
];
