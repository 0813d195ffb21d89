import { put } from "typed-redux-saga";
import { loadConfig } from "./actions";
import { defaultConfig } from "./default-config";
import { getEnv } from "./environments";
import { mergeConfig } from "./merge-config";

/** Puts the configuration together from its layers and stores it. */
export function* configSaga() {
  yield* put(loadConfig({ config: mergeConfig([defaultConfig, getEnv()]) }));
}
