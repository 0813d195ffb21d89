import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { fetchCircles } from "@/state/homes/actions";
import { getCircleUsersForHomeMode } from "@/state/homes/feature-selectors";
import { getPeople } from "@/state/security/people-actions";
import { getArePeopleToldKnown, getPeopleWithApp } from "@/state/security/people-selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";

/** As long as a user would wait for a list. */
const LONGEST_READ = 5000;

/** Whom the alarm could tell, and whom it tells in a mode. They are kept fresh while the page shows. */
export function usePeopleTold(mode: SecurityMode) {
  const dispatch = useDispatch();
  const [attempt, setAttempt] = useState(0);
  const [isLate, setIsLate] = useState(false);
  const read = () => {
    dispatch(getPeople());
    dispatch(fetchCircles());
    setIsLate(false);
    setAttempt(attempt + 1);
  };
  useFresh(read);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has its own time
  useEffect(() => {
    const timer = setTimeout(setIsLate, LONGEST_READ, true);
    return () => clearTimeout(timer);
  }, [attempt]);

  const isKnown = useSelector(getArePeopleToldKnown);
  return {
    isKnown,
    /** They couldn't be read. */
    isMissing: isLate && !isKnown,
    readAgain: read,
    people: useStored(getPeopleWithApp),
    told: useStored(getCircleUsersForHomeMode, { mode }),
  };
}
