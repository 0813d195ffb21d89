/*
 * Maps the `myHome` screen to a dynamic import and adds its props to `ScreenProps`.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  myHome: openToLinks(async () => (await import("./my-home")).MyHome),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
