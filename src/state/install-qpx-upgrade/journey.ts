import { screenIds } from "@/navigation/screen-ids";
import { requestErrorAlert } from "@/state/alerts/actions";
import { startAcquireDevices, stopAcquireDevices } from "@/state/install-devices/actions";
import { byWorkflow, type JourneyContext, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { qpxUpgradeCancel, qpxUpgradeStart } from "./actions";
import { upgradeMessages } from "./messages";

interface Context extends JourneyContext {
  /** The one that the user wants to replace. */
  thermostatId?: string;
  /** It was the search that has failed, so nothing has been replaced yet. */
  hasSearchFailed?: boolean;
}

const to = (target: string) => ({ target, actions: "navigatePush" });
const END = { target: "END_INSTALLATION", actions: "navigatePopToRoot" };

/** Replaces an old thermostat by a new one, which the hub finds first. */
export const upgrade = defineJourney<Context>(
  {
    id: "installQPXUpgrade",
    initial: "OVERVIEW",
    context: { dispatch: null },
    states: {
      OVERVIEW: {
        screen: screenIds.installQPXUpgrade,
        on: {
          // What was interrupted goes on: its new thermostat has joined already.
          NEXT: [
            { ...to("UPGRADING"), guard: (_, { isUnfinished }) => isUnfinished === true },
            to("DISCOVERY"),
          ],
          BACK: { target: "END_INSTALLATION", actions: "navigatePop" },
        },
      },
      DISCOVERY: {
        screen: screenIds.installQPXUpgradeDiscovery,
        entry: [update<Context>(() => ({ hasSearchFailed: false })), "startDiscovery"],
        exit: "stopDiscovery",
        on: {
          BACK: { target: "OVERVIEW", actions: "navigatePop" },
          DISCOVERY_COMPLETE: to("REPLACE"),
          DISCOVERY_FAILED: {
            target: "UPGRADE_FAILURE",
            actions: [update<Context>(() => ({ hasSearchFailed: true })), "navigatePush"],
          },
        },
        after: { DISCOVERY_TIMEOUT: to("NOT_FOUND") },
      },
      NOT_FOUND: {
        screen: screenIds.installQPXUpgradeNotFound,
        on: {
          BACK: { target: "OVERVIEW", actions: "navigatePopTo" },
          RETRY: { target: "DISCOVERY", actions: "navigatePop" },
        },
      },
      REPLACE: {
        screen: screenIds.installQPXUpgradeReplace,
        on: {
          BACK: { target: "OVERVIEW", actions: "navigatePopTo" },
          NEXT: {
            target: "UPGRADING",
            actions: [update<Context>((_, { thermostatId }) => ({ thermostatId })), "navigatePush"],
          },
        },
      },
      UPGRADING: {
        screen: screenIds.installQPXUpgradeUpgrading,
        invoke: { src: "UPGRADE", onDone: to("SUCCESS"), onError: to("UPGRADE_FAILURE") },
        exit: ["stopUpgrade", "stopDiscovery"],
        after: {
          UPGRADE_TIMEOUT: { target: "UPGRADE_FAILURE", actions: ["navigatePush", "upgradeErrorAlert"] },
        },
      },
      UPGRADE_FAILURE: {
        screen: screenIds.installQPXUpgradeFailure,
        on: {
          BACK: END,
          RETRY: [
            {
              target: "DISCOVERY",
              guard: ({ hasSearchFailed }) => hasSearchFailed === true,
              actions: "navigatePop",
            },
            { target: "UPGRADING", actions: "navigatePop" },
          ],
        },
      },
      SUCCESS: { screen: screenIds.installQPXUpgradeSuccess, on: { FINISH: END } },
      END_INSTALLATION: { type: "final" },
    },
  },
  {
    entry: screenIds.installQPXUpgrade,
    delays: { DISCOVERY_TIMEOUT: 600_000, UPGRADE_TIMEOUT: 300_000 },
    services: {
      UPGRADE: byWorkflow(({ resolve, reject }, { thermostatId }) =>
        qpxUpgradeStart(resolve, reject, thermostatId),
      ),
    },
    actions: {
      startDiscovery: ({ dispatch }) => dispatch?.(startAcquireDevices()),
      stopDiscovery: ({ dispatch }) => dispatch?.(stopAcquireDevices()),
      stopUpgrade: ({ dispatch }) => dispatch?.(qpxUpgradeCancel()),
      upgradeErrorAlert: ({ dispatch }) => dispatch?.(requestErrorAlert(upgradeMessages.upgradeError)),
    },
  },
);
