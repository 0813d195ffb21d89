import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "energyDisplaySagas",
  answers: [
    orElse(actions.getIntervalMeasurements, (_, { payload: { id } }) =>
      actions.getIntervalMeasurementsError({ id }),
    ),
    orElse(actions.setGasBudget, () => actions.setBudgetError({ isOpen: false })),
    orElse(actions.setElectricityBudget, () => actions.setBudgetError({ isOpen: false })),
  ],
  load: async () => {
    const [{ cadMeasurementsSagas }, { cadBudgetSagas }] = await Promise.all([
      import("./measurement-workflows"),
      import("./budget-workflows"),
    ]);
    return [...cadMeasurementsSagas, ...cadBudgetSagas];
  },
} satisfies WorkflowsOnDemand;
