import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/ev-charger";
import { answerOf, dataOf } from "@/api/held";
import { APIError } from "@/api/request";
import { sendUntilKnown } from "@/api/until-known";
import { createEvent, log } from "@/log/log";
import { typeNames } from "@/nodes/profile";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { createFindNew } from "@/state/install/find-new";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { watchEvery } from "@/state/workflow-runner";
import { registerCharger } from "./actions";
import { failureReasons } from "./names";

const WRONG_ID_OR_PIN = 403;

export function* registerChargerSaga({ payload }: ReturnType<typeof registerCharger>) {
  const { chargerId, pin, resolve, reject } = payload;
  const { WRONG_INPUT, SYNC_ERROR } = failureReasons;
  try {
    const homeId = yield* select(getCurrentHomeId);
    // Of an earlier try, nobody may have heard that it has worked.
    const earlier = yield* select(getDeviceIdByHardwareIdentifier, { hardwareIdentifier: chargerId });
    const find = yield* createFindNew(typeNames.EV_CHARGER);
    // A second request is refused, and does no harm.
    const register = () => dataOf(service.registerCharger(chargerId, pin));
    const [answer, error] = earlier
      ? ([{ id: earlier }, null] as const)
      : yield* call(() =>
          answerOf(() => sendUntilKnown<{ id?: string }>(register, find, { isRefusalFinal: false })),
        );
    if (error) {
      const isWrong = error instanceof APIError && error.code === WRONG_ID_OR_PIN;
      reject({ failureReason: isWrong ? WRONG_INPUT : SYNC_ERROR });
      return;
    }
    const { id } = answer;
    if (!id) yield* put(refreshNodes66());
    resolve({ id, isThere: id ? yield* placeNewProducts(productsOf(id), { homeId }) : false });
  } catch (error) {
    log.event(createEvent(error, { location: "registerChargerSaga" }));
    reject({ failureReason: SYNC_ERROR });
  }
}

export const installEVChargerSagas = [watchEvery(registerCharger, registerChargerSaga)];
