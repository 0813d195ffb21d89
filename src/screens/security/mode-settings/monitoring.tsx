import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { MultiLine } from "@/components/base-cell/toggle-cells";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import {
  addMonitoringCamera,
  addSecurityTrigger,
  removeMonitoringCamera,
  removeSecurityTrigger,
} from "@/state/security/settings-actions";
import {
  getMonitoringCameraIdsLinkedToMode,
  getTriggerDeviceIdsLinkedToMode,
} from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { findModeObject } from "../modes";
import { AlarmPage } from "./alarm-page";
import { monitoringMessages as messages } from "./messages";
import { useEditRight } from "./use-edit-right";

interface MonitoringProps {
  id: string;
  name: string;
  mode: SecurityMode;
}

/** What one camera does in one mode. */
export function Monitoring({ id, name, mode }: MonitoringProps) {
  const dispatch = useDispatch();
  const isRecording = useStored(getMonitoringCameraIdsLinkedToMode, { mode }).includes(id);
  const isTrigger = useStored(getTriggerDeviceIdsLinkedToMode, { mode }).includes(id);
  const { guard, style } = useEditRight(mode);
  const { isVisible, open, close } = useModalVisible(false);
  const modeName = findModeObject(mode).message;
  const toggleRecording = guard(() => {
    if (isRecording) open();
    else dispatch(addMonitoringCamera({ id, mode }));
  });
  // A camera that triggers the alarm records, too.
  const toggleTrigger = guard(() =>
    dispatch((isTrigger ? removeSecurityTrigger : addSecurityTrigger)({ id, mode })),
  );
  const stop = () => {
    close();
    dispatch(removeMonitoringCamera({ id, mode, removeTrigger: isTrigger }));
  };
  return (
    <AlarmPage title={name} subtitle={modeName}>
      <View style={[styles.rows, style]}>
        <MultiLine
          title={messages.record}
          body={messages.recordBody}
          isActive={isRecording}
          onPress={toggleRecording}
          qaName="security.monitoring.record"
        />
        {mode !== SECURITY_MODES.home && (
          <MultiLine
            title={messages.trigger}
            body={messages.triggerBody}
            isActive={isTrigger}
            onPress={toggleTrigger}
            qaName="security.monitoring.trigger"
          />
        )}
      </View>
      <ActionSheet
        isModalVisible={isVisible}
        title={messages.stopTitle}
        content={[
          formatMessage(messages.stop, { name, mode: formatMessage(modeName) }),
          ...(isTrigger ? [messages.stopTrigger] : []),
        ]}
        buttons={[{ title: messages.stopConfirm, action: stop, Component: Button.Destructive }]}
        onClose={close}
      />
    </AlarmPage>
  );
}

const styles = StyleSheet.create({ rows: { paddingTop: size.ss4 } });
