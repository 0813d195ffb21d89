import { defineMessages } from "@/texts/messages";

export const informationMessages = defineMessages({
  name: { id: "device-information.name", defaultMessage: "Name" },
  connectedStatus: { id: "device-information.status", defaultMessage: "Status" },
  connected: { id: "device-information.connected", defaultMessage: "Connected" },
  offline: { id: "device-information.offline", defaultMessage: "Offline" },
  firmwareVersion: { id: "device-information.firmware-version", defaultMessage: "Firmware version" },
  ipAddress: { id: "device-information.ip-address", defaultMessage: "IP address" },
  macAddress: { id: "device-information.mac-address", defaultMessage: "MAC address" },
  manufacturerDeviceId: { id: "device-information.manufacturer-device-id", defaultMessage: "Device ID" },
  eui64: { id: "device-information.eui64", defaultMessage: "EUI-64" },
  model: { id: "device-information.model", defaultMessage: "Model" },
  powerSource: { id: "device-information.power-source", defaultMessage: "Power source" },
  internetConnection: {
    id: "device-information.internet-connection",
    defaultMessage: "Internet connection",
  },
  deviceUpTime: { id: "device-information.uptime", defaultMessage: "{device} has been running for" },
  manufacturer: { id: "device-information.manufacturer", defaultMessage: "Manufacturer" },
  serialNumber: { id: "device-information.serial-number", defaultMessage: "Serial number" },
  connectedDevices: { id: "device-information.connected-devices", defaultMessage: "Connected devices" },
  connectedDevicesNumber: {
    id: "device-information.connected-devices-number",
    defaultMessage: "{connectedDevices, plural, one {# device} other {# devices}}",
  },
  thermostat: { id: "device-information.thermostat", defaultMessage: "Thermostat" },
  receiver: { id: "device-information.receiver", defaultMessage: "Receiver" },
  uuid: { id: "device-information.uuid", defaultMessage: "Serial number" },
  hardwareVersion: { id: "device-information.hardware-version", defaultMessage: "Hardware version" },
  backupBattery: { id: "device-information.backup-battery", defaultMessage: "Backup battery" },
  chargerId: { id: "device-information.charger-id", defaultMessage: "Charger ID" },
  secureCharging: { id: "device-information.secure-charging", defaultMessage: "Secure charging" },
  secureChargingDetail: {
    id: "device-information.secure-charging-detail",
    defaultMessage: "A car that is plugged in only charges once you approve it in the app.",
  },
  unknown: { id: "device-information.unknown", defaultMessage: "Unknown" },
  radiatorValve: { id: "device-information.radiator-valve", defaultMessage: "Radiator valve" },
  // What hubs and cameras report, by their own words.
  wifi: { id: "device-information.wifi", defaultMessage: "Wi-Fi" },
  wired: { id: "device-information.wired", defaultMessage: "Cable" },
  MAINS: { id: "device-information.mains", defaultMessage: "Mains" },
  BATTERY: { id: "device-information.battery", defaultMessage: "Battery" },
});

/** For how long something has been running. What is zero leaves an empty line. */
export const timespanMessages = defineMessages({
  timespan: {
    id: "device-information.timespan",
    defaultMessage:
      "{days, plural, =0 {} one {# day} other {# days}}\n{hours, plural, =0 {} one {# hour} other {# hours}}\n{minutes, plural, =0 {} one {# minute} other {# minutes}}",
  },
});

/** The update of a camera's firmware. */
export const firmwareMessages = defineMessages({
  update: { id: "general.update", defaultMessage: "Update" },
  updating: { id: "camera.settings.firmware.update.updating", defaultMessage: "Updating" },
  confirmDialogTitle: { id: "camera.settings.firmware.update.title", defaultMessage: "Firmware update" },
  confirmDialogDescription: {
    id: "camera.settings.firmware.update.description",
    defaultMessage:
      "This can take up to 5 minutes. You can still use your device, but you may notice a reboot.",
  },
  confirmDialogUpdateButton: {
    id: "camera.settings.firmware.update.update-button",
    defaultMessage: "Update",
  },
  confirmDialogNotNowButton: {
    id: "camera.settings.firmware.update.not-now-button",
    defaultMessage: "Not now",
  },
});
