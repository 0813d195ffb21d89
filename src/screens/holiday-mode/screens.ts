import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  holidayMode: openToLinks(async () => (await import("./holiday-mode")).HolidayMode),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
