import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  heatingHistory: openToLinks(async () => (await import("./heating-history")).HeatingHistory),
  heatingHistoryMultizone: openToLinks(
    async () => (await import("./multizone/heating-history-multizone")).HeatingHistoryMultizone,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
