import { encodeWeekly, weekOf } from "@/nodes/weekly";
import type { Attributes } from "../attributes";
import { type Device, linkAs } from "../device";
import { hubless } from "../hubless";
import { toActions } from "./week";

/** Changes at half past six and at ten in the evening, every day. */
const weekBetween = (name: string, day: unknown, night: unknown) =>
  encodeWeekly(
    weekOf(() => [
      { start: 390, value: day },
      { start: 1320, value: night },
    ]),
    6,
    (value) => toActions({ [name]: value }),
  );

/** The same target all day and all week, so that a fresh home doesn't depend on the hour. */
const evenWeek = (target: number) =>
  weekBetween("heating_thermostat_v1.targetHeatTemperature", target, target);

const madeOf = (model: string, softwareVersion: string, powerSupply: "AC" | "BATTERY"): Attributes => ({
  "physical_device_v1.model": model,
  "physical_device_v1.softwareVersion": softwareVersion,
  "physical_device_v1.powerSupply": powerSupply,
  "radio_device_v1.signalStrength": 75,
  ...(powerSupply === "BATTERY" && {
    "battery_device_v1.batteryLevel": 80,
    "battery_device_v1.batteryState": "NORMAL",
  }),
});

const noHoliday: Attributes = { "standby_v1.isEnabled": false, "standby_v1.isActive": false };

/** What zones and valve controls have in common, at their first target. */
const heatingAt = (target: number, room: number, mode: "SCHEDULE" | "MANUAL", power = "ON"): Attributes => ({
  "on_off_device_v1.mode": power,
  "heating_thermostat_v1.operatingMode": mode,
  "heating_thermostat_v1.targetHeatTemperature": target,
  "heating_thermostat_v1.temporaryOperatingModeOverride": "NONE",
  "heating_thermostat_v1.minHeatTargetTemperature": 5,
  "heating_thermostat_v1.maxHeatTargetTemperature": 32,
  "heating_thermostat_v1.operatingStateReason": "NORMAL",
  "heating_thermostat_v1.heatSchedule": evenWeek(20),
  "frost_protect_v1.frostProtectTemperature": 7,
  "temperature_sensor_v1.temperature": room,
  "transient_mode_v1.isEnabled": false,
  "transient_mode_v1.duration": 3600,
});

/** What only a zone can do: heat ahead of time, and heat more when valves ask for it. */
const zoneFeatures: Attributes = {
  "heating_temperature_control_v1.controlMode": "TPI",
  "heating_temperature_control_v1.optimumStartEnabled": false,
  "boilermodule_interlock_v1.enableControlState": "ENABLED",
  "boilermodule_interlock_v1.callingForHeatUUIDs": [],
  "autoboost_v1.autoBoostTargetHeatTemperature": 22,
  "autoboost_v1.autoBoostDuration": 1800,
};

/** Firmware with which several zones work, by the family of the model. */
const firmwareOf = (model: string) => {
  if (model.startsWith("QPX")) return model === "QPX2" ? "05115300" : "02035720";
  if (/[cd]$/.test(model)) return "00056620";
  return model.endsWith("b") ? "00105700" : "07064640";
};

/** The thermostat on the wall, which stands below its receiver. */
export const thermostat = (parentNodeId: string, id: string, name: string, model: string): Device => ({
  id,
  name,
  productType: "THERMOSTAT_UI",
  nodeClass: "thermostatui",
  parentNodeId,
  attributes: madeOf(model, firmwareOf(model), "BATTERY"),
});

/** What names another node as its own. */
export const boundTo = (id: string): Attributes => ({
  "relationship_v1.relationships": { boundNodes: { name: [{ type: "NODE", id }] } },
});

/** The receiver at the boiler. */
export const receiver = (hubId: string, id: string, name: string, model: string): Device => ({
  id,
  name,
  productType: "BOILER_MODULE",
  nodeClass: "thermostat",
  parentNodeId: hubId,
  attributes: { ...madeOf(model, firmwareOf(model), "AC"), ...noHoliday },
});

const heatingChannel = (receiverId: string, id: string, name: string, heating: Attributes): Device => ({
  id,
  name,
  productType: "HEATING",
  nodeClass: "thermostat",
  parentNodeId: receiverId,
  attributes: { ...heating, ...zoneFeatures },
});

const hotWaterChannel = (receiverId: string, id: string, name: string): Device => ({
  id,
  name,
  productType: "HOT_WATER",
  nodeClass: "thermostat",
  parentNodeId: receiverId,
  attributes: {
    "on_off_device_v1.mode": "ON",
    "water_heater_v1.operatingMode": "ON",
    "water_heater_v1.temporaryOperatingModeOverride": "NONE",
    "water_heater_v1.isOn": true,
    "water_heater_v1.schedule": weekBetween("on_off_device_v1.mode", "ON", "OFF"),
    "transient_mode_v1.isEnabled": false,
    "transient_mode_v1.duration": 3600,
  },
});

/** What a receiver switches at first. Only some models have a second channel, for hot water. */
export const firstChannels = (receiverId: string, id: string, name: string, model: string): Device[] => [
  heatingChannel(receiverId, `${id}-heating`, name, heatingAt(20, 18, "MANUAL")),
  ...(model.startsWith("ZDW2") ? [hotWaterChannel(receiverId, `${id}-hot-water`, "Hot Water")] : []),
];

