import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

/** Ends a write for whoever waits for it. */
const rejectWith =
  <End>(end: () => End) =>
  (error: Error, { payload }: { payload: { reject: (error: Error) => void } }) => {
    payload.reject(error);
    return end();
  };
const failWrite = rejectWith(() => actions.putTariffError());

export default {
  key: "energyTariffsSagas",
  answers: [
    orElse(actions.getSuppliers, () => actions.getSuppliersError()),
    orElse(actions.getTariffs, () => actions.getTariffsError()),
    orElse(actions.putElectricityTariff, failWrite),
    orElse(actions.putGasTariff, failWrite),
    orElse(actions.updateGasTariff, failWrite),
    orElse(
      actions.putConsumption,
      rejectWith(() => actions.putConsumptionError()),
    ),
    orElse(actions.getGasAnnualConsumption, () => actions.getGasAnnualConsumptionError()),
  ],
  load: async () => (await import("./workflows")).energyTariffsSagas,
} satisfies WorkflowsOnDemand;
