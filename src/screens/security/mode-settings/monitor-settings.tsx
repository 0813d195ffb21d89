import { StyleSheet, View } from "react-native";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { TextWithBold } from "@/components/text/text-with-bold";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import {
  getAllCameraProductsInSecurity,
  getMonitoringCameraIdsLinkedToMode,
} from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextBold3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { CameraLine } from "./camera-line";
import { modeSettingsMessages as messages } from "./messages";

interface MonitorSettingsProps {
  mode: SecurityMode;
  hasPermission: boolean;
}

/** Which cameras record in a mode that keeps the alarm silent. */
export function MonitorSettings({ mode, hasPermission }: MonitorSettingsProps) {
  const monitoring = useStored(getMonitoringCameraIdsLinkedToMode, { mode });
  const cameras = useStored(getAllCameraProductsInSecurity);
  if (cameras.length === 0) {
    return (
      <View style={styles.text}>
        <TextRegular3>{messages.systemIsDisarmed}</TextRegular3>
      </View>
    );
  }
  return (
    <>
      <View style={styles.text}>
        <TextWithBold message={messages.chooseMonitor} baseText={TextRegular3} activeText={TextBold3} />
      </View>
      <CellSectionTitle>{formatMessage(messages.cameras, { cameraCount: cameras.length })}</CellSectionTitle>
      {cameras.map(({ id, name }) => (
        <CameraLine
          key={id}
          id={id}
          mode={mode}
          name={name}
          isMonitoring={monitoring.includes(id)}
          isEnabled={hasPermission}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  text: { paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
