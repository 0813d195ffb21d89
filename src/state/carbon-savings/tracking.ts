// For the analytics.

export const SCREEN_NAME = "heating.cost-tracker.carbonsavings";
export const SCREEN_NAME_YOUR_IMPACT = "heating.cost-tracker.CarbonSavingsYourImpact";
export const SCREEN_NAME_COMMUNITY_IMPACT = "heating.cost-tracker.CarbonSavingsCommunity";
export const trackingEvents = { TAP_CARBON_SAVINGS: "CarbonSavingsTap" } as const;
