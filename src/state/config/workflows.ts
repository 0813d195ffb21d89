import { all, call, delay, put, select, take } from "typed-redux-saga";
import { getAppConfig } from "@/api/app-config";
import { devConsole, TAGS } from "@/log/dev-console";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { getCountry } from "@/state/user/selectors";
import { loadConfig } from "./actions";
import { createDefaultConfig, pagesOf } from "./default-config";
import { getEnv } from "./environments";
import { type ConfigTree, fittingPart, mergeConfig } from "./merge-config";
import { getConfig, isConfigSaved } from "./selectors";

const COUNTRY_TRIES = 5;
const COUNTRY_PAUSE = 2000;

/** The values that the platform sets for every app, where they are switched on. */
function* globalConfigSaga() {
  if (!(yield* select(getConfig, "features:globalConfig"))) return {};
  const [data] = yield* call(getAppConfig, "react-native", "global-config");
  return data ?? {};
}

/** The service's site for people, where the environment has one of its own. */
const getSite = () => getEnv()?.webAccount as string | undefined;

async function loadCountry(code: string): Promise<ConfigTree> {
  const { findCountry } = await import("./countries");
  const table = findCountry(code, pagesOf(getSite()));
  if (!table) throw new Error(`No config for country code ${code}`);
  return table;
}

function* loadCountryConfigSaga() {
  const code = yield* select(getCountry);
  for (let tries = 1; ; tries += 1) {
    try {
      return yield* call(loadCountry, code);
    } catch (error) {
      devConsole.warn(TAGS.SAGAS, error);
      if (tries === COUNTRY_TRIES) return undefined;
      yield* delay(COUNTRY_PAUSE);
    }
  }
}

/** What every app of this environment starts with. */
const readOwnLayers = (): ConfigTree[] => [createDefaultConfig(getSite()), getEnv() ?? {}];

/** Enough for the sign-in screen. It waits for nothing. */
export function* firstConfigSaga() {
  yield* put(loadConfig({ config: mergeConfig(yield* call(readOwnLayers)) }));
}

/** Before a sign-in, prices and telephone numbers are those of the phone's country. The first configuration is British. */
export function* phoneCountrySaga() {
  const code = yield* select(getCountry);
  if (code === "GB" || (yield* select(getIsLoggedIn)) || !(yield* select(getIsOnline))) return;
  const country = yield* call(loadCountry, code);
  if (yield* select(getIsLoggedIn)) return;
  yield* put(loadConfig({ config: mergeConfig([...(yield* call(readOwnLayers)), country]) }));
}

/** Puts the configuration together from all its layers and stores it. */
export function* configSaga() {
  try {
    const [global, country] = yield* all([call(globalConfigSaga), call(loadCountryConfigSaga)]);
    const own = mergeConfig([...readOwnLayers(), country as ConfigTree | undefined]);
    const config = mergeConfig([own, fittingPart(global as ConfigTree, own)]);
    yield* put(loadConfig({ config }));
  } catch (error) {
    devConsole.error(TAGS.SAGAS, "configSaga=", error);
  }
}

/** A value that must not be read before the configuration is there. */
export function* safeGetConfig(key: string) {
  if (!(yield* select(isConfigSaved))) yield* take(loadConfig.type);
  return yield* select(getConfig, key);
}
