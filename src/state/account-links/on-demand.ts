/*
 * Declares the account link workflows for loading on demand. Both requests of each link are paired
 * with their error action, which is what ends the waiting in the reducer, and load fetches the
 * workflows of both links together.
 */
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { linkActions } from "./actions";

export default {
  key: "accountLinkSagas",
  answers: Object.values(linkActions).flatMap((actions) => [
    orElse(actions.fetchAuthUrl, () => actions.fetchAuthUrlError()),
    orElse(actions.registerDevice, () => actions.registerDeviceError()),
  ]),
  load: async () => {
    const { installHeatPumpSagas, installMixergySagas } = await import("./workflows");
    return [...installHeatPumpSagas, ...installMixergySagas];
  },
} satisfies WorkflowsOnDemand;
