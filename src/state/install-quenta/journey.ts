import type { UnknownAction } from "@reduxjs/toolkit";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getHubId } from "@/state/devices/selectors";
import { refreshNodes } from "@/state/hub/actions";
import {
  startHubMigration,
  startMigrationPoll,
  stopMigrationPoll,
} from "@/state/hub-migration/quenta-actions";
import { type ChartState, type Effect, inStore, type StoreContext } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { stagedPages } from "@/state/journeys/staged-pages";
import type { RootState } from "@/state/root-reducer";
import * as actions from "./actions";
import * as selectors from "./selectors";
import type { QuentaInstallStage } from "./stages";

interface Context extends StoreContext {
  /** Leaves the set-up, after a question. */
  cancelInstallation?: () => void;
}

type State = ChartState<Context>;
type Ways = NonNullable<State["on"]>;
type Page = Exclude<QuentaInstallStage, "CANCEL_INSTALLATION" | "CANCEL_HUB_REPLACEMENT">;

// What decides between two ways.

const changesWifi = inStore(selectors.getChangingWifiPassword);
const isUpgradingHub = inStore(selectors.getUpgradingHub);
const isHubOfHome = inStore((state) => selectors.getHubOfHome(state) !== undefined);
/** The platform finds the hub by it. */
const lacksCode = inStore((state) => !selectors.getWiFiStatus(state)?.code);

// What the journey has others do.

const tell =
  (toAction: (state: RootState) => UnknownAction | undefined): Effect<Context> =>
  ({ dispatch, getState }) => {
    const action = getState && toAction(getState());
    if (action) dispatch?.(action);
  };
const toHub = (state: RootState) => ({ code: selectors.getWiFiStatus(state)?.code ?? "" });

const connect = tell((state) => actions.connectQuenta({ id: selectors.getDeviceID(state) }));
const claim = tell((state) => actions.claimQuenta(toHub(state)));
const moveHome = tell((state) => startHubMigration(toHub(state)));
/** A move that was under way before has to be asked about. A new one is followed from its start on. */
const followMove = tell((state) =>
  selectors.getMigrationInProgress(state) ? startMigrationPoll() : undefined,
);

// The ways out.

const close = "CANCEL_INSTALLATION";
const askToQuit = { actions: ({ cancelInstallation }: Context) => cancelInstallation?.() };
const toDashboard = { target: "FINISHED", actions: "navigateToDashboard" };

/** Leads back to the settings of the hub. */
const toSettings = {
  target: "FINISHED",
  async actions() {
    await corvelNavigate.pop(screenIds.secondarySettings);
    await corvelNavigate.dismissModal();
  },
};

/** Leads to the hub that the home has already. */
const toHubOfHome = {
  target: "FINISHED",
  async actions({ getState }: Context) {
    const id = getState && getHubId(getState());
    await corvelNavigate.dismissModal();
    if (id) await corvelNavigate.push(screenIds.settings, { id });
  },
};

const step = (back: Page, next: Page): State => ({ on: { BACK: back, NEXT: next } });
const privacyPolicy: State = {
  on: { BACK: "GET_STARTED", DECLINE: askToQuit, NEXT: "ONBOARDING_STEPS_LIST" },
};
/** Why the phone can't search. */
const obstacles: Ways = {
  UNAUTHORIZED: "BLUETOOTH_UNAUTHORIZED",
  BLUETOOTH_OFF: "BLUETOOTH_ENABLE",
  LOCATION_OFF: "LOCATION_SERVICE_ENABLE",
};

