/*
 * Registers the screens of the signed-out part, each with a loader that imports its module only
 * when called.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  login: closedToLinks(async () => (await import("./login-screen")).LoginScreen),
  mfaSMSVerificationCode: closedToLinks(async () => (await import("./verification-code")).SMSVerification),
  mfaEmailVerificationCode: closedToLinks(
    async () => (await import("./verification-code")).EmailVerification,
  ),
  createAccount: openToLinks(async () => (await import("./create-account")).CreateAccount),
  loginHelp: openToLinks(async () => (await import("./need-help")).NeedHelp),
});

export default screens;

/**
 * Merges the props of these screens into the shared interface. They are derived from the table, so
 * a new entry is typed without a change here.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
