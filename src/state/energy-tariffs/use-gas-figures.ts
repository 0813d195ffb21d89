import { useSelector } from "react-redux";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { useWanted } from "@/state/use-wanted";
import { nameOfConsumption, nameOfShownGas } from "./places";
import { getAnnualGasConsumption, getShownGasTariff } from "./selectors";

/** What the home pays for gas, and how much it takes in a year. */
export function useGasFigures() {
  const homeId = useSelector(getCurrentHomeId);
  const held = useSelector(getShownGasTariff);
  const tariff = useWanted(nameOfShownGas(homeId, held), held);
  const consumption = useWanted(nameOfConsumption(homeId), useSelector(getAnnualGasConsumption));
  return { tariff, annual: consumption?.annual };
}
