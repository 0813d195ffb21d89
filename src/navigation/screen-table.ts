import type { ComponentType } from "react";
import { screenIds } from "./screen-ids";
import type { ScreenOptions } from "./stack-host";

// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type Screen = ComponentType<any> & { options?: ScreenOptions };
export type ScreenLoader = () => Promise<Screen>;

const loadUnavailablePage: ScreenLoader = async () =>
  (await import("@/screens/unavailable/unavailable-page")).UnavailablePage;

const loadProductPage: ScreenLoader = async () =>
  (await import("@/screens/unavailable/product-page")).ProductPage;

/** Other screens lead to these, which the app doesn't have yet. */
const unavailableScreens = [
  screenIds.dashboardCad,
  screenIds.dashboardCamera,
  screenIds.dashboardContactSensor,
  screenIds.dashboardEVCharger,
  screenIds.dashboardHeatPump,
  screenIds.dashboardHeatSage,
  screenIds.dashboardHeatSageFull,
  screenIds.dashboardLeakSensor,
  screenIds.dashboardMixergy,
  screenIds.dashboardMotionSensor,
  screenIds.dashboardQuenta,
  screenIds.faq,
  screenIds.installDevices,
  screenIds.troubleshootingHeatingOrHubOffline,
  screenIds.trvTroubleshooting,
];

/** Every screen by its id. The loaders are the only way to a screen: its code loads when it is first shown. */
export const screens = new Map<string, ScreenLoader>([
  [screenIds.login, async () => (await import("@/screens/login/login-screen")).LoginScreen],
  [screenIds.postAuth, async () => (await import("@/screens/dashboard/dashboard")).PostAuth],
  [
    screenIds.dashboardEvolution,
    async () => (await import("@/screens/dashboard-evolution/dashboard-evolution")).DashboardEvolution,
  ],
  [
    screenIds.dashboardHeatingControl,
    async () => (await import("@/screens/heating-control/heating-control")).HeatingControl,
  ],
  [
    screenIds.dashboardHotWaterControl,
    async () => (await import("@/screens/hot-water-control/hot-water-control")).HotWaterControl,
  ],
  [
    screenIds.heatingSettings,
    async () => (await import("@/screens/heating-control/heating-settings")).HeatingSettings,
  ],
  [
    screenIds.heatingAutoboostSetting,
    async () => (await import("@/screens/heating-control/heating-autoboost-setting")).HeatingAutoboostSetting,
  ],
  [screenIds.offline, async () => (await import("@/screens/heating-control/device-offline")).DeviceOffline],
  [
    screenIds.secondarySettings,
    async () => (await import("@/screens/heating-control/trv-autoboost-setting")).TrvAutoboostSetting,
  ],
  [
    screenIds.mfaSMSVerificationCode,
    async () => (await import("@/screens/login/verification-code")).SMSVerification,
  ],
  [
    screenIds.mfaEmailVerificationCode,
    async () => (await import("@/screens/login/verification-code")).EmailVerification,
  ],
  [screenIds.createAccount, async () => (await import("@/screens/login/create-account")).CreateAccount],
  [screenIds.loginHelp, async () => (await import("@/screens/login/need-help")).NeedHelp],
  [
    screenIds.forgottenPassword,
    async () => (await import("@/screens/password/forgotten-password")).ForgottenPassword,
  ],
  [screenIds.resetPassword, async () => (await import("@/screens/password/reset-password")).ResetPassword],
  [
    screenIds.resetPasswordHsg,
    async () => (await import("@/screens/password/reset-password")).ResetPasswordHsg,
  ],
  [screenIds.changePassword, async () => (await import("@/screens/password/change-password")).ChangePassword],
  [screenIds.accountDetails, async () => (await import("@/screens/account/account-details")).AccountDetails],
  [
    screenIds.accountSecurity,
    async () => (await import("@/screens/account/account-security")).AccountSecurity,
  ],
  [screenIds.accountEditEmail, async () => (await import("@/screens/account/edit-contact")).EditEmail],
  [screenIds.accountEditNumber, async () => (await import("@/screens/account/edit-contact")).EditNumber],
  [
    screenIds.editDetailsVerificationCode,
    async () =>
      (await import("@/screens/account/edit-details-verification-code")).EditDetailsVerificationCode,
  ],
  [screenIds.accountVerifyNumber, async () => (await import("@/screens/account/verify-number")).VerifyNumber],
  [screenIds.enterPin, async () => (await import("@/screens/pin-lock/enter-pin")).EnterPin],
  [screenIds.forgotPin, async () => (await import("@/screens/pin-lock/forgot-pin")).ForgotPin],
  [
    screenIds.pinLockSettings,
    async () => (await import("@/screens/pin-lock/pin-lock-settings")).PinLockSettings,
  ],
  [screenIds.changePin, async () => (await import("@/screens/pin-lock/change-pin")).ChangePin],
  [
    screenIds.channelStatus,
    async () => (await import("@/screens/channel-status/websocket-screen")).WebsocketScreen,
  ],
  [screenIds.loadingData, async () => (await import("@/screens/loading/loading-data")).LoadingDataScreen],
  [screenIds.webView, async () => (await import("@/screens/web-view/web-view")).WebView],
  [screenIds.youtubeModal, async () => (await import("@/screens/web-view/youtube")).Youtube],
  [screenIds.accountMenu, async () => (await import("@/screens/menus/account-menu")).AccountMenu],
  [
    screenIds.appSettingsMenu,
    async () => (await import("@/screens/menus/app-settings-menu")).AppSettingsMenu,
  ],
  [screenIds.helpMenu, async () => (await import("@/screens/menus/help-menu")).HelpMenu],
  [
    screenIds.securityHelpMenu,
    async () => (await import("@/screens/menus/security-help-menu")).SecurityHelpMenu,
  ],
  [
    screenIds.voiceAssistants,
    async () => (await import("@/screens/menus/voice-assistants")).SetupVoiceAssistant,
  ],
  [screenIds.security, async () => (await import("@/screens/security/dashboard")).SecurityDashboard],
  [
    screenIds.securitySettings,
    async () => (await import("@/screens/security/security-settings")).SecuritySettings,
  ],
  [screenIds.betaLabs, async () => (await import("@/screens/beta-labs/beta-labs")).BetaLabs],
  [screenIds.textSize, async () => (await import("@/screens/text-size/text-size")).TextSize],
  [screenIds.holidayMode, async () => (await import("@/screens/holiday-mode/holiday-mode")).HolidayMode],
  [
    screenIds.heatingScheduleAssistIntro,
    async () => (await import("@/screens/schedule-assist/intro")).ScheduleAssistIntro,
  ],
  [
    screenIds.heatingScheduleAssistCalculating,
    async () => (await import("@/screens/schedule-assist/calculating")).ScheduleAssistCalculating,
  ],
  [
    screenIds.heatingScheduleAssistResults,
    async () => (await import("@/screens/schedule-assist/results")).ScheduleAssistResults,
  ],
  [
    screenIds.heatingScheduleAssistError,
    async () => (await import("@/screens/schedule-assist/error")).ScheduleAssistError,
  ],
  [screenIds.dashboardActivePlugControl, loadProductPage],
  [screenIds.dashboardBulbs, loadProductPage],
  [screenIds.dashboardTRV, loadProductPage],
  ...unavailableScreens.map((id) => [id, loadUnavailablePage] as const),
]);