/** A thermostat that is its own receiver. */
export const allInOne = (hubId: string, id: string, name: string): Device => ({
  id,
  name,
  productType: "HVAC_THERMOSTAT",
  nodeClass: "thermostat",
  parentNodeId: hubId,
  attributes: {
    ...madeOf("QPX5", "01030200", "AC"),
    ...heatingAt(19, 19, "SCHEDULE"),
    "heating_temperature_control_v1.optimumStartEnabled": false,
    ...noHoliday,
  },
});

/** A heating zone: the receiver at the boiler, the thermostat on the wall, and the channel that the user controls. */
const heatingZone = (
  hubId: string,
  id: string,
  name: string,
  model: string,
  heating: Attributes,
  wall: Partial<Device> = {},
): Device[] => {
  const receiverId = `${id}-receiver`;
  const { attributes, ...below } = thermostat(receiverId, `${id}-thermostat`, name, "QPX3b");
  return [
    receiver(hubId, receiverId, name, model),
    { ...below, ...wall, attributes: { ...attributes, ...wall.attributes } },
    heatingChannel(receiverId, `${id}-heating`, name, heating),
  ];
};

/** A radiator valve without its control. */
export const valve = (hubId: string, id: string, name: string, attributes: Attributes): Device => ({
  id,
  name,
  productType: "TRV",
  nodeClass: "trv",
  parentNodeId: hubId,
  attributes: {
    ...madeOf("YVA001", "02085120", "BATTERY"),
    "zigbee_device_v1.eui64": `001E5E09${id.length.toString(16).padStart(8, "0")}`,
    "child_lock_v1.childLockActive": false,
    "mounting_mode_v1.mountingModeActive": false,
    "mounting_mode_v1.mountingDirection": "HORIZONTAL",
    "display_orientation_v1.viewingAngle": "ANGLE_0",
    "trv_calibration_v1.status": "NOT_CALIBRATED",
    ...attributes,
  },
});

/** What valves follow together. The zone, if any, is that of a receiver or of its heating. */
export const valveControl = (
  hubId: string,
  id: string,
  name: string,
  valveIds: readonly string[],
  zone?: string,
): Device => ({
  id,
  name,
  productType: "TRV_GROUP",
  nodeClass: "thermostat",
  parentNodeId: hubId,
  attributes: {
    ...heatingAt(18, 18, "MANUAL"),
    ...(!zone && noHoliday),
    "child_lock_v1.childLockActive": false,
    "links_v1.links": [...valveIds.map(linkAs("trvs")), ...(zone ? [linkAs("trvbm")(zone)] : [])],
  },
});

/** Radiator valves with the control that they share. */
function valves(
  hubId: string,
  id: string,
  name: string,
  names: Record<string, string>,
  zone?: string,
): Device[] {
  const controlId = `${id}-valve-control`;
  const reverseLinks = [{ bindingGroupIds: ["trvs"], boundNode: controlId }];
  return [
    ...Object.entries(names).map(([valveId, valveName]) =>
      valve(hubId, valveId, valveName, { "links_v1.reverseLinks": reverseLinks }),
    ),
    valveControl(hubId, controlId, name, Object.keys(names), zone),
  ];
}

/** The heating and hot water of the home that has every kind of device. */
export const heatingDevices = (hubId: string): Device[] => [
  ...heatingZone(hubId, "downstairs", "Downstairs", "ZDW2b", heatingAt(20, 19.5, "SCHEDULE")),
  // This thermostat has been paired by itself, and only a relationship tells its receiver.
  ...heatingZone(hubId, "upstairs", "Upstairs", "ZDW1b", heatingAt(18, 17, "MANUAL", "OFF"), {
    parentNodeId: hubId,
    attributes: boundTo("upstairs-receiver"),
  }),
  allInOne(hubId, "annexe-thermostat", "Annexe"),
  hotWaterChannel("downstairs-receiver", "hot-water", "Hot Water"),
  ...valves(hubId, "kitchen", "Kitchen", { "kitchen-valve": "Kitchen" }, "downstairs-receiver"),
  ...valves(
    hubId,
    "bedroom",
    "Bedroom",
    { "bedroom-window-valve": "Bedroom window", "bedroom-door-valve": "Bedroom door" },
    "upstairs-heating",
  ),
  ...valves(hubId, "study", "Study", { "study-valve": "Study" }),
  valve(hubId, "spare-valve", "Spare valve", { "physical_device_v1.presence": "ABSENT" }),
  {
    id: `${hubId}-valve-calibration`,
    name: "Valve calibration",
    productType: "TRV_CALIBRATION",
    nodeClass: "synthetic.trv.calibration.controller.device",
    parentNodeId: hubId,
    attributes: { "trv_calibration_controller_v1.trvsToCalibrate": [] },
  },
  ...hubless(
    {
      id: "hot-water-tank",
      name: "Hot-water tank",
      nodeClass: "hotwatertank",
      attributes: {
        "mixergy_hot_water_tank_v1.volume": 180,
        "mixergy_hot_water_tank_v1.charge": 65,
        "mixergy_hot_water_tank_v1.targetCharge": 80,
        "mixergy_hot_water_tank_v1.targetChargeSource": "SCHEDULE",
        "mixergy_hot_water_tank_v1.topTemperature": 55,
        "mixergy_hot_water_tank_v1.bottomTemperature": 21,
      },
    },
    {
      id: "heat-pump",
      name: "Heat pump",
      nodeClass: "heatpump",
      attributes: { "physical_device_v1.model": "HP8", "physical_device_v1.softwareVersion": "2.4.1" },
    },
  ),
];
