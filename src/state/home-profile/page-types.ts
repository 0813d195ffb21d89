import { namesOf } from "@/state/journeys/names";

/** What is asked about a home, in order. */
export const homeProfilePageTypes = namesOf(
  "TYPE_OF_HOME",
  "NUMBER_OF_BEDROOMS",
  "NUMBER_OF_OCCUPANTS",
  "YEAR_OF_CONSTRUCTION",
  "MAIN_HEATING_SOURCE",
  "HOT_WATER_HEATING_SOURCE",
  "COOKER_TYPE",
);
export type HomeProfilePageType = keyof typeof homeProfilePageTypes;
export const pageTypes = Object.values(homeProfilePageTypes);
