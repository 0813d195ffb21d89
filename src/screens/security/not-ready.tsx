import { useDispatch, useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { refreshSecurity } from "@/state/security/actions";
import { getIsRefreshing } from "@/state/security/selectors";
import { messages } from "./messages";
import { NotRead } from "./not-read";

/** Stands in the place of what needs the alarm, until that has been read. */
export function NotReady() {
  const dispatch = useDispatch();
  if (useSelector(getIsRefreshing)) return <LoadingActivity isOverlay={false} />;
  return <NotRead text={messages.notLoaded} onTryAgain={() => dispatch(refreshSecurity({ full: true }))} />;
}
