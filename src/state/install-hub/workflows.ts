import type { Action } from "@reduxjs/toolkit";
import { call, put, race, select, take } from "typed-redux-saga";
import { APIError, isUndecided } from "@/api/request";
import { type AlertRequest, alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { INSTALL_HUB_ALERT_ID } from "@/state/alerts/ids";
import { tellFailure } from "@/state/alerts/tell-failure";
import { openWebSSO } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { switchHome } from "@/state/homes/actions";
import { toReadFailure } from "@/state/install/hub-search";
import { toggleActionSheet } from "@/state/ui/actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { handleClaimHub, readClaimedHome } from "./claim";
import { formatInstallCode } from "./hub-code";
import { messages } from "./messages";
import * as security from "./security-actions";
import { getInstallStage } from "./selectors";

/** There is much to read, and a link to press. */
const TIME_TO_READ = 30_000;

/** Refusals of which the user can make something. */
function* findAlert(error: Error): Generator<unknown, AlertRequest | undefined, unknown> {
  const code = error instanceof APIError ? error.code : undefined;
  if (code === 404) {
    const { type, payload } = toggleActionSheet(true);
    return { text: messages.hubUnexpectedError, cta: [{ type, payload, label: messages.contact }] };
  }
  if (code === 409) {
    const { type, payload } = openWebSSO(String(yield* select(getConfig, "help:helpLink")));
    return { text: messages.hubPairingIssue, cta: [{ type, payload, label: messages.help }] };
  }
  return undefined;
}

function* tellOfFailedClaim(error: Error) {
  const alert = yield* findAlert(error);
  if (!alert) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  const rest = { id: INSTALL_HUB_ALERT_ID, type: alertTypes.ERROR, dismissLabel: messages.dismiss };
  yield* put(requestAlert({ ...alert, ...rest, expiryMs: TIME_TO_READ }));
}

/** The journey waits until the home shows what has come with the hub. */
export function* attemptClaimHubSaga({ payload }: ReturnType<typeof actions.attemptClaimHub>) {
  yield* put(dismissAlert(INSTALL_HUB_ALERT_ID));
  const [answer, error] = yield* call(handleClaimHub, formatInstallCode(payload));
  if (error) {
    yield* put(actions.claimHubFailure());
    yield* tellOfFailedClaim(error);
    return;
  }
  const hasDevices = yield* call(readClaimedHome);
  yield* put(actions.claimHubSuccess(answer));
  // Whoever has closed the journey meanwhile finds it at its beginning.
  if ((yield* select(getInstallStage)) === actions.INSTALL_HUB_STAGES_INTRODUCTION) return;
  yield* put(
    actions.progressInstallStage(
      hasDevices ? actions.INSTALL_HUB_STAGES_COMPLETE_WITH_DEVICES : actions.INSTALL_HUB_STAGES_COMPLETE,
    ),
  );
}

/** The journey to a home alarm goes on as soon as the hub is the user's. */
export function* securityClaimSaga({ payload }: ReturnType<typeof security.attemptClaimHub>) {
  const [answer, error] = yield* call(handleClaimHub, payload);
  if (error) {
    yield* put(security.claimHubFailure(isUndecided(error) ? toReadFailure(error) : undefined));
    return;
  }
  yield* put(security.claimHubSuccess(answer));
  if ((yield* call(readClaimedHome)) === undefined) yield* put(security.claimHubFailure());
}

/** What was claimed for one home must not show in another. The first one is read anew when the user is back. */
const inOneHome = <Claim extends Action>(saga: (claim: Claim) => Generator, giveUp: () => Action) =>
  function* claimInOneHome(claim: Claim) {
    const { isLeft } = yield* race({ isDone: call(saga, claim), isLeft: take(switchHome.type) });
    if (isLeft) yield* put(giveUp());
  };

export const installHubSagas = [
  watchEvery(actions.attemptClaimHub, inOneHome(attemptClaimHubSaga, actions.claimHubFailure)),
];
export const installHub2Sagas = [
  watchEvery(security.attemptClaimHub, inOneHome(securityClaimSaga, security.claimHubFailure)),
];
