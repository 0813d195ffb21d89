import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { useReadAgain } from "@/parts/notification-settings/read-first";
import { fetchCircles } from "@/state/homes/actions";
import { getCircleUsersForHomeMode } from "@/state/homes/feature-selectors";
import { getPeople } from "@/state/security/people-actions";
import { getArePeopleToldKnown, getPeopleWithApp } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";

/** As long as a user would wait for a list. */
const LONGEST_READ = 5000;

/** Whom the alarm could tell, and whom it tells in a mode. They are read when the page opens. */
export function usePeopleTold(mode: SecurityMode) {
  const dispatch = useDispatch();
  const [attempt, setAttempt] = useState(0);
  const [isLate, setIsLate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt reads anew
  useEffect(() => {
    dispatch(getPeople());
    dispatch(fetchCircles());
    setIsLate(false);
    const timer = setTimeout(setIsLate, LONGEST_READ, true);
    return () => clearTimeout(timer);
  }, [dispatch, attempt]);

  useReadAgain(() => setAttempt(attempt + 1));

  const isKnown = useSelector(getArePeopleToldKnown);
  return {
    isKnown,
    /** They couldn't be read. */
    isMissing: isLate && !isKnown,
    readAgain: () => setAttempt(attempt + 1),
    people: useStored(getPeopleWithApp),
    told: useStored(getCircleUsersForHomeMode, { mode }),
  };
}
