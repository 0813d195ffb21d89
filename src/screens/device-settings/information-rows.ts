import { HEAT_SAGE_WIFI_MODELS } from "@/nodes/boiler-monitor/boiler-monitor";
import { simplifyFirmwareVersion } from "@/nodes/camera/firmware-version";
import { typeNames } from "@/nodes/profile";
import { heatingTypes, powerSourceTypes, thermostatsWithReceivers } from "@/nodes/vocabulary";
import { getType } from "@/parts/device-settings/selectors";
import * as device from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getBoilerModuleVersion } from "@/state/devices/zone-selectors";
import { getEvChargerFirmwareVersion } from "@/state/ev-charger/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsSirenLight } from "@/state/security/place-selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { informationMessages as messages } from "./information-messages";
import { describeUptime, groupPairs } from "./information-texts";

type Text = string | MessageDescriptor;
type Read<Value> = (state: RootState, props: { id: string }) => Value;

/** A fact about a device. Without a value its label stands alone. */
export interface InformationRow {
  label: MessageDescriptor;
  getValue?: Read<Text | undefined>;
  /** Makes the label, where that depends on the device. */
  getLabel?: Read<MessageDescriptor>;
  /** Without this, the row always shows. */
  isShown?: Read<boolean>;
  /** "title" heads the rows that follow, "name" leads to the page on which the device is renamed. */
  kind?: "title" | "name" | "cameraFirmware";
}

const byWord: Readonly<Partial<Record<string, MessageDescriptor>>> = messages;
const orUnknown =
  (read: Read<string>): Read<Text> =>
  (state, props) =>
    read(state, props) || messages.unknown;
const ifFilled = (read: Read<string>) => ({
  getValue: read,
  isShown: (state: RootState, props: { id: string }) => read(state, props) !== "",
});

const title = (getValue: Read<Text>): InformationRow => ({ label: messages.name, getValue, kind: "title" });
const name = title(device.getDeviceName);
const firmware: InformationRow = {
  label: messages.firmwareVersion,
  getValue: device.getDeviceFirmwareVersion,
};
const status: InformationRow = {
  label: messages.connectedStatus,
  getValue: (state, props) =>
    device.getDeviceOnlineStatus(state, props) ? messages.connected : messages.offline,
};
const model: InformationRow = { label: messages.model, getValue: device.getDeviceModel };
const manufacturer: InformationRow = {
  label: messages.manufacturer,
  getValue: device.getDeviceManufacturer,
};

const runsOnBattery: Read<boolean> = (state, props) =>
  device.getDevicePowerSupplyType(state, props) === powerSourceTypes.BATTERY;
/** Devices write it in capitals or not. What the app has no word for stays as they tell it. */
const getPowerSource: Read<Text> = (state, props) => {
  const source = device.getDevicePowerSource(state, props).toUpperCase();
  return byWord[source] ?? source;
};
const power = (getValue: Read<Text | undefined>): InformationRow => ({
  label: messages.powerSource,
  getValue,
});
const reportedPower = power((state, props) => byWord[device.getDevicePowerSource(state, props)]);

const generic: InformationRow[] = [
  name,
  power((state, props) => (runsOnBattery(state, props) ? messages.BATTERY : getPowerSource(state, props))),
  status,
  firmware,
];

const hub: InformationRow[] = [
  name,
  {
    label: messages.internetConnection,
    getValue: (state, props) => byWord[device.getDeviceConnectionType(state, props)],
  },
  firmware,
  reportedPower,
  status,
  {
    label: messages.deviceUpTime,
    getLabel: (state, props) => ({
      ...messages.deviceUpTime,
      values: { device: device.getDeviceName(state, props) },
    }),
    getValue: (state, props) => describeUptime(device.getDeviceLastSeen(state, props)),
  },
  { label: messages.ipAddress, ...ifFilled(device.getDeviceIPAddress) },
  { label: messages.macAddress, ...ifFilled(device.getDeviceMacAddress) },
];

