import mapValues from "lodash/mapValues";
import { call } from "typed-redux-saga";
import { screenIds } from "@/navigation/screen-ids";
import { getIsMFAEnabled, getIsPhoneVerified } from "@/state/application/selectors";
import { findsWithoutPlace } from "@/state/bluetooth/permissions";
import { getHasDisableUIMFARestrictions } from "@/state/feature-flags/selectors";
import { type Effect, type Guard, inStore, type StoreContext } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import * as actions from "./actions";
import { toGuideWays } from "./guide";
import * as selectors from "./selectors";
import { type CameraInstallStage, cameraInstallStages } from "./stages";

interface Context extends StoreContext {
  /** Where the set-up was opened. */
  startingInstallStage?: CameraInstallStage;
  /** A camera of the home gets another Wi-Fi network. The preparations are left out. */
  changesWifi: boolean;
  /** Leaves the set-up, after a question where that is wanted, and goes on to the dashboard. */
  cancelInstallation?: (isToConfirm?: boolean, isToDashboard?: boolean) => unknown;
}

interface Way {
  target?: CameraInstallStage;
  guard?: Guard<Context>;
  actions?: Effect<Context>;
}
/** What a page may tell, each with the page that follows. Of several, the first whose guard holds is taken. */
type Ways = Record<string, CameraInstallStage | Way | readonly Way[]>;

const isOutdoor = inStore(selectors.getIsOutdoor);
const isOfAlarm = inStore(selectors.getIsKeepwardInstallation);
/** The camera can still be asked for networks. */
const isLinked = inStore((state) => selectors.getStoredConnection(state)?.disconnectedOnPurpose === false);
const isToSecureAccount = inStore(
  (state) => !getHasDisableUIMFARestrictions(state) && !(getIsPhoneVerified(state) && getIsMFAEnabled(state)),
);
const changesWifi: Guard<Context> = (context) => context.changesWifi;
const hasBegunHere =
  (stage: CameraInstallStage): Guard<Context> =>
  ({ startingInstallStage }) =>
    startingInstallStage === stage;

const leaving =
  (isToConfirm: boolean, isToDashboard = false): Effect<Context> =>
  ({ cancelInstallation }) =>
    void cancelInstallation?.(isToConfirm, isToDashboard);
const leave = { actions: leaving(false) };
const askToLeave = { actions: leaving(true) };
const goHome = { actions: leaving(false, true) };

const checkBluetooth: Way = { actions: ({ dispatch }) => dispatch?.(actions.checkBluetoothEnabled()) };
const connect: Way = {
  actions({ dispatch, changesWifi }, { id }) {
    dispatch?.(changesWifi ? actions.connectToCameraToChangeWifi(id) : actions.connectToCamera(id));
  },
};

const outdoorOr = (outdoor: CameraInstallStage, indoor: CameraInstallStage): Way[] => [
  { target: outdoor, guard: isOutdoor },
  { target: indoor },
];
const toEnd: Way[] = [{ target: "COMPLETE_SECURITY", guard: isOfAlarm }, { target: "COMPLETE" }];

const searchAgain: Ways = { BACK: "BLUETOOTH_SELECT_DEVICE", NEXT: "BLUETOOTH_SELECT_DEVICE" };
const enterAgain: Ways = { BACK: "CONNECT_WIFI", NEXT: "CONNECT_WIFI_FORM" };
// The support may have to help with these.
const failedCamera: Ways = { BACK: askToLeave, NEXT: "BLUETOOTH_SELECT_DEVICE" };
const failedNetwork: Ways = {
  BACK: askToLeave,
  NEXT: [{ target: "CONNECT_WIFI", guard: isLinked }, { target: "BLUETOOTH_SELECT_DEVICE" }],
};

