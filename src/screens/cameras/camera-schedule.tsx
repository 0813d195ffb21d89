import { StyleSheet, View } from "react-native";
import { WidthContainer } from "@/components/screen/width-container";
import { SettingToggle } from "@/parts/cameras/setting-controls";
import { OnceKnown } from "@/parts/cameras/settings-page";
import { DisplaySchedule } from "@/parts/schedule/display-schedule";
import { ScheduleConnect } from "@/parts/schedule/schedule-connect";
import { messages } from "@/state/camera-events/messages";
import { getMonitoringClosedReason } from "@/state/cameras/closed-reason";

/** The week by which a camera watches. */
export const CameraSchedule = ({ id }: { id: string }) => (
  <View style={styles.page}>
    <OnceKnown id={id} setting="mode">
      <WidthContainer>
        <SettingToggle
          id={id}
          setting="scheduleEnabled"
          text={messages.monitoringSchedule}
          getReason={getMonitoringClosedReason}
          qaName="monitoring-schedule"
        />
      </WidthContainer>
      <ScheduleConnect productId={id} trackingScreenId="camera.schedule" render={DisplaySchedule} />
    </OnceKnown>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, minHeight: 0 } });
