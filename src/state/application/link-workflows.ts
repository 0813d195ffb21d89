import { call, delay, race, select } from "typed-redux-saga";
import { fetchAuthSession } from "@/api/single-sign-on";
import { refreshTokens } from "@/api/token-refresh";
import { openLink, openPageEarly } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { getSSOLink, getTokensRefreshed, type LinkRequest, openUrl } from "./actions";
import { getIsLoggedIn } from "./selectors";

/** Without a session by then the page opens all the same, and asks the user to sign in. */
const LONGEST_WAIT = 5000;

/** Whether the page is to know the user. */
function* needsSession({ useSSO = false }: LinkRequest) {
  return useSSO && Boolean(yield* select(getConfig, "features:ssoEnabled")) && (yield* select(getIsLoggedIn));
}

/** The address to open, with the user's session where the link asks for it and it can be had. */
export function* getTargetUrl(link: LinkRequest) {
  const { type, value } = link;
  const plain = value.startsWith("http") ? value : `${type}:${value}`;
  if (!(yield* needsSession(link))) return plain;
  const { result } = yield* race({ result: call(fetchAuthSession), late: delay(LONGEST_WAIT) });
  const answer = result?.[0];
  if (!answer?.session) return plain;
  const client = String((yield* select(getConfig, "ssoClientId")) ?? "");
  const query = new URLSearchParams({ client, redirect: value, session: answer.session });
  return `${yield* select(getConfig, "ssoDomain")}/redirect?${query}`;
}

export function* handleOpenUrl({ payload }: ReturnType<typeof openUrl>) {
  if (yield* needsSession(payload)) openPageEarly().show(yield* getTargetUrl(payload));
  else openLink(yield* getTargetUrl(payload));
}

function* getSSOLinkSaga({ payload }: ReturnType<typeof getSSOLink>) {
  payload.callback(yield* getTargetUrl({ type: "https", value: payload.value, useSSO: true }));
}

function* refreshTokensSaga() {
  yield* call(refreshTokens);
}

export const linkSagas = [
  watchEvery(openUrl, handleOpenUrl),
  watchEvery(getSSOLink, getSSOLinkSaga),
  watchEvery(getTokensRefreshed, refreshTokensSaga),
];
