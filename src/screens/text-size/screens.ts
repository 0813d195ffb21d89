import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  textSize: { isOpenToLinks: true, load: async () => (await import("./text-size")).TextSize },
});
