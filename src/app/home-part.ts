import { setupListeners } from "@reduxjs/toolkit/query";
import { keptNode } from "@/nodes/kept-node";
import type { Node } from "@/nodes/types";
import { AppSettingsRecordFactory } from "@/state/app-settings/records";
import { settleActions } from "@/state/automations/reducer";
import { eventLogRecords } from "@/state/camera-events/records";
import { cameraApi } from "@/state/cameras/camera-api";
import { cameraRecords } from "@/state/cameras/records";
import { settleCarbonSavings } from "@/state/carbon-savings/reducer";
import { initialState as chargingHistory } from "@/state/charging-history/reducer";
import { completeLayout, dashboardLayout } from "@/state/dashboard/layout";
import { initialState as dashboard, withChanges } from "@/state/dashboard/reducer";
import { initialState as cadMeasurements } from "@/state/energy-display/reducer";
import { initialState as cadSettings } from "@/state/energy-display/settings-reducer";
import { settleEnergyTariffs } from "@/state/energy-tariffs/reducer";
import { initialState as evCharger } from "@/state/ev-charger/reducer";
import { ArrivingDistanceRecord, LeavingDistanceRecord } from "@/state/geolocation/distances";
import { settleGeolocation } from "@/state/geolocation/reducer";
import { initialState as heatingCosts } from "@/state/heating-costs/reducer";
import { heatingHistoryMiltizoneApi } from "@/state/heating-history/multizone-api";
import { initialState as heatingStatus } from "@/state/heating-status/reducer";
import { settleHomeProfile } from "@/state/home-profile/reducer";
import { initialState as homekit } from "@/state/homekit/reducer";
import type { HomeState } from "@/state/homes/home-state";
import { initialState as installTrv } from "@/state/install-trv/reducer";
import { initialState as mixergy } from "@/state/mixergy/reducer";
import { nodesApi, restoreNodes } from "@/state/nodes/nodes-api";
import { settleNotificationSettings } from "@/state/notification-settings/reducer";
import { settleOffers } from "@/state/offers/reducer";
import { initialState as pin } from "@/state/pin/reducer";
import { settleProducts } from "@/state/products/reducer";
import { type RootState, rootReducer } from "@/state/root-reducer";
import { settleSiriShortcuts } from "@/state/siri-shortcuts/reducer";
import { ProfilePictureRecord, UserDetailsRecord, UserRecord } from "@/state/user/records";
import { getTrvCalibrationFlagsState, withOldestFlags } from "@/state/valves/calibration-flags";
import { weatherApi } from "@/state/weather/weather-api";
import { immutableForm, type RecordType } from "./record-serialiser";
import { readOldSlice, readSnapshot, type SnapshotPart } from "./snapshot";

type Queries = RootState["nodes"]["queries"];

/** The lists of nodes, without the attributes that work as keys to the home. */
const dropSecrets = (queries: Queries) =>
  Object.fromEntries(
    Object.entries(queries).flatMap(([key, query]) =>
      Array.isArray(query?.data) ? [[key, { ...query, data: (query.data as Node[]).map(keptNode) }]] : [],
    ),
  );

/** Each slice of a home says here what it is after a restart. */
const settleHome = (home: HomeState): HomeState => ({
  actions: settleActions(home.actions),
  // Meters are read anew when their page opens.
  cadMeasurements,
  cadSettings,
  carbonSavings: settleCarbonSavings(home.carbonSavings),
  chargingHistory,
  circles: home.circles,
  energyTariffs: settleEnergyTariffs(home.energyTariffs),
  evCharger,
  geolocation: settleGeolocation(home.geolocation),
  // Money is told as it is now.
  heatingCosts,
  heatingStatus,
  homekit,
  homeProfile: settleHomeProfile(home.homeProfile),
  mixergy,
  notificationSettings: settleNotificationSettings(home.notificationSettings),
  products: settleProducts(home.products),
  siriShortcuts: settleSiriShortcuts(home.siriShortcuts),
});

const snapshot: SnapshotPart = {
  reducer: rootReducer,
  form: immutableForm([
    AppSettingsRecordFactory,
    ArrivingDistanceRecord,
    LeavingDistanceRecord,
    ProfilePictureRecord,
    UserDetailsRecord,
    UserRecord,
    ...cameraRecords,
    ...eventLogRecords,
  ] as unknown as RecordType[]),
  filters: {
    appSettings: (slice) => slice,
    cookies: (slice) => slice,
    // The last received layout shows at once, but counts as unknown, so that it never replaces the stored one. Changes
    // that are being stored are kept, in case the app ends before the platform has them.
    dashboard: ({ homeId, isStandIn, saved: layout, changes: all, unplaced, settledIds }) => {
      if (isStandIn) return { ...dashboard, unplaced };
      const saved = completeLayout(dashboardLayout(layout) ?? {}, { products: [], actions: [] });
      const changes = all.filter(({ save }) => save);
      const { pages, listCustomisation } = withChanges(saved, changes);
      const shown = { customisation: { pages }, listCustomisation };
      return { ...dashboard, homeId, isStandIn, saved, changes, unplaced, ...shown, settledIds };
    },
    featureFlags: (slice) => slice,
    firmwareUpdate: (slice) => slice,
    heatingAlerts: (slice) => ({ ...slice, isLoadingData: false, isSavingData: false }),
    homes: (slice) => ({
      ...slice,
      // A picture that was just sent shows from its own data until the service has an address for it.
      homeItems: slice.homeItems.map((home) =>
        home.homePicture?.url.startsWith("data:") ? { ...home, homePicture: undefined } : home,
      ),
      isSwitching: false,
      switchingForNotification: false,
      isAdding: false,
      isRenaming: false,
      isLeaving: false,
      isUploadingPicture: false,
      state: Object.fromEntries(Object.entries(slice.state).map(([id, home]) => [id, settleHome(home)])),
    }),
    // Subscriptions end with the run, so only the nodes themselves are kept.
    installTrv: ({ firstSearchAt }) => ({ ...installTrv, firstSearchAt }),
    nodes: ({ queries }) => ({ queries: dropSecrets(queries) }) as RootState["nodes"],
    offers: settleOffers,
    pin: ({ pinLockEnabled, biometryEnabled }) => ({ ...pin, pinLockEnabled, biometryEnabled }),
    // The home goes on moving without the app. The code of its new hub stays out of the phone's storage.
    hubMigration: ({ move }) => ({ move: move && { ...move, destination: undefined } }),
    // A thermostat may be half replaced when the app is closed.
    qpxUpgrade: (slice) => slice,
    trvCalibrationFlags: (slice) => slice,
    user: ({ userDetails, alerts, media }) =>
      UserRecord({ userDetails: userDetails.delete("pin"), alerts, media }),
  },
};

/** The part of the store that only a signed-in user needs. */
export const homePart = {
  reducer: rootReducer,
  middleware: [
    nodesApi.middleware,
    weatherApi.middleware,
    cameraApi.middleware,
    heatingHistoryMiltizoneApi.middleware,
  ],
  /** Lets polls rest in the background, and start again with the network. */
  followPhone: setupListeners,
  snapshot,
  /** The kept slices of the last run, and the action that restores its node cache. */
  restore() {
    const { nodes, ...slices } = readSnapshot(snapshot);
    const flags = getTrvCalibrationFlagsState(slices);
    const trvCalibrationFlags = withOldestFlags(flags, { devices: readOldSlice("devices") });
    return { slices: { ...slices, trvCalibrationFlags }, restoreNodes: nodes && restoreNodes(nodes) };
  },
};
