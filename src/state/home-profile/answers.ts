import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

// The answers as the service knows them, in the order in which they are offered, and how they read.

type Texts = Readonly<Record<string, MessageDescriptor>>;

const typesOfHome = {
  FLAT: messages.homeFlat,
  DETACHED: messages.homeDetached,
  SEMI_DETACHED: messages.homeSemiDetached,
  MID_TERRACE: messages.homeMidTerrace,
  END_TERRACE: messages.homeEndTerrace,
  BUNGALOW: messages.homeBungalow,
};
const numbersOfBedrooms = {
  ONE: messages.bedroomsOne,
  TWO: messages.bedroomsTwo,
  THREE: messages.bedroomsThree,
  FOUR: messages.bedroomsFour,
  FIVE_PLUS: messages.bedroomsMore,
};
const numbersOfOccupants = {
  ONE: messages.occupantsOne,
  TWO: messages.occupantsTwo,
  THREE: messages.occupantsThree,
  FOUR: messages.occupantsFour,
  FIVE: messages.occupantsFive,
  SIX_PLUS: messages.occupantsMore,
};
const yearsOfConstruction = {
  PRE_1919: messages.construction1919,
  "1919_TO_1944": messages.construction1919to1944,
  "1945_TO_1976": messages.construction1945to1976,
  POST_1977: messages.construction1977later,
};
const mainHeatings = {
  GAS: messages.heatingGas,
  ELECTRICITY: messages.heatingElectric,
  BOTH: messages.heatingBoth,
  OTHER: messages.heatingNeither,
};
const hotWaterHeatings = {
  GAS: messages.hotWaterGas,
  ELECTRICITY: messages.hotWaterElectric,
  BOTH: messages.hotWaterBoth,
  OTHER: messages.hotWaterNeither,
};
const cookers = {
  GAS: messages.cookerGas,
  ELECTRICITY: messages.cookerElectric,
  BOTH: messages.cookerBoth,
  OTHER: messages.cookerNeither,
};

export const homeTypes = Object.keys(typesOfHome) as (keyof typeof typesOfHome)[];
export const bedrooms = Object.keys(numbersOfBedrooms);
export const occupants = Object.keys(numbersOfOccupants);
export const ages = Object.keys(yearsOfConstruction);

const fuelLists = {
  GAS: ["GAS"],
  ELECTRICITY: ["ELECTRICITY"],
  BOTH: ["GAS", "ELECTRICITY"],
  OTHER: ["OTHER"],
} as const;
export type FuelChoice = keyof typeof fuelLists;
export const fuelChoices = Object.keys(fuelLists) as FuelChoice[];

/** Another version of the app may have stored what this one doesn't know. */
const readFrom = (texts: Texts) => (value?: unknown) =>
  typeof value === "string" && Object.hasOwn(texts, value) ? texts[value] : undefined;

export const getTypeOfHomeTranslation = readFrom(typesOfHome);
export const getNumberOfBedroomsTranslation = readFrom(numbersOfBedrooms);
export const getNumberOfOccupantsTranslation = readFrom(numbersOfOccupants);
export const getYearOfConstructionTranslation = readFrom(yearsOfConstruction);
export const getMainHeatingTranslation = readFrom(mainHeatings);
export const getHotWaterHeatingTranslation = readFrom(hotWaterHeatings);
export const getCookerHeatingTranslation = readFrom(cookers);

/** Which choice a stored list of fuels stands for, in whatever order they are. An empty one is no answer. */
export function getHeatingTranslationType(fuels?: unknown): FuelChoice | undefined {
  if (!Array.isArray(fuels)) return undefined;
  const given = new Set(fuels);
  return fuelChoices.find((choice) => {
    const list = fuelLists[choice];
    return list.length === given.size && list.every((fuel) => given.has(fuel));
  });
}

export const getHeatingValueFromTranslation = (choice: FuelChoice): string[] => [...fuelLists[choice]];
