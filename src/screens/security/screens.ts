import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  security: { isOpenToLinks: true, load: async () => (await import("./dashboard")).SecurityDashboard },
  addNewLocation: {
    isOpenToLinks: false,
    load: async () => (await import("./add-location")).AddLocation,
  },
  securitySettings: {
    isOpenToLinks: true,
    load: async () => (await import("./security-settings")).SecuritySettings,
  },
  securityModeSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./mode-settings/security-mode-settings")).SecurityModeSettings,
  },
  modeSettings: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/mode-settings")).ModeSettings,
  },
  securityTriggers: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/security-triggers")).SecurityTriggers,
  },
  securityResponse: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/security-response")).SecurityResponse,
  },
  securityTwoStepTrigger: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/trigger-settings")).TriggerSettings,
  },
  securityMonitoring: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/monitoring")).Monitoring,
  },
  securityNotificationSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./mode-settings/notification-settings")).NotificationSettings,
  },
  securityGracePeriodSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./mode-settings/grace-period-settings")).GracePeriodSettings,
  },
  securityKeypadSosSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./mode-settings/keypad-sos-settings")).KeypadSosSettings,
  },
  securityDetailKeypadSosSettings: {
    isOpenToLinks: false,
    load: async () => (await import("./mode-settings/security-response")).DetailKeypadSosSettings,
  },
  securityReportDetail: {
    isOpenToLinks: false,
    load: async () => (await import("./report/report-detail")).ReportDetail,
  },
  sirenTamperDetectionSettings: {
    isOpenToLinks: false,
    load: async () => (await import("./siren/tamper-detection-settings")).TamperDetectionSettings,
  },
});
