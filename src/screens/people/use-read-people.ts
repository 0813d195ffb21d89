import { useDispatch, useSelector } from "react-redux";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { fetchExistingPINS, getPeople } from "@/state/security/people-actions";
import { getFailedReads } from "@/state/security/people-selectors";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";

/**
 * Reads the people of the current home, and in one with an alarm their PINs, too, whenever these may be old. A page that
 * has nothing to show says by itself that they can't be read.
 */
export function useReadPeople(): () => void {
  const dispatch = useDispatch();
  const homeId = useSelector(getCurrentHomeId);
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const failure = useStored(getFailedReads, "people") + useStored(getFailedReads, "pins");
  const read = () => void dispatch(hasAlarm ? fetchExistingPINS({ homeId, isQuiet: true }) : getPeople());
  useFresh(read, { subject: `${homeId} ${hasAlarm}`, failure });
  return read;
}
