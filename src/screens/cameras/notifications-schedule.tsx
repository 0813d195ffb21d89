import { Alert } from "@/components/alert/alert";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CellToggle } from "@/parts/cameras/cell-toggle";
import { scheduleMessages } from "@/parts/cameras/schedule-messages";
import { OnceKnown } from "@/parts/cameras/settings-page";
import { CameraNotificationsSchedule } from "@/parts/schedule/editors";
import { ScheduleConnect } from "@/parts/schedule/schedule-connect";
import { messages } from "@/state/camera-events/messages";
import { getNotificationScheduleEnabled } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { cameraNotificationScheduleProperty } from "@/state/schedules/variations";
import { useStored } from "@/state/use-stored";

/** The week by which the user hears of what a camera notices. */
export function CorvelCameraNotificationsSchedule({ productId }: { productId: string }) {
  const isOn = useStored(getNotificationScheduleEnabled, productId) === true;
  const { updateCamera } = useUpdateCamera(productId);
  return (
    <Container>
      <Header id={productId} title={scheduleMessages.cameraScheduleTitle} hideSettings a11yFocusOnTitle />
      <ResponsiveContainer before={<Alert />}>
        <OnceKnown id={productId} setting="mode">
          <WidthContainer>
            <Closable reason={useStored(getClosedReason, productId)} name={messages.notificationSchedule}>
              <CellToggle
                text={messages.notificationSchedule}
                qaName="monitoring-schedule"
                hasKeyline
                on={isOn}
                toggle={() => void updateCamera({ notificationScheduleEnabled: !isOn })}
              />
            </Closable>
          </WidthContainer>
          <ScheduleConnect
            productId={productId}
            scheduleKey={cameraNotificationScheduleProperty}
            trackingScreenId="camera.notifications-schedule"
            render={CameraNotificationsSchedule}
          />
        </OnceKnown>
      </ResponsiveContainer>
    </Container>
  );
}
