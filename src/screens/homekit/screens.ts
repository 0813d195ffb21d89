import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  homekit: closedToLinks(async () => (await import("./homekit")).HomeKit),
  homekitHomes: closedToLinks(async () => (await import("./homes")).HomeKitHomes),
  homekitPaired: closedToLinks(async () => (await import("./paired")).HomeKitPaired),
  homekitUnlink: closedToLinks(async () => (await import("./unlink")).HomeKitUnlink),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
