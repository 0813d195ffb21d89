import * as CellText from "@/components/base-cell/text-layouts";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { getCameraThumbnailForId } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { modeSettingsMessages as messages } from "./messages";

interface CameraLineProps {
  id: string;
  mode: SecurityMode;
  name: string;
  isMonitoring: boolean;
  isTrigger?: boolean;
  /** A press leads to what the camera does in the mode. */
  isEnabled?: boolean;
}

/** A camera, and what it does in a mode. */
export function CameraLine(props: CameraLineProps) {
  const { id, mode, name, isMonitoring, isTrigger = false, isEnabled = false } = props;
  const thumbnail = useStored(getCameraThumbnailForId, { id });
  const recording = isMonitoring ? messages.monitoringOn : messages.monitoringOff;
  const open = () => void corvelNavigate.push(screenIds.securityMonitoring, { id, name, mode });
  return (
    <CellText.ThumbnailTitleSubIcon
      source={thumbnail ?? ""}
      title={name}
      subtitle={isTrigger ? messages.monitoringAndTrigger : recording}
      keyline="BLANK"
      icon2={isEnabled ? "FORWARD" : undefined}
      onPress={isEnabled ? open : undefined}
    />
  );
}
