import { call, put, select } from "typed-redux-saga";
import { fetchAccountData } from "@/api/account-data";
import { readHeld } from "@/api/held";
import { isBusy, isTold } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { now } from "@/phone/clock";
import { alertTypes, dismissAlert, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { REFRESH_FAILED_ALERT_ID } from "@/state/alerts/ids";
import { getAlertById, getIsOutcomeShown } from "@/state/alerts/selectors";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { getStateOfHome } from "@/state/homes/feature-selectors";
import { messages as homeMessages } from "@/state/homes/messages";
import { getCurrentHome, getCurrentHomeId, getIsLeaving } from "@/state/homes/selectors";
import { leaveLostHome } from "@/state/homes/switch-workflow";
import {
  failedRefreshTold,
  receiveNodesFailure,
  receiveNodesSuccess,
  refreshedNodes,
} from "@/state/hub/actions";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { switchOffSecurityMode } from "@/state/security/actions";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  error: { id: "service-outage-alert.error", defaultMessage: "Oops, something went wrong." },
  timeout: {
    id: "service-timeout.error",
    defaultMessage: "We're having trouble syncing. Please check your connection or try again later.",
  },
});

const getAutomations = (state: RootState, homeId: string) => getStateOfHome(state, homeId).actions.items;

/** The home is read each minute. Until that works again, once is enough, and how a change has ended comes first. */
const mayTell = (state: RootState) => !state.hub.isFailureTold && !getIsOutcomeShown(state);

function* tellOfFailedRefresh(error: Error) {
  // The next read may find a busy service free.
  if (isTold(error) || isBusy(error) || !(yield* select(mayTell))) return;
  const text = (yield* select(getIsOnline)) ? messages.error : messages.timeout;
  yield* put(requestAlert({ id: REFRESH_FAILED_ALERT_ID, text, type: alertTypes.ERROR }));
  yield* put(failedRefreshTold());
}

/** That the home couldn't be read is no news any more. */
function* endFailedRefresh() {
  const isShown = (yield* select(getAlertById, REFRESH_FAILED_ALERT_ID)) !== undefined;
  if (isShown) yield* put(dismissAlert(REFRESH_FAILED_ALERT_ID));
}

/**
 * Reads the signed-in user's account and homes again. Always ends with `refreshedNodes`. The user hears once of a refresh
 * that has failed, also when it was the read of the nodes before this one.
 */
export function* refreshStandardHomeSaga(nodesError?: Error): Generator<unknown, void, unknown> {
  const homeId = yield* select(getCurrentHomeId);
  const home = yield* select(getCurrentHome);
  const automations = yield* select(getAutomations, homeId);
  const [data, error] = yield* call(() =>
    readHeld({ read: () => fetchAccountData(homeId, { user: true, actions: true, homes: true }) }),
  );
  if (error) {
    devConsole.error(TAGS.HUB, error);
    yield* tellOfFailedRefresh(error);
    yield* put(receiveNodesFailure(error));
  } else {
    const { user, media, alerts, actions, homes, security, featureFlags } = data;
    if (featureFlags) yield* put(receiveFeatureFlags(featureFlags));
    const userData = user && { user, media, alerts };
    // An automation that has been changed meanwhile is newer than the answer.
    const isChanged = automations !== (yield* select(getAutomations, homeId));
    const isLeft = (yield* select(getIsLeaving)) || homeId !== (yield* select(getCurrentHomeId));
    const isLost = homeId && homes && !homes.homes.some(({ id }) => id === homeId);
    const isTakenAway = isLost && home && !isLeft;
    if (isTakenAway) yield* leaveLostHome();
    const news = { userData, homes, security, actions: isChanged ? undefined : actions };
    yield* put(receiveNodesSuccess({ ...news, loadedAt: now(), homeId }));
    if (isTakenAway) {
      // Their own home may have no alarm to look at.
      if (yield* select(getIsUserInSecurityMode)) yield* put(switchOffSecurityMode());
      yield* put(requestErrorAlert({ ...homeMessages.accessEnded, values: { name: home.name } }));
    }
    if (isLost && homes.homes.length > 0) {
      // Another home is the current one now, and this answer says little of it.
      yield* refreshStandardHomeSaga();
      return;
    }
    if (!nodesError) yield* endFailedRefresh();
    else if (!isLost) yield* tellOfFailedRefresh(nodesError);
  }
  yield* put(refreshedNodes());
}
