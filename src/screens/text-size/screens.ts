import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  textSize: openToLinks(async () => (await import("./text-size")).TextSize),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
