import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  about: openToLinks(async () => (await import("./about")).About),
  faq: openToLinks(async () => (await import("./faq")).FAQ),
  serviceStatus: openToLinks(async () => (await import("./service-status")).ServiceStatus),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
