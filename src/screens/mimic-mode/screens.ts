import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link can't say which lights there are to choose from. */
const screens = defineScreens({
  bulbPicker: closedToLinks(async () => (await import("./bulb-picker")).BulbPicker),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
