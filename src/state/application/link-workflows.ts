import { call, select } from "typed-redux-saga";
import { fetchAuthSession } from "@/api/single-sign-on";
import { refreshTokens } from "@/api/token-refresh";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { getSSOLink, getTokensRefreshed, type LinkRequest, openUrl } from "./actions";
import { getIsLoggedIn } from "./selectors";

/** The address to open, with the user's session where the link asks for it and it can be had. */
export function* getTargetUrl({ type, value, useSSO = false }: LinkRequest) {
  const plain = value.startsWith("http") ? value : `${type}:${value}`;
  const isSSOEnabled = yield* select(getConfig, "features:ssoEnabled");
  if (!isSSOEnabled || !useSSO || !(yield* select(getIsLoggedIn))) return plain;
  const [answer] = yield* call(fetchAuthSession);
  if (!answer?.session) return plain;
  const client = String((yield* select(getConfig, "ssoClientId")) ?? "");
  const query = new URLSearchParams({ client, redirect: value, session: answer.session });
  return `${yield* select(getConfig, "ssoDomain")}/redirect?${query}`;
}

export function* handleOpenUrl({ payload }: ReturnType<typeof openUrl>) {
  openLink(yield* getTargetUrl(payload));
}

export function* getSSOLinkSaga({ payload }: ReturnType<typeof getSSOLink>) {
  payload.callback(yield* getTargetUrl({ type: "https", value: payload.value, useSSO: true }));
}

export function* refreshTokensSaga() {
  yield* call(refreshTokens);
}

export const linkSagas = [
  watchEvery(openUrl, handleOpenUrl),
  watchEvery(getSSOLink, getSSOLinkSaga),
  watchEvery(getTokensRefreshed, refreshTokensSaga),
];
