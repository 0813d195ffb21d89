import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  corvelDevicesSubtitle: {
    id: "manage-devices-list.corvel-devices-subtitle",
    defaultMessage: "Corvel Devices",
  },
  partnerDevicesSubtitle: {
    id: "manage-devices-list.partner-devices-subtitle",
    defaultMessage: "Works With",
  },
  title: { id: "devices.title", defaultMessage: "Manage devices" },
  devicesTabTitle: { id: "device-grouping.devices.title", defaultMessage: "Devices" },
  connected: { id: "device.connected", defaultMessage: "Connected" },
  offline: { id: "device.offline", defaultMessage: "Offline" },
  manage: { id: "manage-devices.manage", defaultMessage: "Manage" },
  instabug: { id: "manage-devices.instabug", defaultMessage: "Instabug" },
  noDevicesTitle: { id: "manage-devices-list.no-devices-title", defaultMessage: "No devices yet" },
  noDevicesSubtitle: {
    id: "manage-devices-list.no-devices-subtitle",
    defaultMessage: "To install your first device go to install devices via the menu.",
  },
  requiresCalibration: {
    id: "manage-devices-list.requires-calibration",
    defaultMessage: "Requires calibration",
  },
  calibrating: { id: "manage-devices-list.calibrating", defaultMessage: "Calibrating" },
});
