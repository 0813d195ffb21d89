import type { Device } from "./device";

/** Devices that have a connection of their own. No hub serves them. */
export const hubless = (...devices: Device[]): Device[] =>
  devices.map((device) => ({ ...device, isHubless: true }));
