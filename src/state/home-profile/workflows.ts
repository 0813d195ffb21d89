import { call, put, select } from "typed-redux-saga";
import { answerOf, changeHeld, dataOf, type Place, readHeld } from "@/api/held";
import { getHomeProfile, updateHomeProfile } from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { messages } from "./messages";
import { getProfileOfHome } from "./selectors";

export function* getHomeProfileSage() {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(() => readHeld({ read: () => getHomeProfile(homeId) }));
  yield* put(
    error ? actions.getHomeProfileFailure(homeId) : actions.getHomeProfileSuccess(answer.profile, homeId),
  );
}

/** The home takes a profile whole, so each change is made on all that it holds by then. Answers why that has failed. */
export function* changeHomeProfile(homeId: string, change: actions.HomeProfileAnswers) {
  const { isRead, profile } = yield* select(getProfileOfHome, homeId);
  const place: Place<actions.HomeProfileAnswers> = {
    name: `profile of ${homeId}`,
    known: isRead ? profile : undefined,
    read: () => answerOf(async () => (await dataOf(getHomeProfile(homeId))).profile),
    write: (wanted) => updateHomeProfile(homeId, wanted),
  };
  const [held, error] = yield* call(() => changeHeld(place, (before) => ({ ...before, ...change })));
  if (held) yield* put(actions.updateHomeProfileSuccess(held, homeId));
  return error;
}

export function* updateHomeProfileSage({ payload }: ReturnType<typeof actions.updateHomeProfileRequest>) {
  const error = yield* changeHomeProfile(yield* select(getCurrentHomeId), payload);
  if (error) yield* tellFailure(error, messages.updateError);
}

export const watchGetHomeProfileSaga = watchLatest(actions.getHomeProfileRequest, getHomeProfileSage);
export const watchUpdateHomeProfileSaga = watchEvery(actions.updateHomeProfileRequest, updateHomeProfileSage);
export const homeProfileSaga = [watchGetHomeProfileSaga, watchUpdateHomeProfileSaga];
