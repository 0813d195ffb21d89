import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { hubFields } from "@/nodes/hub/hub";
import { findHub } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getCurrentTimeWithTimezone } from "./selectors";

// What the hub's node tells, by the node's id. Nothing as long as there is no such node.

const ofNode = <T>(read: (node: Node) => T) => createSelector([selectNodeById], (node) => node && read(node));

/** Most changes of a home leave the result as it was, and then it stays the same object. */
const ofHome = <T>(read: (node: Node, nodes: readonly Node[]) => T) =>
  createSelector([selectNodeById, selectAllNodes], (node, nodes) => node && read(node, nodes), {
    memoizeOptions: { resultEqualityCheck: isEqual },
  });

export const getModel = ofNode(hubFields.model);
export const getConnection = ofNode(hubFields.connection);
export const getSignal = ofNode(hubFields.signal);
export const getOperation = ofNode(hubFields.operation);
export const getUptime = ofNode(hubFields.uptime);
export const getDiscovery = ofNode(hubFields.discovery);
export const getHomeKit = ofNode(hubFields.homeKit);
export const getHomeKitEnabled = ofNode(hubFields.homeKitEnabled);
export const getHomeKitPaired = ofNode(hubFields.homeKitPaired);
export const getDaylight = ofHome(hubFields.daylight);
export const getMimicMode = ofHome(hubFields.mimicMode);
export const getPmz = ofHome(hubFields.pmz);

export const getHubNode = createSelector([selectAllNodes], findHub);

export const getTime = createSelector([getHubNode], (node) => node && hubFields.time(node));

/** The time by which the home's schedules run. Without a hub, it is the phone's. */
export const getTimeMoment = createSelector([getTime, getCurrentTimeWithTimezone], (time, moment) =>
  time === undefined ? moment : DateTime.fromMillis(time, { zone: moment.zone }),
);

export const getMinsSinceMidnight = createSelector([getTimeMoment], ({ hour, minute }) => hour * 60 + minute);
export const getTimeMinutesSinceMidnight = getMinsSinceMidnight;
