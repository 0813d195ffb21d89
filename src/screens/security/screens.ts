import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  security: openToLinks(async () => (await import("./dashboard")).SecurityDashboard),
  addNewLocation: closedToLinks(async () => (await import("./add-location")).AddLocation),
  securitySettings: openToLinks(async () => (await import("./security-settings")).SecuritySettings),
  securityModeSettings: openToLinks(
    async () => (await import("./mode-settings/security-mode-settings")).SecurityModeSettings,
  ),
  modeSettings: closedToLinks(async () => (await import("./mode-settings/mode-settings")).ModeSettings),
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
    async () => (await import("./mode-settings/notification-settings")).NotificationSettings,
  ),
  securityGracePeriodSettings: openToLinks(
    async () => (await import("./mode-settings/grace-period-settings")).GracePeriodSettings,
  ),
  securityKeypadSosSettings: openToLinks(
    async () => (await import("./mode-settings/keypad-sos-settings")).KeypadSosSettings,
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
