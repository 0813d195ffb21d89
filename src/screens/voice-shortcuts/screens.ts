import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  actionAddToSiri: { isOpenToLinks: false, load: async () => (await import("./add-to-siri")).AddToSiri },
});
