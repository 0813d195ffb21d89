import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

/** They only show what they are given. */
const screens = defineScreens({
  actions: openToLinks(async () => (await import("./my-actions")).Actions),
  discoverActions: openToLinks(async () => (await import("./discover")).DiscoverActions),
  actionsTemplates: closedToLinks(async () => (await import("./templates")).ActionsTemplates),
  actionPreview: closedToLinks(async () => (await import("./preview")).ActionPreview),
  actionsCanvas: closedToLinks(async () => (await import("./editor/canvas")).ActionsCanvas),
  actionsCanvasCreate: closedToLinks(async () => (await import("./editor/canvas")).ActionsCanvas),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
