// For the analytics.

export const trackingScreens = { SCHEDULE_ASSIST_RESULTS_SCREEN_ID: "ScheduleAssistMainPage" } as const;
export const trackingEvents = {
  TAP_SCHEDULE_ASSIST_CARD: "tapScheduleAssistCard",
  QUIT_SCHEDULE_ASSIST_RESULTS: "ScheduleAssistQuit",
  APPLY_SCHEDULE_ASSIST_RESULTS: "ScheduleAssistApply",
} as const;
