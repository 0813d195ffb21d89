/*
 * Answers two actions of the siren's installation: one switches the siren's identify mode on, the
 * other places its light on the dashboard as a new product.
 */
import { typeNames } from "@/nodes/profile";
import { tellFailure } from "@/state/alerts/tell-failure";
import { placeNewProducts } from "@/state/dashboard/new-products";
import { patchNode } from "@/state/nodes/device-requests";
import { getSirenLightId } from "@/state/security/place-selectors";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { reduxActions } from "./actions";

export function* testSaga({ id }: ReturnType<typeof reduxActions.TEST>) {
  const [, error] = yield* patchNode({ identifyMode: true }, typeNames.SIREN, id, { isQuiet: true });
  // A failed request comes back as the second item of the pair, so it has to be looked at here.
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

export const addLightToDashboardSaga = ({ id }: ReturnType<typeof reduxActions.ADD_LIGHT_TO_DASHBOARD>) =>
  placeNewProducts((state) => {
    const lightId = getSirenLightId(state, { id });
    // A siren without a known light adds nothing.
    return lightId ? [lightId] : [];
  });

export const installSirenSagas = [
  watchEvery(reduxActions.TEST, testSaga),
  watchEvery(reduxActions.ADD_LIGHT_TO_DASHBOARD, addLightToDashboardSaga),
];
