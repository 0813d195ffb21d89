import { call, put, select } from "typed-redux-saga";
import { getHomeProfile } from "@/api/home-service";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";

export function* getHomeProfileSage() {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(getHomeProfile, homeId);
  yield* put(
    error
      ? actions.getHomeProfileFailure(homeId)
      : actions.getHomeProfileSuccess(answer.profile as actions.HomeProfileAnswers | undefined, homeId),
  );
}

export const watchGetHomeProfileSaga = watchLatest(actions.getHomeProfileRequest, getHomeProfileSage);
export const homeProfileSaga = [watchGetHomeProfileSaga];
