import { defineScreens } from "@/navigation/screen-table";

/** All of them are about a product, which a link doesn't name. */
export default defineScreens({
  heatingScheduleAssistIntro: {
    isOpenToLinks: false,
    load: async () => (await import("./intro")).ScheduleAssistIntro,
  },
  heatingScheduleAssistCalculating: {
    isOpenToLinks: false,
    load: async () => (await import("./calculating")).ScheduleAssistCalculating,
  },
  heatingScheduleAssistResults: {
    isOpenToLinks: false,
    load: async () => (await import("./results")).ScheduleAssistResults,
  },
  heatingScheduleAssistError: {
    isOpenToLinks: false,
    load: async () => (await import("./error")).ScheduleAssistError,
  },
});
