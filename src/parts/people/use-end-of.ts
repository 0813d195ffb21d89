import { useEffect, useEffectEvent, useRef } from "react";
import type { PeopleTask } from "@/state/security/people-reducer";
import { getIsUnderWay } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";

/** Answers whether a change to the people is under way, and acts once one has ended that began while the page showed. */
export function useEndOf(task: PeopleTask, onEnd: () => void): boolean {
  const isUnderWay = useStored(getIsUnderWay, task);
  // Whoever goes back early may open the same page about somebody else.
  const isForeign = useRef(isUnderWay);
  const wasUnderWay = useRef(isUnderWay);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (wasUnderWay.current && !isUnderWay) {
      if (!isForeign.current) end();
      isForeign.current = false;
    }
    wasUnderWay.current = isUnderWay;
  }, [isUnderWay]);
  return isUnderWay;
}
