import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  forgottenPassword: openToLinks(async () => (await import("./forgotten-password")).ForgottenPassword),
  resetPassword: openToLinks(async () => (await import("./reset-password")).ResetPassword),
  resetPasswordHsg: openToLinks(async () => (await import("./reset-password")).ResetPasswordHsg),
  changePassword: openToLinks(async () => (await import("./change-password")).ChangePassword),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
