import { useEffect, useEffectEvent, useRef } from "react";
import type { PeopleTask } from "@/state/security/people-reducer";
import { getIsUnderWay } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";

/** Answers whether a change to the people is under way, and acts once it has ended. */
export function useEndOf(task: PeopleTask, onEnd: () => void): boolean {
  const isUnderWay = useStored(getIsUnderWay, task);
  const wasUnderWay = useRef(isUnderWay);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (wasUnderWay.current && !isUnderWay) end();
    wasUnderWay.current = isUnderWay;
  }, [isUnderWay]);
  return isUnderWay;
}
