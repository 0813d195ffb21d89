import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  heatingScheduleAssistIntro: {
    isOpenToLinks: true,
    load: async () => (await import("./intro")).ScheduleAssistIntro,
  },
  heatingScheduleAssistCalculating: {
    isOpenToLinks: true,
    load: async () => (await import("./calculating")).ScheduleAssistCalculating,
  },
  heatingScheduleAssistResults: {
    isOpenToLinks: true,
    load: async () => (await import("./results")).ScheduleAssistResults,
  },
  heatingScheduleAssistError: {
    isOpenToLinks: true,
    load: async () => (await import("./error")).ScheduleAssistError,
  },
});
