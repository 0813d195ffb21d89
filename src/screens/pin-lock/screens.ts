import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  enterPin: closedToLinks(async () => (await import("./enter-pin")).EnterPin),
  forgotPin: openToLinks(async () => (await import("./forgot-pin")).ForgotPin),
  pinLockSettings: openToLinks(async () => (await import("./pin-lock-settings")).PinLockSettings),
  changePin: openToLinks(async () => (await import("./change-pin")).ChangePin),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
