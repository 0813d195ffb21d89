import { call, put } from "typed-redux-saga";
import { untilInFront } from "@/state/alerts/workflows";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getUserId } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { applyKeptTips } from "./actions";
import { keptTips } from "./kept-tips";

/** A zone doesn't follow the chosen tips yet if the last session has ended too soon. */
function* finishApplying() {
  const tips = keptTips(yield* waitUntil(getUserId)).get();
  if (!tips) return;
  yield* waitUntil(getCurrentHomeId, (homeId) => homeId === tips.homeId);
  yield* call(untilInFront);
  yield* put(applyKeptTips());
}

export const chosenTipsHomeSagas = [finishApplying];
