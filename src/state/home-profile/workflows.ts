import { call, put, select } from "typed-redux-saga";
import { getHomeProfile, updateHomeProfile } from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { watchHomeWrites } from "@/state/home-writes";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { messages } from "./messages";
import { getProfileOfHome } from "./selectors";

export function* getHomeProfileSage() {
  const homeId = yield* select(getCurrentHomeId);
  while (true) {
    const before = yield* select(getProfileOfHome, homeId);
    const [answer, error] = yield* call(getHomeProfile, homeId);
    if (error) {
      yield* put(actions.getHomeProfileFailure(homeId));
      return;
    }
    // An answer from before a change would take that back.
    const { profile } = yield* select(getProfileOfHome, homeId);
    if (profile !== before.profile) continue;
    yield* put(actions.getHomeProfileSuccess(answer.profile, homeId));
    return;
  }
}

/** The home takes a profile whole. So whoever writes begins with all that it holds, or would delete the rest. */
export function* holdHomeProfile(homeId: string) {
  const { isFresh, profile } = yield* select(getProfileOfHome, homeId);
  if (isFresh) return [profile, null] as const;
  const [answer, error] = yield* call(getHomeProfile, homeId);
  if (error) return [null, error] as const;
  yield* put(actions.getHomeProfileSuccess(answer.profile, homeId));
  return [{ ...profile, ...answer.profile }, null] as const;
}

export function* updateHomeProfileSage(
  { payload }: ReturnType<typeof actions.updateHomeProfileRequest>,
  homeId: string,
) {
  const [held, readError] = yield* call(holdHomeProfile, homeId);
  if (!held) {
    yield* tellFailure(readError, messages.updateError);
    return;
  }
  const merged = { ...held, ...payload };
  const [, error] = yield* call(updateHomeProfile, homeId, merged);
  if (error) {
    yield* tellFailure(error, messages.updateError);
    return;
  }
  yield* put(actions.updateHomeProfileSuccess(merged, homeId));
}

export const watchGetHomeProfileSaga = watchLatest(actions.getHomeProfileRequest, getHomeProfileSage);
/** Each change is made from the result of the one before. */
export const watchUpdateHomeProfileSaga = watchHomeWrites(
  actions.updateHomeProfileRequest,
  updateHomeProfileSage,
);
export const homeProfileSaga = [watchGetHomeProfileSaga, watchUpdateHomeProfileSaga];