const hue: InformationRow[] = [
  name,
  manufacturer,
  {
    label: messages.ipAddress,
    getValue: (state) => device.getDeviceIPAddress(state, { id: device.getHueBridgeId(state) ?? "" }),
  },
  { label: messages.serialNumber, getValue: device.getDeviceSerialNumber },
  {
    label: messages.connectedDevices,
    getValue(state) {
      const connectedDevices = device.getConnectedDevices(state, { id: device.getHueBridgeId(state) ?? "" });
      return { ...messages.connectedDevicesNumber, values: { connectedDevices } };
    },
  },
];

const getShowReceiverInfo: Read<boolean> = (state, props) =>
  thermostatsWithReceivers.includes(device.getDeviceModel(state, props)) &&
  getBoilerModuleVersion(state, props) !== "";

const thermostat: InformationRow[] = [
  title(() => messages.thermostat),
  firmware,
  status,
  { ...title(() => messages.receiver), isShown: getShowReceiverInfo },
  { label: messages.firmwareVersion, getValue: getBoilerModuleVersion, isShown: getShowReceiverInfo },
];

const leakSensor: InformationRow[] = [
  name,
  firmware,
  { label: messages.manufacturerDeviceId, getValue: device.getDeviceManufacturerDeviceId },
];

const camera: InformationRow[] = [
  name,
  { label: messages.uuid, getValue: device.getDeviceSerialNumber },
  {
    label: messages.firmwareVersion,
    getValue: (state, props) => simplifyFirmwareVersion(device.getDeviceFirmwareVersion(state, props)),
    kind: "cameraFirmware",
  },
  model,
  { label: messages.macAddress, getValue: device.getDeviceMacAddress },
  { label: messages.ipAddress, getValue: device.getDeviceIPAddress },
  reportedPower,
  { label: messages.hardwareVersion, getValue: device.getDeviceHardwareVersion },
  status,
];

const valve: InformationRow[] = [
  title(() => messages.radiatorValve),
  power(getPowerSource),
  status,
  firmware,
  { label: messages.eui64, getValue: (state, props) => groupPairs(device.getDeviceEUI64(state, props)) },
];

const sirenLight: InformationRow[] = [
  name,
  firmware,
  status,
  power((state, props) =>
    runsOnBattery(state, props) ? messages.backupBattery : getPowerSource(state, props),
  ),
];

const boilerMonitor: InformationRow[] = [
  { ...name, isShown: (state, props) => !device.getIsHeatSageFull(state, props) },
  model,
  firmware,
  { label: messages.manufacturerDeviceId, getValue: device.getDeviceNativeIdentifier },
];

const charger: InformationRow[] = [
  { label: messages.name, getValue: device.getDeviceName, kind: "name" },
  { label: messages.chargerId, getValue: orUnknown(device.getDeviceSerialNumber) },
  { ...manufacturer, getValue: orUnknown(device.getDeviceManufacturer) },
  { ...model, getValue: orUnknown(device.getDeviceModel) },
  { ...firmware, getValue: orUnknown(getEvChargerFirmwareVersion) },
];

const rowsByType: Readonly<Partial<Record<string, InformationRow[]>>> = {
  ...Object.fromEntries(heatingTypes.map((type) => [type, thermostat])),
  [typeNames.HUB]: hub,
  [typeNames.QUENTA]: hub,
  [typeNames.LEAK_SENSOR]: leakSensor,
  [typeNames.CORVEL_CAMERA]: camera,
  [typeNames.TRV]: valve,
  [typeNames.TRV_CONTROL]: valve,
  [typeNames.EV_CHARGER]: charger,
};

/** What there is to know of a device, by its kind. The rows take the id of the device behind the given one. */
export function findInformationRows(state: RootState, { id }: { id: string }): InformationRow[] {
  const type = getType(state, { id });
  const linked = { id: getLinkedDeviceId(state, { id }) };
  if (getIsSirenLight(state, { id })) return sirenLight;
  if (type === typeNames.HUE_BRIDGE || device.getIsHueDevice(state, linked)) return hue;
  const hasOwnNumber =
    device.getIsHeatSageFull(state, linked) ||
    HEAT_SAGE_WIFI_MODELS.includes(device.getDeviceModel(state, linked));
  if (type === typeNames.HEAT_SAGE && hasOwnNumber) return boilerMonitor;
  return rowsByType[type] ?? generic;
}
