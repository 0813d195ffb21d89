import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { phoneSettings } from "@/state/install/phone-settings";
import type { Effect, JourneyContext } from "@/state/journeys/chart";
import { followDeviceNetwork, leaveDeviceNetwork } from "@/state/journeys/device-network";
import { defineJourney } from "@/state/journeys/journey";
import type { RoutedState } from "@/state/journeys/routed-chart";
import {
  connectDeviceToNetwork,
  resetNetworkDiscovery,
  startNetworkDiscovery,
  stopNetworkDiscovery,
} from "@/state/network/actions";
import { resetQVOState } from "@/state/supplier-link/actions";
import * as actions from "./actions";

export const NAMESPACE = "CAD.install";

interface Context extends JourneyContext {
  /** Of the display, where a page needs it. */
  deviceId: string;
}

export const initialContext: Context = { dispatch: null, deviceId: "" };

interface PageProps {
  deviceId: string;
}
type State = RoutedState<Context, PageProps>;
type Ways = NonNullable<State["on"]>;

const to = (target: string) => ({ target, actions: "navigatePushOrPop" });
/** A step that leads back to one, and on to another. */
const step = (back: string, next: string, ways: Ways = {}): State => ({
  entry: "TRACK_SCREEN_VIEW",
  on: { BACK: to(back), NEXT: to(next), ...ways },
});
const failure = (back: string): State => ({
  entry: "TRACK_SCREEN_VIEW",
  on: { BACK: to(back), RETRY_PASSWORD: to("CONNECT_WIFI_FORM"), NEXT: to("CONNECT_WIFI") },
});

const machineStates: Record<string, State> = {
  INTRO: {
    screen: screenIds.installCADIntro,
    trackedAs: "intro",
    entry: "TRACK_SCREEN_VIEW",
    on: { NEXT: to("PRIVACY_POLICY"), BACK: { target: "FINISHED", actions: "navigatePop" } },
  },
  PRIVACY_POLICY: {
    screen: screenIds.installCADPrivacyPolicy,
    trackedAs: "privacy-policy",
    ...step("INTRO", "PLACEMENT", {
      OPEN_QV_ACCOUNT_LINKING: { actions: ["RESET_QVO", "OPEN_QV_ACCOUNT_LINKING"] },
    }),
  },
  PLACEMENT: {
    screen: screenIds.installCADPlacement,
    trackedAs: "placement",
    ...step("PRIVACY_POLICY", "POWER"),
  },
  POWER: { screen: screenIds.installCADPower, trackedAs: "power", ...step("PLACEMENT", "PAIRING") },
  PAIRING: {
    screen: screenIds.installCADPairing,
    trackedAs: "wifi.pairing",
    ...step("POWER", "CONNECT_TO_BRIDGE", { SKIP_WIFI_SETUP: to("CONNECTING_TO_WIFI") }),
    // From here on back, and without the Wi-Fi's set-up, the app needs its internet.
    entry: ["TRACK_SCREEN_VIEW", "LEAVE_BRIDGE"],
  },
  CONNECT_TO_BRIDGE: {
    screen: screenIds.installCADConnectToBridge,
    trackedAs: "wifi.connect-to-bridge",
    ...step("PAIRING", "SCAN_WIFI_CREDENTIALS", {
      CONNECT_MANUALLY: to("CONNECT_ACCESS_POINT"),
    }),
  },
  SCAN_WIFI_CREDENTIALS: {
    screen: screenIds.installCADScanWiFiCredentials,
    trackedAs: "wifi.scan-wifi-credentials",
    entry: "TRACK_SCREEN_VIEW",
    on: {
      BACK: to("CONNECT_TO_BRIDGE"),
      CONNECT_MANUALLY: to("CONNECT_ACCESS_POINT"),
      CONNECT_AUTOMATICALLY: to("CONNECT_WIFI_INTRO"),
    },
  },
  CONNECT_WIFI_INTRO: {
    screen: screenIds.waitingForCADDeviceInfo,
    trackedAs: "wifi.intro",
    entry: ["TRACK_SCREEN_VIEW", "START_POLL_CAD_DATA"],
    exit: "STOP_POLL_CAD_DATA",
    on: { NEXT: to("SEARCHING_WIFI_NETWORKS") },
    after: { LONGEST_SEARCH: to("CONNECT_ACCESS_POINT") },
  },
  CONNECT_ACCESS_POINT: {
    screen: screenIds.installCADConnectAccessPoint,
    trackedAs: "wifi.connect-ap",
    entry: ["TRACK_SCREEN_VIEW", "START_POLL_CAD_DATA"],
    exit: "STOP_POLL_CAD_DATA",
    on: {
      BACK: to("CONNECT_TO_BRIDGE"),
      NEXT: to("SEARCHING_WIFI_NETWORKS"),
      GO_TO_PHONE_SETTINGS: { actions: "GO_TO_PHONE_SETTINGS" },
    },
  },
  SEARCHING_WIFI_NETWORKS: {
    screen: screenIds.installCADSearchingWifiNetworks,
    trackedAs: "wifi.select-network",
    entry: ["TRACK_SCREEN_VIEW", "START_DISCOVERY", "START_POLL_WIFI_LIST", "FETCH_NETWORK_INFO"],
    exit: ["STOP_POLL_WIFI_LIST", "STOP_DISCOVERY"],
    on: { NEXT: to("CONNECT_WIFI") },
    after: { LONGEST_SEARCH: to("CONNECT_WIFI") },
  },
  CONNECT_WIFI: {
    screen: screenIds.installCADConnectWifi,
    trackedAs: "wifi.password",
    entry: "TRACK_SCREEN_VIEW",
    exit: ["STOP_POLL_WIFI_LIST", "STOP_DISCOVERY"],
    on: { BACK: to("CONNECT_TO_BRIDGE"), NEXT: to("CONNECT_WIFI_FORM") },
  },
  CONNECT_WIFI_FORM: {
    screen: screenIds.installCADConnectWifiForm,
    trackedAs: "wifi.advanced",
    ...step("CONNECT_WIFI", "CONNECTING_TO_WIFI", {
      CONNECTING_ERROR: [
        { ...to("CONNECTING_ERROR_PASSWORD"), guard: (_, { isRefused }) => isRefused === true },
        to("CONNECTING_ERROR_UNKNOWN"),
      ],
    }),
  },
  CONNECTING_ERROR_PASSWORD: {
    screen: screenIds.installCADIncorrectPassword,
    trackedAs: "wifi.password-error",
    ...failure("CONNECT_WIFI_FORM"),
  },
  // The phone may have left the bridge's network.
  CONNECTING_ERROR_UNKNOWN: { screen: screenIds.installCADConnectWifiError, ...failure("CONNECT_TO_BRIDGE") },
  CONNECTING_TO_WIFI: {
    screen: screenIds.installCADConnectingToWifi,
    entry: ["TRACK_SCREEN_VIEW", "START_POLL_REGISTER_CAD_QV"],
    exit: "STOP_POLL_REGISTER_CAD_QV",
    on: {
      BACK: to("PAIRING"),
      NEXT: to("CONNECT_COMPLETE"),
      ERROR: to("SYNC_UNSUCCESSFUL"),
      ALREADY_REGISTERED: to("ALREADY_REGISTERED"),
    },
  },
  // Their buttons leave the journey.
  CONNECT_COMPLETE: {
    screen: screenIds.installCADConnectComplete,
    trackedAs: "complete",
    entry: "TRACK_SCREEN_VIEW",
  },
  SYNC_UNSUCCESSFUL: {
    screen: screenIds.installCADSyncUnsuccessful,
    entry: "TRACK_SCREEN_VIEW",
    on: { RESTART: to("PAIRING") },
  },
  ALREADY_REGISTERED: { screen: screenIds.installCADAlreadyRegistered, entry: "TRACK_SCREEN_VIEW" },
  FINISHED: { type: "final" },
};

