import type { SecurityMode } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import {
  getMonitoringCameraIdsLinkedToMode,
  type SecurityDevice,
  type SecurityZones,
} from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { CameraLine } from "./camera-line";
import { ProductLine } from "./product-line";

interface ActivitySectionProps {
  mode: SecurityMode;
  zone: string;
  devicesGroupedByZones: SecurityZones;
  addTrigger: (device: SecurityDevice) => void;
  removeTrigger: (device: SecurityDevice) => void;
}

/** What can trigger the alarm at one place of the home. */
export function ActivitySection(props: ActivitySectionProps) {
  const { mode, zone, devicesGroupedByZones, addTrigger, removeTrigger } = props;
  const monitoring = useStored(getMonitoringCameraIdsLinkedToMode, { mode });
  return devicesGroupedByZones
    .get(zone)
    ?.map((device) =>
      device.type === typeNames.CORVEL_CAMERA ? (
        <CameraLine
          key={device.id}
          id={device.id}
          mode={mode}
          name={device.name}
          isTrigger={device.isLinked}
          isMonitoring={monitoring.includes(device.id)}
          isEnabled
        />
      ) : (
        <ProductLine
          key={device.id}
          securityDevice={device}
          onAddAction={addTrigger}
          onRemoveAction={removeTrigger}
        />
      ),
    );
}
