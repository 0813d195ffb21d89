import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { call } from "typed-redux-saga";
import type { ChannelConfig } from "@/channel/config";
import { applyChanges } from "@/channel/node-changes";
import { findHub } from "@/nodes/lookups";
import { isPresent } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getEnvironmentName } from "@/state/config/environments";
import { dashboardRemoveProducts, saveDashboardEdit } from "@/state/dashboard/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { readNodeAgain } from "@/state/nodes/delivery";
import { clearNodes66, nodesApi, noteRemoval } from "@/state/nodes/nodes-api";
import {
  selectAllNodes,
  selectLastAttributeChangedTimestamp,
  selectNodesOfHome,
} from "@/state/nodes/selectors";
import { start } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { generic } from "@/texts/feedback";
import { channelStatusChanged } from "./actions";

/** The hub of the signed-in user's current home, once its topics are known. */
function getHubInUse(state: RootState): Node | undefined {
  const hub = getIsLoggedIn(state) ? findHub(selectAllNodes(state)) : undefined;
  return hub?.brokers && hub;
}

/** Where the hub is reached. It differs for each home and hub. */
const addressOf = (hub?: Node) => JSON.stringify(hub?.brokers);

const connectToStore =
  (hubNode: Node): ThunkAction<ChannelConfig, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const homeId = getCurrentHomeId(getState());
    return {
      hubNode,
      homeId,
      isLocal: getEnvironmentName() === "local",
      getNodes: () => selectNodesOfHome(getState(), homeId) ?? [],
      getLastChange: () => selectLastAttributeChangedTimestamp(getState()),
      updateCachedData: (changes) =>
        dispatch(
          nodesApi.util.updateQueryData("getNodes66ForHome", homeId, (nodes) => applyChanges(nodes, changes)),
        ),
      nodesChanged: () => dispatch(nodesChanged()),
      removeProducts(ids) {
        for (const id of ids) noteRemoval(id);
        dispatch(dashboardRemoveProducts({ ids }));
        dispatch(saveDashboardEdit());
      },
      isHubAway: () =>
        dispatch(readNodeAgain(homeId, hubNode.id)).then(
          ({ featureAttributes }) => !isPresent(featureAttributes),
          () => false,
        ),
      refreshNodes() {
        dispatch(refreshNodes());
        dispatch(clearNodes66(homeId));
      },
      alertFailedRequest: () => dispatch(requestErrorAlert(generic.FAILED_TO_PROCESS_ERROR)),
      reportStatus: (status) => dispatch(channelStatusChanged(status)),
    };
  };

/** Keeps the channel to the current home's hub, anew when home, hub or topics change. It ends with the session. */
export function* runChannel() {
  while (true) {
    const hubNode = yield* waitUntil(getHubInUse);
    const { connection } = yield* call(() => import("@/channel/connection"));
    const config = yield* start(connectToStore(hubNode));
    void connection.init(config);
    try {
      yield* waitUntil(getHubInUse, (next) => addressOf(next) !== addressOf(hubNode));
    } finally {
      connection.disable(true);
    }
  }
}
