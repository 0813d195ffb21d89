import { screenIds } from "@/navigation/screen-ids";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { byWorkflow, type JourneyContext, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { finishInstallation, loadInstallZones, type SearchOutcome, unloadInstallZones } from "./actions";
import { installZonesMessages } from "./messages";

interface Context extends JourneyContext {
  /** When the journey began. A zone that one search has found is found by the next one, too. */
  startTime?: number;
  /** How the search has ended, if it has. */
  outcome?: SearchOutcome;
}

export const trackingEvents = { ERROR_LIMIT: "errorLimit", ERROR_WARNING: "errorWarning" } as const;

const to = (target: string) => ({ target, actions: "navigatePush" });
const LEAVE = { target: "END_INSTALLATION", actions: "navigatePopToInstallAnother" };
const entry = "trackScreenView";

/** Adds a heating zone: a thermostat with its receiver, which the hub finds. */
export const zones = defineJourney<Context>(
  {
    id: "installZones",
    initial: "GET_STARTED",
    context: { dispatch: null },
    states: {
      GET_STARTED: {
        trackedAs: "get-started",
        entry,
        on: { NEXT: to("OVERVIEW"), BACK: { target: "END_INSTALLATION", actions: "navigatePop" } },
      },
      OVERVIEW: {
        screen: screenIds.installZonesOverview,
        trackedAs: "overview",
        entry,
        on: { NEXT: to("DISCOVERY"), BACK: { target: "GET_STARTED", actions: "navigatePop" } },
      },
      DISCOVERY: {
        screen: screenIds.installZonesDiscovery,
        trackedAs: "discovery",
        entry: [update<Context>(() => ({ outcome: undefined })), entry],
        exit: "stopDiscovery",
        invoke: {
          src: "DISCOVERY",
          onDone: [
            { ...to("ERROR_LIMIT"), guard: (_, { data }) => data === "OUT_OF_REACH" },
            { actions: update<Context>((_, { data }) => ({ outcome: data as SearchOutcome })) },
          ],
          onError: to("NOT_FOUND"),
        },
        // What was found stays until the user goes on.
        after: { DISCOVERY_TIMEOUT: { ...to("NOT_FOUND"), guard: ({ outcome }) => outcome !== "ZONES" } },
        on: {
          NEXT: to("RENAME"),
          BACK: { target: "OVERVIEW", actions: "navigatePop" },
          WRONG_PRODUCT: to("WRONG_PRODUCT"),
          RECEIVER_LIMIT: to("RECEIVER_LIMIT"),
          FIRMWARE_UPDATE: to("FIRMWARE_UPDATE"),
          ERROR_LIMIT: { target: "ERROR_LIMIT", actions: ["navigatePush", "trackUserAction"] },
          ERROR_WARNING: { actions: ["discoveryErrorWarning", "trackUserAction"] },
        },
      },
      NOT_FOUND: {
        screen: screenIds.installZonesNotFound,
        trackedAs: "not-found",
        entry,
        on: {
          RETRY: { target: "DISCOVERY", actions: "navigatePop" },
          BACK: { target: "OVERVIEW", actions: "navigatePopTo" },
        },
      },
      ERROR_LIMIT: {
        screen: screenIds.installZonesErrorLimit,
        trackedAs: "error-limit",
        entry,
        on: {
          RETRY: { target: "DISCOVERY", actions: "navigatePop" },
          BACK: { target: "OVERVIEW", actions: "navigatePopTo" },
        },
      },
      WRONG_PRODUCT: {
        screen: screenIds.installZonesWrongProduct,
        trackedAs: "wrong-product",
        entry,
        on: { BACK: LEAVE },
      },
      RECEIVER_LIMIT: {
        screen: screenIds.installZonesReceiverLimit,
        trackedAs: "receiver-limit",
        entry,
        on: { BACK: LEAVE },
      },
      FIRMWARE_UPDATE: {
        screen: screenIds.installZonesFirmwareUpdate,
        trackedAs: "firmware-update",
        entry,
        on: { BACK: LEAVE },
      },
      RENAME: {
        screen: screenIds.installZonesRename,
        trackedAs: "rename",
        entry,
        on: { NEXT: to("SUCCESS") },
      },
      SUCCESS: {
        screen: screenIds.installZonesSuccess,
        trackedAs: "success",
        entry,
        on: { FINISH: { target: "END_INSTALLATION", actions: "navigatePopToRoot" }, RESTART: LEAVE },
      },
      END_INSTALLATION: { type: "final", entry: "endInstallation" },
    },
  },
  {
    entry: screenIds.installZones,
    namespace: "install-zones.",
    delays: { DISCOVERY_TIMEOUT: 600_000 },
    services: {
      DISCOVERY: byWorkflow(({ resolve, reject }, { startTime }) =>
        loadInstallZones(resolve, reject, startTime),
      ),
    },
    actions: {
      stopDiscovery: ({ dispatch }) => dispatch?.(unloadInstallZones()),
      endInstallation: ({ dispatch }) => dispatch?.(finishInstallation()),
      discoveryErrorWarning: ({ dispatch }) =>
        dispatch?.(requestAlert({ text: installZonesMessages.warning, type: alertTypes.WARNING })),
    },
  },
);
