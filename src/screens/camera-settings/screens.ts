import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  timezonePicker: {
    isOpenToLinks: false,
    load: async () => (await import("./timezone-picker")).TimezonePicker,
  },
});
