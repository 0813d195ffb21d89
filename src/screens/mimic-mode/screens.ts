import { defineScreens } from "@/navigation/screen-table";

/** A link can't say which lights there are to choose from. */
export default defineScreens({
  bulbPicker: { isOpenToLinks: false, load: async () => (await import("./bulb-picker")).BulbPicker },
});
