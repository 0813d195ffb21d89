import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  login: { isOpenToLinks: false, load: async () => (await import("./login-screen")).LoginScreen },
  mfaSMSVerificationCode: {
    isOpenToLinks: false,
    load: async () => (await import("./verification-code")).SMSVerification,
  },
  mfaEmailVerificationCode: {
    isOpenToLinks: false,
    load: async () => (await import("./verification-code")).EmailVerification,
  },
  createAccount: { isOpenToLinks: true, load: async () => (await import("./create-account")).CreateAccount },
  loginHelp: { isOpenToLinks: true, load: async () => (await import("./need-help")).NeedHelp },
});
