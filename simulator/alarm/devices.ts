/*
 * Describes the alarm and its devices as a simulated home starts with them. A bare alarm has modes
 * that guard nothing, and alarmDevices lays the settings of a furnished home over it, then adds a
 * siren, a keypad and a button. Devices are tied together by id alone, so the ids in the lists
 * have to match those of the nodes.
 */
import type { Attributes } from "../attributes";
import { type Device, linkAs } from "../device";

const SENSORS = ["front-door-sensor", "hallway-motion-sensor"];
const CAMERAS = ["garden-camera"];
const SIRENS = ["siren"];
/** She lets herself in on weekday mornings. */
export const CLEANER = "guest-rosa";
/**
 * Days 1 to 5 run from Monday to Friday. A window from 09:00 for 240 minutes ends at 13:00.
 */
const mornings = {
  startTimeStamp: "2024-01-08T00:00:00.000Z",
  useSchedule: true,
  disarmSchedule: [1, 2, 3, 4, 5].map((dayIndex) => ({ dayIndex, time: "09:00", duration: 240 })),
};
const MEMBERS = [...SENSORS, ...CAMERAS, ...SIRENS, "siren-light", "keypad"];

/**
 * Puts the settings under the names that the alarm reads: isValid for "away" becomes
 * away_mode_configuration_v1.isValid.
 */
const modeSettings = (mode: string, settings: Attributes): Attributes =>
  Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [`${mode}_mode_configuration_v1.${name}`, value]),
  );

/**
 * With isValid false the alarm refuses the mode, until it has a triggering device that is present.
 * The away and asleep modes get the same arrays from here, so replace a list and don't push into
 * it.
 */
const GUARDS_NOTHING = {
  triggeringDevices: [],
  alarmingDevices: [],
  monitoringCameras: [],
  numberOfTriggeredDevicesToStartAlarming: 1,
  alarmingGraceChirp: "OFF",
  isValid: false,
};

/** An alarm without members, as a home gets it with its first one. Its modes have nothing to listen to yet. */
export const newAlarm = (hubId: string, attributes: Attributes = {}): Device => ({
  id: `${hubId}-alarm`,
  name: "Alarm",
  productType: "SECURITY_SERVICE",
  nodeClass: "synthetic.security.device",
  parentNodeId: hubId,
  attributes: {
    "links_v1.links": [],
    "security_lite_configuration_v1.mode": "HOME",
    "security_lite_configuration_v1.securitySystemState": "ARMED",
    "security_lite_configuration_v1.armingGracePeriod": 30,
    "security_lite_configuration_v1.alarmingGracePeriod": 30,
    "security_lite_configuration_v1.enableAlarmingGraceLightFlashing": false,
    "schedules.schedules": {},
    ...modeSettings("home", { triggeringDevices: [], monitoringCameras: [], isValid: true }),
    ...modeSettings("away", GUARDS_NOTHING),
    ...modeSettings("asleep", GUARDS_NOTHING),
    ...modeSettings("sos", { alarmingDevices: [] }),
    ...attributes,
  },
});

/**
 * The given attributes come last and win over the defaults. Keep alarmActive even though it starts
 * as false, because the alarm recognises a siren by having it. The warningDuration of 60 lies
 * within the maxDuration of 600, which limits later changes.
 */
export const siren = (hubId: string, id: string, name: string, attributes: Attributes = {}): Device => ({
  id,
  name,
  productType: "SIREN",
  nodeClass: "siren",
  parentNodeId: hubId,
  attributes: {
    "physical_device_v1.model": "SIREN001",
    "physical_device_v1.softwareVersion": "00020110",
    "physical_device_v1.powerSupply": "AC",
    "radio_device_v1.signalStrength": 95,
    "siren_v1.maxDuration": 600,
    "siren_v1.warningMode": "STOP",
    "siren_v1.sirenLevel": "HIGH",
    "siren_v1.warningDuration": 60,
    "siren_v1.alarmActive": false,
    "siren_v1.tamperDetectEnabled": true,
    "siren_v1.tamperDetectionState": "TAMPER_DETECTION_ENABLED",
    "siren_v1.powerSupplyType": "AC",
    "strobe_light_v1.enabled": true,
    "strobe_light_v1.strobeDutyCycle": 10,
    "strobe_light_v1.strobeLevel": "LOW",
    ...attributes,
  },
});

/**
 * Starts with DISARM, which is what an alarm in HOME and ARMED displays, so the two agree from the
 * beginning. The alarm finds keypads by this state attribute.
 */
export const keypad = (hubId: string, id: string, name: string): Device => ({
  id,
  name,
  productType: "KEYPAD",
  nodeClass: "keypad",
  parentNodeId: hubId,
  attributes: {
    "physical_device_v1.model": "KEYPAD001",
    "physical_device_v1.softwareVersion": "00010300",
    "physical_device_v1.powerSupply": "BATTERY",
    "battery_device_v1.batteryLevel": 100,
    "battery_device_v1.batteryState": "FULL",
    "keypad_v1.state": "DISARM",
  },
});

/**
 * Settings that are not named here keep their values from the bare alarm. The asleep mode, for
 * instance, still needs one device and doesn't chirp, and the home mode listens to nothing.
 * Movement at the camera or in the hallway triggers the alarm when away but not when asleep, so
 * people can walk about at night. The button is no member of the alarm.
 */
export const alarmDevices = (hubId: string): Device[] => [
  newAlarm(hubId, {
    "links_v1.links": MEMBERS.map(linkAs("DEVICES")),
    "schedules.schedules": { [CLEANER]: mornings },
    ...modeSettings("away", {
      triggeringDevices: [...SENSORS, ...CAMERAS],
      alarmingDevices: SIRENS,
      monitoringCameras: CAMERAS,
      alarmingGraceChirp: "ON_GRACE_START",
      isValid: true,
    }),
    ...modeSettings("asleep", {
      triggeringDevices: ["front-door-sensor"],
      alarmingDevices: SIRENS,
      monitoringCameras: CAMERAS,
      isValid: true,
    }),
    ...modeSettings("sos", { alarmingDevices: SIRENS }),
  }),
  siren(hubId, "siren", "Siren", { "descriptor_v1.labels": ["Landing"] }),
  keypad(hubId, "keypad", "Keypad"),
  {
    id: "button",
    name: "Button",
    productType: "CORVEL_BUTTON",
    nodeClass: "button",
    parentNodeId: hubId,
    attributes: {
      "physical_device_v1.model": "BTN001",
      "physical_device_v1.powerSupply": "BATTERY",
      "battery_device_v1.batteryLevel": 80,
      "battery_device_v1.batteryState": "NORMAL",
    },
  },
];
