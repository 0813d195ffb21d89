import { deviceImageName } from "@/parts/device-settings/device-image-name";
import { Arrow, Device, Drawing } from "@/parts/install/drawings";
import type { DeviceKind } from "@/state/install-security/vocabulary";

const nameOf = ({ journeyType, model }: DeviceKind) => deviceImageName(journeyType, model);

/** The device of a journey. */
export const getDeviceImages = (kind: DeviceKind) => (
  <Drawing>
    <Device name={nameOf(kind)} />
  </Drawing>
);

/** The same beside the audio hub with which it has paired. */
export const getDeviceQuentaImages = (kind: DeviceKind) => (
  <Drawing>
    <Device name={nameOf(kind)} x={30} scale={0.5} />
    <Arrow scale={0.7} />
    <Device name="hub-quenta" x={92} scale={0.5} />
  </Drawing>
);
