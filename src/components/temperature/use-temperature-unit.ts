/*
 * Reads the unit from the stored config; the cast checks nothing at run time.
 */
import { getConfigJS } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import type { TemperatureUnit } from "./format-temperature";

export const useTemperatureUnit = () => useStored(getConfigJS, "temperatureUnit") as TemperatureUnit;
