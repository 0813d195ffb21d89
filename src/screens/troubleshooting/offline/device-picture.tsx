import { typeNames } from "@/nodes/profile";
import { DevicePicture } from "@/parts/device-settings/device-picture";

export interface ShownDevice {
  deviceType?: string;
  deviceModel?: string;
}

const byModel: Partial<Record<string, string>> = {
  QPX6: "thermostat-qpx6",
  QPX6b: "thermostat-qpx6",
  QPX2: "thermostat-qpx2",
  TAVIK1: "hub-tavik1",
  TAVIK2: "hub-tavik2",
};
const byType: Partial<Record<string, string>> = {
  [typeNames.QUENTA]: "hub-quenta",
  [typeNames.BOILER_MODULE]: "receiver",
};

/** The name of a device's picture: by its model, else by its type. */
export const getImageByDevice = ({ type = "", model = "" }: { type?: string; model?: string }) =>
  byModel[model] ?? byType[type] ?? "thermostat";

/** The device that a journey is about. */
export const JourneyPicture = ({ deviceType, deviceModel }: ShownDevice) => (
  <DevicePicture name={getImageByDevice({ type: deviceType, model: deviceModel })} size={160} />
);
