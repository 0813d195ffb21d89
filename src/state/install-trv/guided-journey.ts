import mapValues from "lodash/mapValues";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { FIND_TRV_CONTROL_FAILURE } from "@/state/alerts/ids";
import { trackAction } from "@/state/analytics/actions";
import { byWorkflow, type Effect, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { nameByState, trackingEvents, trackingScreenNames } from "@/state/valves/tracking";
import * as actions from "./actions";
import { pages } from "./guided-pages";
import {
  backTo,
  type Context,
  hasValves,
  hasZone,
  hasZones,
  isFound,
  nothingFound,
  type Page,
  type PageProps,
  to,
} from "./guided-ways";
import { installTrvMessages } from "./messages";
import { setUpActions } from "./set-up-actions";

function countDevices(devices: readonly DeviceItem[]) {
  const newValveIds = devices.filter(({ type }) => type === typeNames.TRV).map(({ id }) => id);
  const numberOfTRVs = newValveIds.length;
  return { newValveIds, numberOfTRVs, numberOfOtherDevices: devices.length - numberOfTRVs };
}

const entry = "trackScreenView";

/** No control leads back from the next page: the search is over. */
const AFTER_DISCOVERY = [
  { ...to("SELECT_ZONE"), guard: (context: Context) => hasValves(context) && hasZones(context) },
  { ...to("ENABLE_HEAT_ON_DEMAND"), guard: (context: Context) => hasValves(context) && hasZone(context) },
  { ...to("COMPLETE"), guard: hasValves },
  { ...to("COMPLETE_OTHER_DEVICES"), guard: isFound },
  to("NO_DEVICE_FOUND"),
];
/** What was found stays when the search fails or ends after that: the user can go on with it. */
const WITHOUT_DEVICE = [{ actions: "stopDiscovery", guard: isFound }, to("NO_DEVICE_FOUND")];

const discovery: Record<string, Page> = {
  DISCOVERY: {
    screen: screenIds.installTrvDiscovery,
    trackedAs: trackingScreenNames.INSTALL_PAIRING,
    entry: [update<Context>(() => nothingFound), entry],
    exit: "stopDiscovery",
    invoke: { src: "DISCOVERY", onError: WITHOUT_DEVICE },
    after: { DISCOVERY_SERVICE_TIMEOUT: WITHOUT_DEVICE },
    on: {
      FOUND_DEVICES: {
        actions: update<Context>((_, { discoveredDevices }) => countDevices(discoveredDevices)),
      },
      CONTINUE: { target: "FINDING_CONTROLS", guard: hasValves },
      DISCOVERY_COMPLETE: AFTER_DISCOVERY,
      BACK: backTo("FIT_ONTO_RADIATOR"),
    },
  },
  /** The same page goes on showing what was found. */
  FINDING_CONTROLS: {
    screen: screenIds.installTrvDiscovery,
    trackedAs: trackingScreenNames.INSTALL_PAIRING_ACQUIRED,
    entry: ["searchForControls", entry],
    exit: "stopSearchForControls",
    after: { CONTROL_TIMEOUT: { actions: "giveUpOnControls" } },
    on: {
      CONTINUE: { target: "FINDING_CONTROLS", guard: hasValves },
      DISCOVERY_COMPLETE: AFTER_DISCOVERY,
      BACK: backTo("FIT_ONTO_RADIATOR"),
    },
  },
};

/** The name under which analytics knows a page. */
export const getAnalyticsScreenName = (state: string): string => guidedValves.getScreenName(state) ?? "";

/** A press belongs to the page on which it was made, though it may lead away from that. */
const trackPress =
  (state: string): Effect<Context> =>
  ({ dispatch }, { trackingEvent }) => {
    if (trackingEvent) dispatch?.(trackAction(getAnalyticsScreenName(state), trackingEvent));
  };
const states = mapValues(
  pages,
  (page, state): Page => ({ trackedAs: nameByState(state), ...page, entry, exit: trackPress(state) }),
);

/** The guided set-up: it leads to the adaptor for a radiator, and to a valve that heats. */
export const guidedValves = defineJourney<Context, PageProps>(
  {
    id: "installTRVMachine",
    initial: "START_INSTALLATION",
    context: {
      dispatch: null,
      isHubTavik1: false,
      hasMultipleZones: false,
      canEnableHeatOnDemand: false,
      ...nothingFound,
    },
    states: {
      START_INSTALLATION: {
        entry: "beginInstallation",
        on: {
          CHECK_SUPPORT: [
            { target: "NOT_SUPPORTED", guard: ({ isHubTavik1 }) => isHubTavik1 },
            { target: "INTRO" },
          ],
        },
      },
      ...states,
      // It tells by itself how many valves there are already.
      INTRO: { ...states.INTRO, entry: undefined },
      ...discovery,
      // From here on the valve is on its radiator, and is to heat.
      COMPLETE: { ...states.COMPLETE, entry: ["endMounting", entry] },
      END_INSTALLATION: { type: "final", entry: "endInstallation" },
    },
  },
  {
    entry: screenIds.installTrv,
    namespace: "trv.install.",
    getProps: ({ hasMultipleZones }) => ({ hasMultipleZones }),
    delays: { DISCOVERY_SERVICE_TIMEOUT: 600_000, CONTROL_TIMEOUT: 180_000 },
    services: { DISCOVERY: byWorkflow(({ resolve, reject }) => actions.startDiscovery(resolve, reject)) },
    actions: {
      ...setUpActions,
      trackPress: (context, event, step) => trackPress(step.state)(context, event, step),
      setAdaptor({ dispatch, adaptor }) {
        if (adaptor) dispatch?.(actions.setAdaptor({ adaptor }));
      },
      stopSearchForControls: ({ dispatch }) => dispatch?.(actions.stopSearchForTrvControls()),
      giveUpOnControls({ dispatch }) {
        dispatch?.(actions.stopSearchForTrvControls());
        const alert = { id: FIND_TRV_CONTROL_FAILURE, type: alertTypes.ERROR };
        dispatch?.(requestAlert({ ...alert, text: installTrvMessages.findControlFailed }));
      },
      trackValveType({ dispatch, adaptor }, { device }) {
        const values = { model: device?.props.model, adaptor };
        dispatch?.(trackAction(getAnalyticsScreenName("COMPLETE"), trackingEvents.PAIRINGS_ACQUIRED, values));
      },
    },
  },
);
