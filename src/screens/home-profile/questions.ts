import type { IconType } from "@/icons/glyphs";
import * as answers from "@/state/home-profile/answers";
import type { HomeProfilePageType } from "@/state/home-profile/page-types";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

interface Question {
  title: MessageDescriptor;
  icon: IconType;
  /** Of the profile. */
  field: string;
  choices: readonly string[];
  translate: (choice?: unknown) => MessageDescriptor | undefined;
  /** Which choice a stored answer stands for. */
  read: (stored: unknown) => unknown;
  /** What is stored for a choice. */
  write: (choice: string) => unknown;
}

const asItIs = { read: (stored: unknown) => stored, write: (choice: string) => choice };
const fuels = {
  choices: answers.fuelChoices,
  read: answers.getHeatingTranslationType,
  write: (choice: string) => answers.getHeatingValueFromTranslation(choice as answers.FuelChoice),
};

export const questions: Record<HomeProfilePageType, Question> = {
  TYPE_OF_HOME: {
    ...asItIs,
    title: messages.typeOfHome,
    icon: "HOME_V2",
    field: "type",
    choices: answers.homeTypes,
    translate: answers.getTypeOfHomeTranslation,
  },
  NUMBER_OF_BEDROOMS: {
    ...asItIs,
    title: messages.numberOfBedrooms,
    icon: "BEDROOMS",
    field: "bedrooms",
    choices: answers.bedrooms,
    translate: answers.getNumberOfBedroomsTranslation,
  },
  NUMBER_OF_OCCUPANTS: {
    ...asItIs,
    title: messages.numberOfOccupants,
    icon: "MULTI_PROFILE",
    field: "occupants",
    choices: answers.occupants,
    translate: answers.getNumberOfOccupantsTranslation,
  },
  YEAR_OF_CONSTRUCTION: {
    ...asItIs,
    title: messages.yearOfConstruction,
    icon: "CONSTRUCTION",
    field: "age",
    choices: answers.ages,
    translate: answers.getYearOfConstructionTranslation,
  },
  MAIN_HEATING_SOURCE: {
    ...fuels,
    title: messages.mainHeatingSource,
    icon: "ENERGY",
    field: "heatingFuel",
    translate: answers.getMainHeatingTranslation,
  },
  HOT_WATER_HEATING_SOURCE: {
    ...fuels,
    title: messages.hotWaterHeatSource,
    icon: "HOT_WATER",
    field: "hotWaterFuel",
    translate: answers.getHotWaterHeatingTranslation,
  },
  COOKER_TYPE: {
    ...fuels,
    title: messages.cookerType,
    icon: "COOK",
    field: "cookingFuel",
    translate: answers.getCookerHeatingTranslation,
  },
};

/** The choice that a profile holds, if this version of the app knows it. */
export function getHeldChoice(type: HomeProfilePageType, stored: unknown): string | undefined {
  const { choices, read } = questions[type];
  const choice = read(stored);
  return choices.find((known) => known === choice);
}
