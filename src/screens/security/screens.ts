import {
  closedToLinks,
  defineScreens,
  openToLinks,
  type Screen,
  type ScreenLoader,
} from "@/navigation/screen-table";
import { withFeature } from "@/state/with-feature";

/** For the pages by which people come to the settings. */
const withSecurity = <Shown extends Screen>(load: ScreenLoader<Shown>) =>
  withFeature(() => import("@/state/security/on-demand"), load);

const screens = defineScreens({
  security: openToLinks(async () => (await import("./dashboard")).SecurityDashboard),
  addNewLocation: closedToLinks(async () => (await import("./add-location")).AddLocation),
  securitySettings: openToLinks(
    withSecurity(async () => (await import("./security-settings")).SecuritySettings),
  ),
  securityModeSettings: openToLinks(
    withSecurity(async () => (await import("./mode-settings/security-mode-settings")).SecurityModeSettings),
  ),
  modeSettings: closedToLinks(
    withSecurity(async () => (await import("./mode-settings/mode-settings")).ModeSettings),
  ),
  securityTriggers: closedToLinks(
    async () => (await import("./mode-settings/security-triggers")).SecurityTriggers,
  ),
  securityResponse: closedToLinks(
    async () => (await import("./mode-settings/security-response")).SecurityResponse,
  ),
  securityTwoStepTrigger: closedToLinks(
    async () => (await import("./mode-settings/trigger-settings")).TriggerSettings,
  ),
  securityMonitoring: closedToLinks(async () => (await import("./mode-settings/monitoring")).Monitoring),
  securityNotificationSettings: openToLinks(
    withSecurity(async () => (await import("./mode-settings/notification-settings")).NotificationSettings),
  ),
  securityGracePeriodSettings: openToLinks(
    withSecurity(async () => (await import("./mode-settings/grace-period-settings")).GracePeriodSettings),
  ),
  securityKeypadSosSettings: openToLinks(
    withSecurity(async () => (await import("./mode-settings/keypad-sos-settings")).KeypadSosSettings),
  ),
  securityDetailKeypadSosSettings: closedToLinks(
    async () => (await import("./mode-settings/security-response")).DetailKeypadSosSettings,
  ),
  securityReportDetail: closedToLinks(async () => (await import("./report/report-detail")).ReportDetail),
  sirenTamperDetectionSettings: closedToLinks(
    async () => (await import("./siren/tamper-detection-settings")).TamperDetectionSettings,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
