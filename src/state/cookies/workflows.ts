import { call, put, select } from "typed-redux-saga";
import { getUserId } from "@/state/user/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { CookieStore } from "@/storage/cookie-store";
import * as actions from "./actions";
import { buildCookieKey } from "./selectors";

function* loadCookiesSaga() {
  try {
    yield* put(actions.cookiesLoaded(yield* call(CookieStore.load)));
  } catch (error) {
    yield* put(actions.cookiesLoadedError(error));
  }
}

function* setCookieSaga({ payload }: ReturnType<typeof actions.setCookie>) {
  const key = buildCookieKey(yield* select(getUserId), payload.key);
  try {
    CookieStore.set(key, payload.value);
    yield* put(actions.cookieSet({ key, value: payload.value }));
  } catch (error) {
    yield* put(actions.cookieSetError(error));
  }
}

export const cookiesSagas = [
  watchEvery(actions.loadCookies, loadCookiesSaga),
  watchEvery(actions.setCookie, setCookieSaga),
];
