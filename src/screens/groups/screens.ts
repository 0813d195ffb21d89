import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  groups: { isOpenToLinks: true, load: async () => (await import("./groups")).Groups },
  groupsEdit: { isOpenToLinks: false, load: async () => (await import("./group-edit")).GroupEdit },
});
