import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  forgottenPassword: {
    isOpenToLinks: true,
    load: async () => (await import("./forgotten-password")).ForgottenPassword,
  },
  resetPassword: { isOpenToLinks: true, load: async () => (await import("./reset-password")).ResetPassword },
  resetPasswordHsg: {
    isOpenToLinks: true,
    load: async () => (await import("./reset-password")).ResetPasswordHsg,
  },
  changePassword: {
    isOpenToLinks: true,
    load: async () => (await import("./change-password")).ChangePassword,
  },
});