/** What each page may be told, and what follows. */
const pages: Record<Page, State> = {
  GET_STARTED: {
    on: {
      BACK: close,
      NEXT: [{ target: "START_HUB_REPLACEMENT", guard: isUpgradingHub }, { target: "PRIVACY_POLICY" }],
      SETTINGS: toHubOfHome,
    },
  },
  PRIVACY_POLICY: privacyPolicy,
  START_HUB_REPLACEMENT: privacyPolicy,
  ONBOARDING_STEPS_LIST: step("PRIVACY_POLICY", "POSITION_POWER_INTRO"),
  POSITION_POWER_INTRO: step("ONBOARDING_STEPS_LIST", "BLUETOOTH_CONNECT_INTRO"),

  // A change of the Wi-Fi begins here.
  BLUETOOTH_CONNECT_INTRO: {
    on: {
      BACK: [{ target: close, guard: changesWifi }, { target: "POSITION_POWER_INTRO" }],
      NEXT: { actions: tell(() => actions.checkBluetooth()) },
      BLUETOOTH_ON: "BLUETOOTH_DISCOVERY",
      ...obstacles,
    },
  },
  BLUETOOTH_DISCOVERY: {
    on: {
      BACK: "BLUETOOTH_CONNECT_INTRO",
      HUB_CHOSEN: "BLUETOOTH_CONNECTING_TO",
      NOTHING_FOUND: "BLUETOOTH_CANT_FIND_DEVICE",
      ...obstacles,
    },
  },
  BLUETOOTH_ENABLE: { on: { BACK: "BLUETOOTH_CONNECT_INTRO" } },
  BLUETOOTH_UNAUTHORIZED: step("BLUETOOTH_CONNECT_INTRO", "BLUETOOTH_DISCOVERY"),
  LOCATION_SERVICE_ENABLE: step("BLUETOOTH_DISCOVERY", "BLUETOOTH_DISCOVERY"),
  BLUETOOTH_CANT_FIND_DEVICE: step("BLUETOOTH_DISCOVERY", "BLUETOOTH_DISCOVERY"),
  BLUETOOTH_CONNECTING_TO: { entry: connect, on: { CONNECTED: "WIFI_CONNECT_INTRO" } },
  /** Not the one that is to get another Wi-Fi network. */
  OTHER_HUB: step("BLUETOOTH_DISCOVERY", "BLUETOOTH_DISCOVERY"),
  BLUETOOTH_CONNECTION_FAILED: { on: { BACK: askToQuit, NEXT: "BLUETOOTH_DISCOVERY" } },

  WIFI_CONNECT_INTRO: { on: { BACK: askToQuit, NEXT: "WIFI_DISCOVERY" } },
  WIFI_DISCOVERY: { on: { BACK: "WIFI_CONNECT_INTRO", NETWORK_CHOSEN: "WIFI_CONNECTION_FORM" } },
  WIFI_CONNECTION_FORM: { on: { BACK: "WIFI_DISCOVERY", JOINING: "CONNECTING_TO" } },
  WIFI_CONNECTION_FAILED: { on: { BACK: askToQuit, NEXT: "WIFI_DISCOVERY" } },
  WIFI_INCORRECT_PASSWORD: step("WIFI_DISCOVERY", "WIFI_CONNECTION_FORM"),

  // From the network into the home.
  CONNECTING_TO: {
    on: {
      WRONG_PASSWORD: "WIFI_INCORRECT_PASSWORD",
      NOT_JOINED: "WIFI_CONNECTION_FAILED",
      JOINED: [
        // The settings that lie below still show the hub as it was without a network.
        { target: "WIFI_CHANGE_PASSWORD_COMPLETE", guard: changesWifi, actions: tell(() => refreshNodes()) },
        { target: "ONBOARDING_COMPLETE", guard: isHubOfHome },
        { target: "ONBOARDING_FAILED", guard: lacksCode },
        { actions: moveHome, guard: isUpgradingHub },
        { actions: claim },
      ],
      CLAIMED: "ONBOARDING_COMPLETE",
      NOT_CLAIMED: "ONBOARDING_FAILED",
    },
  },
  WIFI_CHANGE_PASSWORD_COMPLETE: { on: { FINISH: toSettings } },
  ONBOARDING_COMPLETE: { on: { NEXT: close, FINISH: toDashboard } },
  ONBOARDING_FAILED: { on: { BACK: askToQuit } },

  // Something kept the home from moving that the user can mend.
  TRANSFER_NOT_STARTED: { on: { BACK: askToQuit, NEXT: { target: "CONNECTING_TO", actions: moveHome } } },
  // The home's move tells itself how it goes.
  TRANSFERRING_HUB: { entry: followMove, exit: tell(() => stopMigrationPoll()) },
  TRANSFERRING_HUB_COMPLETE: { on: { FINISH: toDashboard } },
  TRANSFERRING_HUB_FAILED: { on: { BACK: askToQuit } },
};

const { on, states } = stagedPages(pages, actions.progressInstallStage);

/** Sets up an audio hub over Bluetooth, or gives one that is set up another Wi-Fi network. */
export const installQuentaJourney = defineJourney<Context>(
  {
    id: "installQuenta",
    initial: "GET_STARTED",
    context: { dispatch: null },
    on: {
      ...on,
      CANCEL_INSTALLATION: ".CANCEL_INSTALLATION",
      CANCEL_HUB_REPLACEMENT: ".CANCEL_HUB_REPLACEMENT",
      LINK_LOST: ".BLUETOOTH_CONNECTION_FAILED",
    },
    states: {
      ...states,
      // The last page stays until the set-up has closed.
      CANCEL_INSTALLATION: { entry: "navigateDismissModal" },
      CANCEL_HUB_REPLACEMENT: { entry: "navigateDismissModal" },
      FINISHED: { type: "final" },
    },
  },
  {
    entry: screenIds.installQuenta,
    getEntry: ({ getState }) =>
      getState && selectors.getChangingWifiPassword(getState())
        ? screenIds.wifiUpdateQuenta
        : screenIds.installQuenta,
  },
);
