import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  groups: openToLinks(async () => (await import("./groups")).Groups),
  groupsEdit: closedToLinks(async () => (await import("./group-edit")).GroupEdit),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
