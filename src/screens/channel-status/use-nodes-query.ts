import { useMemo } from "react";
import { useSelector } from "react-redux";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesApi } from "@/state/nodes/nodes-api";

/** How the read of the current home's nodes stands. A later read in the background counts as none. */
export function useNodesQuery() {
  const homeId = useSelector(getCurrentHomeId);
  const select = useMemo(() => nodesApi.endpoints.getNodes66ForHome.select(homeId), [homeId]);
  const { data = [], isLoading, isError, fulfilledTimeStamp } = useSelector(select);
  return {
    count: data.length,
    isLoading: isLoading && !fulfilledTimeStamp,
    isError,
    loadedAt: fulfilledTimeStamp,
  };
}
