import { DeviceOffline, ProductOffline } from "@/parts/support/device-offline";

/** The boiler monitor's steps stand beside those of all other devices. */
export const HeatSageDeviceOffline = DeviceOffline;
export const HeatSageProductOffline = ProductOffline;
