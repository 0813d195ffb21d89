import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

/** The load itself is told of, so the change only ends for whoever waits for it. */
const endWith = (error: Error, { payload }: { payload: { resolve?: (error?: Error) => void } }) => {
  payload.resolve?.(error);
  return undefined;
};

export default {
  key: "evChargerSagas",
  answers: [
    actions.pollEVChargerStart,
    actions.pollEVChargerStop,
    orElse(actions.getChargerScreenData, (_, { payload }) => actions.getChargerScreenDataDone(payload)),
    orElse(actions.getChargerDetails, (_, { payload }) => actions.getChargerDetailsError(payload)),
    orElse(actions.getChargerSettings, (_, { payload }) => actions.getChargerSettingsError(payload)),
    actions.getVehicles,
    actions.getCustomerSupportNo,
    orElse(actions.getSmartCharging, (_, { payload }) => actions.getSmartChargingError(payload)),
    orElse(actions.getEfficiency, (_, { payload }) => actions.getEfficiencyError(payload)),
    orElse(actions.getEVChargerNotifications, () => actions.EVChargerNotificationsError()),
    orElse(actions.putEVChargerNotifications, (error, { meta }) => {
      meta.resolve?.(error);
      return undefined;
    }),
    orElse(actions.putSmartCharging, endWith),
    orElse(actions.putSecureCharging, endWith),
    orElse(actions.postSchedule, endWith),
    orElse(actions.putEfficiency, endWith),
    orElse(actions.putAuthoriseCharge, endWith),
    orElse(actions.chargeNow, endWith),
    orElse(actions.postScheduleOverride, endWith),
  ],
  load: async () => (await import("./workflows")).evChargerSagas,
} satisfies WorkflowsOnDemand;
