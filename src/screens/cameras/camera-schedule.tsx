import { StyleSheet, View } from "react-native";
import { Closable } from "@/components/permissions/closable";
import { WidthContainer } from "@/components/screen/width-container";
import { CellToggle } from "@/parts/cameras/cell-toggle";
import { OnceKnown } from "@/parts/cameras/settings-page";
import { DisplaySchedule } from "@/parts/schedule/display-schedule";
import { ScheduleConnect } from "@/parts/schedule/schedule-connect";
import { messages } from "@/state/camera-events/messages";
import { getMonitoringClosedReason } from "@/state/cameras/closed-reason";
import { getScheduleEnabled } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { useStored } from "@/state/use-stored";

/** The week by which a camera watches. */
export function CameraSchedule({ id }: { id: string }) {
  const isOn = useStored(getScheduleEnabled, id) === true;
  const { updateCamera } = useUpdateCamera(id);
  return (
    <View style={styles.page}>
      <OnceKnown id={id} setting="mode">
        <WidthContainer>
          <Closable reason={useStored(getMonitoringClosedReason, id)} name={messages.monitoringSchedule}>
            <CellToggle
              text={messages.monitoringSchedule}
              qaName="monitoring-schedule"
              hasKeyline
              on={isOn}
              toggle={() => void updateCamera({ scheduleEnabled: !isOn })}
            />
          </Closable>
        </WidthContainer>
        <ScheduleConnect productId={id} trackingScreenId="camera.schedule" render={DisplaySchedule} />
      </OnceKnown>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, minHeight: 0 } });
