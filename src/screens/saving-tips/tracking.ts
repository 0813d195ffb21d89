// For the analytics.

export const SAVING_TIPS = "heating.cost-tracker-MST";
export const SCHEDULE_TIP = "heating.cost-tracker.schedule";
export const TEMPERATURE_TIP = "heating.cost-tracker.temperature";
/**
 * Spread into TipFeedback as its props; as const keeps the event names literal.
 */
export const answers = { yesEvent: "tipHelpful", noEvent: "tipNotHelpful" } as const;
