import { createAction } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import type { SearchFailure } from "@/state/install-devices/actions";

const named = (name: string) => `corvel/install-trv/${name}` as const;

/** What fits a valve to a radiator, by the kind of its thread. */
export type Adaptor = "M30" | "M28" | "RA" | "CALEFFI" | "GIACOMINI";

type Resolve = () => void;
type Reject = (error?: unknown) => void;
/** Something that a step of the set-up waits for, about one valve. */
interface Wait {
  deviceId: string;
  resolve: Resolve;
  reject: Reject;
}

export const startInstallation = createAction(named("START_INSTALLATION"));
export const endInstallation = createAction(named("END_INSTALLATION"));

export const setAdaptor = createAction<{ adaptor: Adaptor }>(named("SET_ADAPTOR"));
export const unsetAdaptor = createAction(named("UNSET_ADAPTOR"));

/** Tells valves that they are on their radiators. */
export const endMounting = createAction<{ deviceIds: string[] }>(named("END_MOUNTING"));
export const endMountingFailure = createAction(named("END_MOUNTING_FAILURE"));
export const endMountingSuccess = createAction(named("END_MOUNTING_SUCCESS"));

/** What the user has chosen for the new valves. */
export interface TrvSetupChoices {
  /** The receiver of the zone. */
  selectedZoneId?: string;
  /** Whether the valves may have the zone heat more. */
  selectedAutoboost?: boolean;
  selectedGroupId?: string;
}
/** What the home has refused of that. */
export type UnsavedChoice = "group" | "heatOnDemand";

export const saveChoices = createAction<TrvSetupChoices>(named("SAVE_CHOICES"));
export const choicesSaved = createAction<UnsavedChoice[]>(named("CHOICES_SAVED"));

/** Has the hub search for new devices until it is stopped. */
export const startDiscovery = createAction(named("START_DISCOVERY"), (resolve: Resolve, reject: Reject) => ({
  payload: { resolve, reject },
}));
/** Without a message, the search has ended as it should. */
export const stopDiscovery = createAction(
  named("STOP_DISCOVERY"),
  (payload: { errorMessage?: string; failure?: SearchFailure } = {}) => ({ payload }),
);
/** Lets the next searches know when the first one began. */
export const noteSearch = createAction<{ at: number }>(named("NOTE_SEARCH"));
/** All that the search has found so far. */
export const setDiscoveredDevices = createAction<{ devices: DeviceItem[] }>(named("SET_DISCOVERED_DEVICES"));

/** Waits until every new valve has a product that controls it. */
export const startSearchTrvControl = createAction(named("START_SEARCH_TRV_CONTROL"));
export const hasFoundAllTRVControls = createAction(named("HAS_FOUND_ALL_TRV_CONTROLS"));
export const stopSearchForTrvControls = createAction(named("STOP_SEARCH_TRV_CONTROL"));

/** The hub couldn't be told to search. */
export const patchHubFailure = createAction<{ errorMessage: string; failure?: SearchFailure }>(
  named("PATCH_HUB_FAILURE"),
);

/** Has the hub take a valve back that was reset. */
export const startFactoryReset = createAction<Wait>(named("START_FACTORY_RESET"));
export const stopFactoryReset = createAction(named("STOP_FACTORY_RESET"));
/** Waits until a valve can be reached again. */
export const startPollForPresence = createAction<Wait>(named("START_POLL_FOR_PRESENCE"));
export const stopPollForPresence = createAction(named("STOP_POLL_FOR_PRESENCE"));
