import { defineScreens, type Screen } from "@/navigation/screen-table";

/** They only show what they are given. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  actions: { isOpenToLinks: true, load: async () => (await import("./my-actions")).Actions },
  discoverActions: { isOpenToLinks: true, load: async () => (await import("./discover")).DiscoverActions },
  actionsTemplates: page(async () => (await import("./templates")).ActionsTemplates),
  actionPreview: page(async () => (await import("./preview")).ActionPreview),
  actionsCanvas: page(async () => (await import("./editor/canvas")).ActionsCanvas),
  actionsCanvasCreate: page(async () => (await import("./editor/canvas")).ActionsCanvas),
});
