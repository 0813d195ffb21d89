import { useEffect, useRef, useState } from "react";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { onLeave } from "@/phone/on-leave";

const PAUSE_MS = 500;

function createKeyRun(report: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    report();
  };
  const press = () => {
    clearTimeout(timer);
    timer = setTimeout(end, PAUSE_MS);
  };
  return { press, end, isUnderWay: () => timer !== undefined };
}

/** Lets a run of keys report once: when it has paused, or at once as the user leaves. */
export function useKeyRun(report: () => void) {
  const latest = useRef(report);
  latest.current = report;
  const [run] = useState(() => createKeyRun(() => latest.current()));
  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!isVisible) run.end();
  }, [isVisible, run]);
  useEffect(() => {
    const unfollow = onLeave(run.end);
    return () => {
      unfollow();
      run.end();
    };
  }, [run]);
  return run;
}