type Action = Parameters<NonNullable<Context["dispatch"]>>[0];
const tell =
  (...toActions: (() => Action)[]) =>
  ({ dispatch }: Context) => {
    for (const toAction of toActions) dispatch?.(toAction());
  };

const machineActions: Readonly<Record<string, Effect<Context>>> = {
  TRACK_SCREEN_VIEW: ({ dispatch }, _, { state }) =>
    dispatch?.(trackAction(getAnalyticsScreenName(state) ?? "", "screenView")),
  CONNECT_TO_ACCESS_POINT: ({ dispatch }, { ssid, password }) =>
    dispatch?.(connectDeviceToNetwork({ name: ssid, password })),
  OPEN_QV_ACCOUNT_LINKING: () => void corvelNavigate.push(screenIds.qvAccountLink, { isCADJourney: true }),
  RESET_QVO: tell(resetQVOState),
  LEAVE_BRIDGE: leaveDeviceNetwork,
  GO_TO_PHONE_SETTINGS: () => void phoneSettings.wifi(),
  START_POLL_CAD_DATA: tell(actions.startPollCADData),
  STOP_POLL_CAD_DATA: tell(actions.stopPollCADData),
  FETCH_NETWORK_INFO: tell(actions.fetchNetworkInfo),
  // A list of another set-up would end the search at once.
  START_DISCOVERY: tell(resetNetworkDiscovery, startNetworkDiscovery),
  STOP_DISCOVERY: tell(stopNetworkDiscovery),
  START_POLL_WIFI_LIST: tell(actions.startPollWifiList),
  STOP_POLL_WIFI_LIST: tell(actions.stopPollWifiList),
  START_POLL_REGISTER_CAD_QV: tell(actions.startPollRegisterCAD),
  STOP_POLL_REGISTER_CAD_QV: tell(actions.stopPollRegisterCAD),
};

/** Sets up the bridge of an energy display, over the bridge's own network. */
export const installCadMachine = defineJourney<Context, PageProps>(
  { id: "installCadMachine", initial: "INTRO", context: initialContext, states: machineStates },
  {
    entry: screenIds.installCADIntro,
    guests: {
      PRIVACY_POLICY: [
        screenIds.qvAccountLink,
        screenIds.qvAccountLogin,
        screenIds.qvAccountAddressSelection,
        screenIds.qvAccountSuccess,
      ],
    },
    getProps: ({ deviceId }) => ({ deviceId }),
    namespace: `${NAMESPACE}.`,
    actions: machineActions,
    delays: { LONGEST_SEARCH: 60_000 },
  },
);

export const createInstallCadService = (context: Partial<Context>) => installCadMachine.create(context);
export const getAnalyticsScreenName = (state: string): string | undefined =>
  installCadMachine.getScreenName(state);

/** Whether the phone is in the network that every bridge opens. */
export const isConnectedToCAD = followDeviceNetwork(installCadMachine, "GEO CAD");
