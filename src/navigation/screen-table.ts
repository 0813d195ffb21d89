import type { ComponentType } from "react";
import { screenIds } from "./screen-ids";
import type { ScreenOptions } from "./stack-host";

// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type Screen = ComponentType<any> & { options?: ScreenOptions };
export type ScreenLoader = () => Promise<Screen>;

/** Every screen by its id. The loaders are the only way to a screen: its code loads when it is first shown. */
export const screens = new Map<string, ScreenLoader>([
  [screenIds.login, async () => (await import("@/screens/login/login-screen")).LoginScreen],
  [screenIds.postAuth, async () => (await import("@/screens/dashboard/dashboard")).Dashboard],
  [
    screenIds.dashboardHeatingControl,
    async () => (await import("@/screens/heating-control/heating-control")).HeatingControl,
  ],
  [
    screenIds.mfaSMSVerificationCode,
    async () => (await import("@/screens/login/verification-code")).SMSVerification,
  ],
  [
    screenIds.mfaEmailVerificationCode,
    async () => (await import("@/screens/login/verification-code")).EmailVerification,
  ],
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
]);
