import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  geolocationHelp: closedToLinks(async () => (await import("./help")).GeolocationHelp),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
