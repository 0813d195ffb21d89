/** By what services sum up what they know of a period. */
export const TimeUnits = { DAY: "Day", MONTH: "Month" } as const;
export type TimeUnit = (typeof TimeUnits)[keyof typeof TimeUnits];
