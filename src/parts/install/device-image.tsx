import { deviceImageName } from "@/parts/device-settings/device-image-name";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import type { DeviceGroup } from "./device-groups";

type Kind = Pick<DeviceGroup, "type" | "model" | "modelVariant" | "countryCode">;

/** The same picture of a device as in its settings. */
export const deviceImage = ({ type, model, modelVariant, countryCode }: Kind, size?: number) => (
  <DevicePicture name={deviceImageName(type, model, modelVariant, countryCode)} size={size} />
);
