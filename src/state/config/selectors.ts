import { isImmutable } from "immutable";
import type { RootState } from "@/state/root-reducer";

/** The value at a path such as "help:officeHours"; trees come as immutable maps and lists. */
export const getConfig = (state: RootState, key: string): unknown =>
  state.config.mergedConfig.getIn(key.split(":"));

/** The same, as plain objects and arrays. */
export function getConfigJS(state: RootState, key: string): unknown {
  const value = getConfig(state, key);
  return isImmutable(value) ? value.toJS() : value;
}
