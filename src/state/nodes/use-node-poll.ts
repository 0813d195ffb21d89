import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { DEFAULT_POLLING_INTERVAL } from "@/state/dashboard/node-filters";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { nodesApi } from "./nodes-api";

/** Keeps a device fresh of which the hub knows nothing, for as long as the user can see the component. */
export function useNodePoll(id: string, pollingInterval = DEFAULT_POLLING_INTERVAL): void {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const homeId = useSelector(getCurrentHomeId);
  const isVisible = useIsScreenVisible();
  const isOnline = useSelector(getIsOnline);
  useEffect(() => {
    if (!isVisible || !id) return;
    const { getNodes65ForHome } = nodesApi.endpoints;
    const subscriptionOptions = {
      // Without a network each try would tell of that anew.
      pollingInterval: isOnline ? pollingInterval : 0,
      skipPollingIfUnfocused: true,
      refetchOnFocus: true,
      refetchOnReconnect: true,
    };
    const poll = dispatch(getNodes65ForHome.initiate({ homeId, nodeIds: [id] }, { subscriptionOptions }));
    return () => poll.unsubscribe();
  }, [dispatch, homeId, id, isVisible, isOnline, pollingInterval]);
}
