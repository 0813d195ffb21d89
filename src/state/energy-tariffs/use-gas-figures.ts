import { useSelector } from "react-redux";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { useWanted } from "@/state/use-wanted";
import { placeOfConsumption, placeOfShownGas } from "./places";
import { getAnnualGasConsumption, getShownGasTariff } from "./selectors";

/** What the home pays for gas, and how much it takes in a year. */
export function useGasFigures() {
  const homeId = useSelector(getCurrentHomeId);
  const held = useSelector(getShownGasTariff);
  const tariff = useWanted(placeOfShownGas(homeId, held), held);
  const consumption = useWanted(placeOfConsumption(homeId), useSelector(getAnnualGasConsumption));
  return { tariff, annual: consumption?.annual };
}
