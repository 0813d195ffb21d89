import { typeNames } from "./profile";

// The words by which screens and workflows tell products and devices apart, beside the names of their types.

export const deviceModes = {
  ON: "ON",
  OFF: "OFF",
  MANUAL: "MANUAL",
  SCHEDULE: "SCHEDULE",
  BOOST: "BOOST",
} as const;

export const categories = { ZONE: "ZONE", DEVICE: "DEVICE", HUE: "HUE" } as const;
export const powerSourceTypes = { BATTERY: "BATTERY", MAINS: "MAINS" } as const;

export const receiverModelTypes = ["ZDW1", "ZDW1b", "ZDW1c", "ZDW1d", "ZDW2", "ZDW2b", "ZDW2c", "ZDW2d"];
export const thermostatsWithReceivers = ["QPX2", "QPX3", "QPX3b", "QPX3c", "QPX3d", "QPX6", "QPX6b"];
export const thermostatModelTypes = ["QPX1", ...thermostatsWithReceivers, "QPX5"];
export const hubModelTypes = ["TAVIK1", "TAVIK2", "QUENTA"];
export const indoorCameraModel = "KTR001";
export const outdoorCameraModel = "KTX001";
export const cameraModelTypes = [indoorCameraModel, outdoorCameraModel];
export const candlelightTuneableModelTypes = ["CDT001"];
export const candlelightDimmableModelTypes = ["CDL001"];
export const gu10TuneableModelTypes = ["GUT001"];
export const gu10DimmableModelTypes = ["GUL001"];
export const plugModelTypes = ["PLG004"];
export const signalBoosterModelTypes = ["SGB001", "DRQ1", "DRQ2"];

/** Sensors are told by the family of their model alone. */
export const contactSensorPrefixModelTypes = { DWS: "DWS" };
export const motionSensorPrefixModelTypes = { MOT: "MOT", PFMVX: "PFMVX" };
/** The family of a model: PFMVX for PFMVX001. */
export const extractModelPrefix = (model: string) => model.replace(/\d.*/, "");

export const bulbTypes: string[] = [
  typeNames.BULB,
  typeNames.WARM_WHITE_LIGHT,
  typeNames.TUNEABLE_LIGHT,
  typeNames.COLOR_TUNEABLE_LIGHT,
  typeNames.COLOR_LIGHT,
];
export const plugTypes: string[] = [typeNames.ACTIVE_PLUG, typeNames.SMART_PLUG];
export const heatingTypes: string[] = [
  typeNames.HEATING,
  typeNames.HOT_WATER,
  typeNames.THERMOSTAT,
  typeNames.THERMOSTAT_UI,
  typeNames.BOILER_MODULE,
];

/** What reaches the cloud by itself. */
export const hublessDeviceTypes: string[] = [
  typeNames.CORVEL_CAMERA,
  typeNames.LEAK_SENSOR,
  typeNames.EV_CHARGER,
  typeNames.CAD,
  typeNames.SMART_METER_ELECTRICITY,
  typeNames.SMART_METER_GAS,
  typeNames.HEAT_PUMP,
  typeNames.MIXERGY,
];
