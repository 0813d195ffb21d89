import { call, put, select } from "typed-redux-saga";
import { answerOf, removeHeld } from "@/api/held";
import * as homeService from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getHasRefreshError, isPolling } from "@/state/hub/selectors";
import { fetchPeople, type HomeOfUser } from "@/state/people/read-people";
import { getUserId } from "@/state/user/selectors";
import { refreshHome } from "@/state/waiting";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { fetchHomes } from "./fetch-homes";
import { getMayLeave } from "./may-leave";
import { messages } from "./messages";
import { getHomeItems, getIsUserTypeOwner } from "./selectors";

/**
 * What an owner leaves belongs to nobody afterwards. So it is read again first: another phone may have put a hub into it, or
 * invited somebody. Answers whether nothing and nobody else is there.
 */
function* findEmpty(home: HomeOfUser) {
  yield* refreshHome();
  const [people, error] = yield* call(() => answerOf(() => fetchPeople(home)));
  const isUnread = (yield* select(isPolling)) || (yield* select(getHasRefreshError));
  if (error || isUnread) return [null, error ?? new Error("The home can't be read")] as const;
  return [people.length <= 1 && (yield* select(getMayLeave)), null] as const;
}

export function* leaveHomeSaga({ payload }: ReturnType<typeof actions.leaveHome>) {
  const { homeId, completed } = payload;
  const userId = yield* select(getUserId);
  if (yield* select(getIsUserTypeOwner)) {
    const [isEmpty, failure] = yield* findEmpty({ homeId, userId });
    if (!isEmpty) {
      const reason = failure ?? new Error("The home isn't empty");
      yield* tellFailure(reason, failure ? generic.UNEXPECTED_ERROR : messages.notEmpty);
      yield* put(actions.leaveHomeError(reason));
      return;
    }
  }
  const hasLeft = async () => !(await fetchHomes()).some(({ id }) => id === homeId);
  const [, error] = yield* call(() => removeHeld(() => homeService.leaveHome(homeId, userId), hasLeft));
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.leaveHomeError(error));
    return;
  }
  yield* put(actions.leftHome({ homeId }));
  completed?.();
  const others = yield* select(getHomeItems);
  const next = others.find(({ primary }) => primary) ?? others[0];
  if (next) yield* put(actions.switchHome({ homeId: next.id }));
}
