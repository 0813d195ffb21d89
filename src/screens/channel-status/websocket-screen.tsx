/*
 * Puts the status line above the foldable details in one list that can be pulled to refresh. The
 * two parts take no props from here and read the store themselves.
 */
import { useDispatch } from "react-redux";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { Screen } from "@/components/screen/screen";
import { dashboardPullToRefresh } from "@/state/hub/actions";
import { WebsocketDebug } from "./websocket-debug";
import { WebsocketStatus } from "./websocket-status";

/** Shows developers whether the real-time channel is up, and what the home's nodes hold. */
export function WebsocketScreen() {
  const dispatch = useDispatch();
  // Stays false throughout: a pull only dispatches the action, and the list is not told how long
  // the refresh takes.
  const refreshControl = { isRefreshing: false, onRefresh: () => dispatch(dashboardPullToRefresh()) };
  return (
    <Screen title="Websocket Status" hideSettings contentAlignment="stretch">
      <ResponsiveContainer tabletHeight="85%">
        <ResponsiveContainerList
          refreshControl={refreshControl}
          components={[<WebsocketStatus key="status" />, <WebsocketDebug key="debug" />]}
        />
      </ResponsiveContainer>
    </Screen>
  );
}
