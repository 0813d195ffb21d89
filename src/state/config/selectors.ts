import type { RootState } from "@/state/root-reducer";

const partOf = (value: unknown, name: string): unknown =>
  typeof value === "object" && value !== null && Object.hasOwn(value, name)
    ? (value as Record<string, unknown>)[name]
    : undefined;

/** The value at a path such as "help:officeHours". */
export const getConfig = (state: RootState, key = ""): unknown =>
  key ? key.split(":").reduce(partOf, state.config.mergedConfig) : state.config.mergedConfig;

/** The same. The configuration holds plain objects and lists only. */
export const getConfigJS = getConfig;

/** A text at such a path; empty for one that isn't set. */
export const getConfigText = (state: RootState, key: string) => String(getConfig(state, key) ?? "");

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
