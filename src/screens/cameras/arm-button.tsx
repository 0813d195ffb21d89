import { memo } from "react";
import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Closable } from "@/components/permissions/closable";
import { Icon } from "@/icons/icon";
import { messages } from "@/parts/cameras/messages";
import { useForCustomers } from "@/state/audio-hub/use-for-customers";
import { messages as cameraMessages } from "@/state/camera-events/messages";
import { getMonitoringClosedReason } from "@/state/cameras/closed-reason";
import { getCameraMode, getIsCameraArmed } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { cameraModes } from "@/state/schedules/variations";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";

interface ArmButtonProps {
  id: string;
  /** Called before the camera is told to look no more. */
  onCameraDisarm: () => void;
}

/** Nobody can turn what they don't know. */
const getReason = (state: RootState, id: string) =>
  getMonitoringClosedReason(state, id) ??
  (getCameraMode(state, id) === undefined ? messages.monitoringUnknown : undefined);

/** Tells a camera to watch, or not to. */
export const ArmButton = memo(({ id, onCameraDisarm }: ArmButtonProps) => {
  const { updateCamera } = useUpdateCamera(id);
  const forCustomers = useForCustomers();
  const isOnline = useStored(getDeviceOnlineStatus, { id });
  const isArmed = useStored(getIsCameraArmed, id);
  const toggle = () =>
    forCustomers(() => {
      if (isArmed) onCameraDisarm();
      void updateCamera({ mode: isArmed ? cameraModes.PRIVACY : cameraModes.ARMED });
    });
  return (
    <Closable reason={useStored(getReason, id)} name={cameraMessages.cameraMonitoring}>
      <Touchable
        a11y={{
          label: cameraMessages.cameraMonitoring,
          hint: isArmed ? a11yMessages.a11yDisarm : a11yMessages.a11yArm,
          role: "button",
          accessibilityState: { selected: isArmed },
          forceUpdate: false,
        }}
        qa={["arm-button"]}
        onPress={toggle}
        style={styles.button}
      >
        <Icon type={isOnline && isArmed ? "MONITORING_ON" : "MONITORING_OFF"} />
      </Touchable>
    </Closable>
  );
});

const styles = StyleSheet.create({
  button: { width: size.ss10, height: size.ss10, alignItems: "center", justifyContent: "center" },
});
