import { put, select } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { tellFailure } from "@/state/alerts/tell-failure";
import { dashboardAddProduct, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDashboardItemPositionById } from "@/state/dashboard/selectors";
import { patchNode } from "@/state/nodes/device-requests";
import { getProducts } from "@/state/products/actions";
import { getSirenLightId } from "@/state/security/place-selectors";
import { waitForNodes } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { reduxActions } from "./actions";

export function* testSaga({ id }: ReturnType<typeof reduxActions.TEST>) {
  const [, error] = yield* patchNode({ identifyMode: true }, typeNames.SIREN, id, { isQuiet: true });
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

/** A light that has its place already stays there. */
export function* addLightToDashboardSaga({ id }: ReturnType<typeof reduxActions.ADD_LIGHT_TO_DASHBOARD>) {
  yield* put(getProducts());
  yield* waitForNodes();
  const lightId = yield* select(getSirenLightId, { id });
  const isNew = lightId && (yield* select(getDashboardItemPositionById, { id: lightId })) === undefined;
  if (isNew) yield* put(dashboardAddProduct(lightId));
  yield* put(saveDashboardEdit());
}

export const installSirenSagas = [
  watchEvery(reduxActions.TEST, testSaga),
  watchEvery(reduxActions.ADD_LIGHT_TO_DASHBOARD, addLightToDashboardSaga),
];
