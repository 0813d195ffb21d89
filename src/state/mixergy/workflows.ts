import { call, cancelled, put, select } from "typed-redux-saga";
import { setDeviceState } from "@/api/account-links";
import { getProduct } from "@/api/device-service";
import { dataOf, sendOnce } from "@/api/held";
import { isTold, UnansweredError } from "@/api/request";
import { requestToast } from "@/state/alerts/actions";
import { MIXERGY_COULD_NOT_UPDATE } from "@/state/alerts/ids";
import { failureText } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshHome } from "@/state/waiting";
import { watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { setTargetCharge, setTargetChargeFinished } from "./actions";
import { targetChargeSources } from "./constants";

const failure = { id: MIXERGY_COULD_NOT_UPDATE, message: generic.COULD_NOT_UPDATE, isHappy: false };

/** What the platform tells of a tank. */
interface TankState {
  charge?: number;
  targetCharge?: number;
  targetChargeSource?: string;
}

/** The tank itself shows what it heats to once its home is read again. */
export function* setTargetChargeSaga({ payload, meta }: ReturnType<typeof setTargetCharge>) {
  const homeId = meta.homeId ?? (yield* select(getCurrentHomeId));
  const isStillThere = function* () {
    return homeId === (yield* select(getCurrentHomeId));
  };
  try {
    const { id, targetCharge } = payload;
    const find = async () => {
      const { state = {} } = (await dataOf(getProduct(id))) as { state?: TankState };
      // A boost ends once the tank is as full, which is also how one is cancelled. Then the schedule sets the target again.
      const isOver = state.targetChargeSource !== targetChargeSources.BOOST;
      const isFull = (state.charge ?? 0) >= targetCharge;
      return state.targetCharge === targetCharge || (isFull && isOver) || undefined;
    };
    const [, error] = yield* call(() => sendOnce<unknown>(() => setDeviceState(payload), find));
    const isHere = yield* call(isStillThere);
    if (error && isHere && !isTold(error))
      yield* put(requestToast({ ...failure, message: failureText(error, failure.message) }));
    yield* put(setTargetChargeFinished(homeId));
    // Of one that nobody knows the end of, the tank tells, too.
    const mayBeThere = !error || error instanceof UnansweredError;
    if (mayBeThere && isHere) yield* call(refreshHome);
    meta.resolve?.(error ?? undefined);
  } finally {
    // There is a newer target. One for a tank of another home doesn't end the wait of this one.
    if (yield* cancelled()) {
      if (!(yield* call(isStillThere))) yield* put(setTargetChargeFinished(homeId));
      meta.resolve?.();
    }
  }
}

export const mixergySagas = [watchLatest(setTargetCharge, setTargetChargeSaga)];