const pages: Record<CameraInstallStage, Ways> = {
  SELECT_CAMERA_TYPE: { BACK: leave, NEXT: "ONBOARDING_INTRO" },
  ONBOARDING_INTRO: {
    BACK: [{ guard: hasBegunHere("ONBOARDING_INTRO"), ...leave }, { target: "SELECT_CAMERA_TYPE" }],
    NEXT: "PRIVACY_POLICY",
  },
  PRIVACY_POLICY: {
    BACK: "ONBOARDING_INTRO",
    DECLINE: leave,
    NEXT: [{ target: "SECURE_ACCOUNT", guard: isToSecureAccount }, { target: "INSTALL_PROCESS_OVERVIEW" }],
  },
  // They say themselves which page follows.
  SECURE_ACCOUNT: {},
  SECURE_SUCCESS: {},
  SECURE_FAILURE: {},
  INSTALL_PROCESS_OVERVIEW: {
    BACK: "PRIVACY_POLICY",
    NEXT: outdoorOr("OUTDOOR_SECURITY_SCREW", "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL"),
  },
  OUTDOOR_SECURITY_SCREW: {
    BACK: "INSTALL_PROCESS_OVERVIEW",
    NEXT: "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL",
  },

  BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL: {
    BACK: [
      { guard: changesWifi, ...leave },
      ...outdoorOr("OUTDOOR_SECURITY_SCREW", "INSTALL_PROCESS_OVERVIEW"),
    ],
    NEXT: [{ guard: isOutdoor, ...checkBluetooth }, { target: "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL" }],
    HELP: "RESTART_PAIRING_MODE_HELP",
  },
  RESTART_PAIRING_MODE_HELP: {
    BACK: "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL",
    NEXT: "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL",
    HELP: "RESET_CORVEL_VISTEL_HELP",
  },
  RESET_CORVEL_VISTEL_HELP: { BACK: "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL" },
  BLUETOOTH_CONNECT_TO_CORVEL_VISTEL: { BACK: "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL", NEXT: checkBluetooth },
  BLUETOOTH_SELECT_DEVICE: {
    BACK: [
      { target: "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL", guard: changesWifi },
      ...outdoorOr("BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL", "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL"),
    ],
    CAMERA_CHOSEN: connect,
    // It doesn't pull back a user who has gone on.
    NOTHING_FOUND: "BLUETOOTH_CANT_FIND_CORVEL_VISTEL",
  },
  BLUETOOTH_CANT_FIND_CORVEL_VISTEL: searchAgain,
  BLUETOOTH_UNAUTHORIZED: {
    BACK: "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL",
    // Phones that have a permission for devices nearby are asked for it again. The others just search.
    NEXT: [
      { target: "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL", guard: findsWithoutPlace },
      { target: "BLUETOOTH_SELECT_DEVICE" },
    ],
  },
  LOCATION_SERVICE_DISABLED: searchAgain,
  TURN_BLUETOOTH_ON: { BACK: "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL" },
  CONNECTING_TO_BLUETOOTH: {},
  BLUETOOTH_PAIRING_FAILED: searchAgain,
  OTHER_CAMERA: searchAgain,
  BLUETOOTH_DISCONNECTED: { BACK: leave, NEXT: "BLUETOOTH_SELECT_DEVICE" },
  BLUETOOTH_CONNECTION_LOST: searchAgain,

  CONNECT_TO_WIFI: { BACK: leave, NEXT: "CONNECT_WIFI" },
  CONNECT_WIFI: { BACK: leave },
  CONNECT_WIFI_FORM: { BACK: "CONNECT_WIFI" },
  CONNECTING_TO_CORVEL: { JOINED: outdoorOr("NAME_YOUR_CAMERA", "FIND_A_GOOD_SPOT") },
  INVALID_PASSWORD: enterAgain,
  CONNECTING_ERROR_WIFI: enterAgain,
  WIFI_NOT_FOUND: enterAgain,
  CANT_CONNECT_TO_WI_FI: enterAgain,

  CORVEL_VISTEL_ALREADY_REGISTERED: failedCamera,
  CORVEL_VISTEL_NOT_REGISTERED: failedCamera,
  CORVEL_VISTEL_NOT_RESERVED: failedCamera,
  CANT_CONNECT_CORVEL: failedCamera,
  CAMERA_NOT_RESPONDING: failedCamera,
  PLATFORM_ERROR: failedNetwork,
  TIMEOUT_ERROR: failedNetwork,
  NO_INTERNET_ERROR: failedNetwork,
  SERVER_ERROR: failedNetwork,
  DOMAIN_NAME_ERROR: failedNetwork,
  CERTIFICATE_ERROR: failedNetwork,
  CAMERA_ERROR: failedNetwork,
  TLS_DATE_SERVER_ERROR: failedNetwork,
  GENERIC_ERROR: failedNetwork,

  // With one of these two a change of Wi-Fi has succeeded, and finishes.
  FIND_A_GOOD_SPOT: { NEXT: "NAME_YOUR_CAMERA", FINISH: leave },
  NAME_YOUR_CAMERA: { NEXT: outdoorOr("FITTING", "CREATE_ACTIVITY_ZONES"), FINISH: leave },
  FITTING: { BACK: toEnd, NEXT: "HELP_FITTING", FINISH: goHome },
  HELP_FITTING: { NEXT: "FITTING_GUIDE", FINISH: goHome },
  ...toGuideWays<CameraInstallStage>("HELP_FITTING", "CREATE_ACTIVITY_ZONES"),
  CREATE_ACTIVITY_ZONES: { NEXT: toEnd },
  COMPLETE: { FINISH: goHome },
  COMPLETE_SECURITY: { ANOTHER: leave, FINISH: goHome },

  DEBUG_ONBOARDING_ERRORS: { BACK: "SELECT_CAMERA_TYPE" },
};

/** What comes of an errand counts wherever the user stands. A failure is called like its page. */
const outcomes = {
  ...mapValues(pages, (_, stage) => `.${stage}`),
  UNAUTHORIZED: ".BLUETOOTH_UNAUTHORIZED",
  BLUETOOTH_ON: ".BLUETOOTH_SELECT_DEVICE",
  BLUETOOTH_OFF: ".TURN_BLUETOOTH_ON",
  CONNECTING: ".CONNECTING_TO_BLUETOOTH",
  CONNECTED: ".CONNECT_TO_WIFI",
  NETWORK_CHOSEN: ".CONNECT_WIFI_FORM",
  JOINING: ".CONNECTING_TO_CORVEL",
};
type Outcome = keyof typeof outcomes | "NOTHING_FOUND" | "JOINED";

/** Sets up a camera over Bluetooth, or gives one that is set up another Wi-Fi network. */
export const installCameraJourney = defineJourney<Context>(
  {
    id: "installCamera",
    initial: cameraInstallStages.SELECT_CAMERA_TYPE,
    context: { dispatch: null, changesWifi: false },
    on: outcomes,
    states: mapValues(pages, (on) => ({ entry: "showStage", on })),
  },
  {
    entry: screenIds.installCamera,
    getEntry: (context) => (context.changesWifi ? screenIds.changeCameraWifi : screenIds.installCamera),
    actions: {
      showStage: ({ dispatch }, _, { state }) =>
        dispatch?.(actions.progressInstallStage(state as CameraInstallStage)),
    },
  },
);

/** How a workflow answers. The journey knows which page follows. */
export const tell = (outcome: Outcome) => call(installCameraJourney.send, outcome);
