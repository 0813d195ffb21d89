import { DevicePicture } from "@/parts/device-settings/device-picture";

/** The bridge, which all pages of the journey are about. */
export const picture = <DevicePicture name="hue-bridge" />;
