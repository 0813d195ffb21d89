import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  enterPin: { isOpenToLinks: false, load: async () => (await import("./enter-pin")).EnterPin },
  forgotPin: { isOpenToLinks: true, load: async () => (await import("./forgot-pin")).ForgotPin },
  pinLockSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./pin-lock-settings")).PinLockSettings,
  },
  changePin: { isOpenToLinks: true, load: async () => (await import("./change-pin")).ChangePin },
});
