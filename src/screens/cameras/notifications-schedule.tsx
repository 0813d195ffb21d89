import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { scheduleMessages } from "@/parts/cameras/schedule-messages";
import { SettingToggle } from "@/parts/cameras/setting-controls";
import { OnceKnown } from "@/parts/cameras/settings-page";
import { CameraNotificationsSchedule } from "@/parts/schedule/editors";
import { ScheduleConnect } from "@/parts/schedule/schedule-connect";
import { messages } from "@/state/camera-events/messages";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { cameraNotificationScheduleProperty } from "@/state/schedules/variations";

/** The week by which the user hears of what a camera notices. */
export const CorvelCameraNotificationsSchedule = ({ productId }: { productId: string }) => (
  <Container>
    <Header id={productId} title={scheduleMessages.cameraScheduleTitle} hideSettings a11yFocusOnTitle />
    <ResponsiveContainer before={<Alert />}>
      <OnceKnown id={productId} setting="mode">
        <WidthContainer>
          <SettingToggle
            id={productId}
            setting="notificationScheduleEnabled"
            text={messages.notificationSchedule}
            getReason={getClosedReason}
            qaName="monitoring-schedule"
          />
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
