import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  // It can only be closed as a modal.
  replaceHub: { isOpenToLinks: false, load: async () => (await import("./replace-hub")).ReplaceHub },
});
