/** The periods by which charges are summed up. */
export const DAY = "DAY";
export const WEEK = "WEEK";
export const MONTH = "MONTH";
export const YEAR = "YEAR";
export const periods = Object.freeze({ DAY, WEEK, MONTH, YEAR });
export type ChargingView = keyof typeof periods;

/** What the history tells of a charge: its energy or its cost. */
export const KWH = "KWH";
export const CURRENCY = "CURRENCY";
export const consumptions = Object.freeze({ KWH, CURRENCY });
export type Consumption = keyof typeof consumptions;

/** The latest moment that there is, in milliseconds. It stands for none. */
export const MAX_DATE = 8_640_000_000_000_000;
