import { useEffect, useEffectEvent, useRef } from "react";

/** Runs the step each time the value turns true. A value that is true from the start hasn't turned. */
export function useOnRise(value: boolean, step: () => void): void {
  const before = useRef(value);
  const run = useEffectEvent(step);
  useEffect(() => {
    if (value && !before.current) run();
    before.current = value;
  }, [value]);
}
