import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  holidayMode: { isOpenToLinks: true, load: async () => (await import("./holiday-mode")).HolidayMode },
});
