import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const screens = defineScreens({
  // It can only be closed as a modal.
  replaceHub: closedToLinks(async () => (await import("./replace-hub")).ReplaceHub),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
