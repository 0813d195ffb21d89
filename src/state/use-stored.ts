import isEqual from "lodash/isEqual";
import { useSelector } from "react-redux";
import type { RootState } from "./root-reducer";

/**
 * What a selector tells, given its further arguments: `useStored(getName, id)`. The component is drawn anew only when
 * the value differs, not when it was merely made again. A selector of the state alone can go to `useSelector` as it is.
 */
export const useStored = <Args extends unknown[], Value>(
  read: (state: RootState, ...args: Args) => Value,
  ...args: Args
): Value => useSelector((state: RootState) => read(state, ...args), isEqual);
