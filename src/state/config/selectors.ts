import { isImmutable } from "immutable";
import type { RootState } from "@/state/root-reducer";

/** The value at a path such as "help:officeHours"; trees come as immutable maps and lists. */
export const getConfig = (state: RootState, key = ""): unknown =>
  key ? state.config.mergedConfig.getIn(key.split(":")) : state.config.mergedConfig;

/** The same, as plain objects and arrays. */
export function getConfigJS(state: RootState, key?: string): unknown {
  const value = getConfig(state, key);
  return isImmutable(value) ? value.toJS() : value;
}

const textAt = (key: string) => (state: RootState) => getConfig(state, key) as string | undefined;

/** Whether the configuration has been loaded in this run. */
export const isConfigSaved = (state: RootState) => getConfig(state, "configSaved") === true;
export const getEnvironment = (state: RootState) => textAt("environment")(state) || "production";
export const getIconLocaleSuffix = (state: RootState) => textAt("iconLocaleSuffix")(state) || "UK";
export const getSupportNumber = textAt("help:accountDetails:supportNumber");

export interface SupportContact {
  type: "tel" | "mailto";
  value: string;
}
const getSupportEmail = textAt("help:supportEmail");
/** Not every country has a number to call. */
export function getSupportContact(state: RootState): SupportContact {
  const number = getSupportNumber(state);
  return number ? { type: "tel", value: number } : { type: "mailto", value: getSupportEmail(state) ?? "" };
}
export const getAppUrl = textAt("appUrl");
