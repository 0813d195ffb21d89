import { useSelector } from "react-redux";
import { getConfigJS } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import type { TemperatureUnit } from "./format-temperature";

export const useTemperatureUnit = () =>
  useSelector((state: RootState) => getConfigJS(state, "temperatureUnit")) as TemperatureUnit;
