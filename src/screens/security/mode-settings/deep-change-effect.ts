import isEqual from "lodash/isEqual";
import { type DependencyList, type EffectCallback, useEffect, useRef } from "react";

/** An effect that runs anew only when what it depends on differs, not when it was merely made again. */
function useDeepChangeEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const seen = useRef(dependencies);
  if (!isEqual(seen.current, dependencies)) seen.current = dependencies;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  useEffect(effect, seen.current);
}

export { useDeepChangeEffect as deepChangeEffect };
