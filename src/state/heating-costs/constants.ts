/** Of how many months the costs are asked for at once. */
export const MONTHS_TO_REQUEST = 36;

/** What a load ends with that has taken too long. */
export const TIMED_OUT_ERROR = "TIMED_OUT_ERROR";

/** What notifications tell of a budget. */
export const pushNotificationTypes = {
  HCT_STATUS_OVER_BUDGET: "HCT_STATUS_OVER_BUDGET",
  HCT_STATUS_UNDER_BUDGET: "HCT_STATUS_UNDER_BUDGET",
  HCT_STATUS_OVERSPEND_RISK: "HCT_STATUS_OVERSPEND_RISK",
} as const;

// For the analytics.
export const eventScreens = { HCT_NOTIFICATIONS_SCREEN: "HCT.Notifications" } as const;
export const eventActions = {
  STATUS_OVERSPENT: "Status_overSpent",
  STATUS_BACK_ONTRACK: "Status_back.onTrack",
  STATUS_RISK_OVERSPENDING: "Status_risk.overSpending",
} as const;
/** What the analytics call each notification that has opened a page. */
export const notificationEvents: Readonly<Record<string, string>> = {
  [pushNotificationTypes.HCT_STATUS_OVER_BUDGET]: eventActions.STATUS_OVERSPENT,
  [pushNotificationTypes.HCT_STATUS_UNDER_BUDGET]: eventActions.STATUS_BACK_ONTRACK,
  [pushNotificationTypes.HCT_STATUS_OVERSPEND_RISK]: eventActions.STATUS_RISK_OVERSPENDING,
};

/** What the service calls the news that a user can choose. */
export const notificationOptions = {
  statusChange: "STATUS_CHANGE",
  endOfMonth: "END_OF_MONTH_UPDATE",
  weekly: "WEEKLY_UPDATE",
} as const;
export const notificationTypes = { push: "PUSH", sms: "SMS", none: "NONE" } as const;

/** The toast after a new budget or savings target. */
export const BUDGET_UPDATED_SUCCESS_ID = "heating-cost-tracker-budget-updated-success";

export const estimateReasons = { COLD_WEATHER: "cold_weather" } as const;
export const Insights = {
  HIGH_TARGET_TEMPERATURE: "HIGH_TARGET_TEMPERATURE",
  NO_HEATING_SCHEDULE: "NO_HEATING_SCHEDULE",
} as const;
/** Who asks for them. */
export const INSIGHTS_SOURCE = "heatingCostTracker";

/** Why there is no forecast. */
export const forecastErrors = { LACK_OF_HEATING_HISTORY: "LACK_OF_HEATING_HISTORY" } as const;
/** Why the account at the energy supplier can't be used. */
export const subscriptionErrorStatuses = {
  HCC_NO_QV_CONTRACTS: "HCC_NO_QV_CONTRACTS",
  HCC_MULTIPLE_QV_CONTRACTS: "HCC_MULTIPLE_QV_CONTRACTS",
  HCC_NO_SMART_METER: "HCC_NO_SMART_METER",
  HCC_UNSUPPORTED_SMART_METER_FREQUENCY: "HCC_UNSUPPORTED_SMART_METER_FREQUENCY",
  HCC_MULTIZONE_USER: "HCC_MULTIZONE_USER",
} as const;
