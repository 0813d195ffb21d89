import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { trackAction } from "@/state/analytics/actions";
import { phoneSettings } from "@/state/install/phone-settings";
import { type Effect, type JourneyContext, update } from "@/state/journeys/chart";
import { followDeviceNetwork } from "@/state/journeys/device-network";
import { defineJourney } from "@/state/journeys/journey";
import type { RoutedState } from "@/state/journeys/routed-chart";
import * as actions from "./actions";

export const NAMESPACE = "install-leak-sensor.";

interface Context extends JourneyContext {
  /** Of the sensor, once the platform knows it. */
  deviceId: string;
  /** The sensor is set up already, and gets another network. */
  changeWifi: boolean;
  /** A network's name and password have gone out. */
  hasSentCredentials: boolean;
  /** Why the sensor couldn't join that network: "password" or "network". */
  failure?: string;
}

export const initialContext: Context = {
  dispatch: null,
  deviceId: "",
  changeWifi: false,
  hasSentCredentials: false,
};

interface PageProps {
  deviceId: string;
}
type State = RoutedState<Context, PageProps>;
type Ways = NonNullable<State["on"]>;

const to = (target: string, ...more: (string | ReturnType<typeof update<Context>>)[]) => ({
  target,
  actions: ["navigatePushOrPop", "trackEvent", ...more],
});
/** A step that leads back to one, and on to another. */
const step = (back: string, next: string, ways: Ways = {}): State => ({
  entry: "trackScreenView",
  on: { BACK: to(back), NEXT: to(next), ...ways },
});

const changesWifi = { guard: "CHANGE_WIFI" };
/** Where the user gets the sensor ready. */
const toBeginning = [{ ...to("CHANGE_WIFI_INTRO"), ...changesWifi }, to("POWER_UP")];
/** The home has the sensor, or has heard of it in its new network. */
const toArrival = [
  { ...to("CHANGE_WIFI_COMPLETE"), ...changesWifi },
  to(
    "CONNECTING_COMPLETE",
    update((_, { deviceId }) => ({ deviceId })),
  ),
];
const reconnect: Ways = { CONNECTING_ERROR_RECONNECT: to("CONNECTING_ERROR_RECONNECT") };
const failure = (next: string): State => ({
  entry: "trackScreenView",
  on: { BACK: toBeginning, NEXT: to(next) },
});

const states: Record<string, State> = {
  START_INSTALLATION: {
    on: { CHECK_SUPPORT: [{ target: "CHANGE_WIFI_INTRO", ...changesWifi }, { target: "INTRO" }] },
  },
  INTRO: {
    screen: screenIds.installLeakSensor,
    trackedAs: "get-started",
    entry: "trackScreenView",
    on: { NEXT: to("PRIVACY_POLICY"), BACK: { target: "FINISHED", actions: "navigatePop" } },
  },
  PRIVACY_POLICY: {
    screen: screenIds.installLeakSensorPrivacyPolicy,
    trackedAs: "privacypolicy",
    ...step("INTRO", "POWER_UP"),
  },
  POWER_UP: {
    screen: screenIds.installLeakSensorPowerUp,
    trackedAs: "power-up-device",
    ...step("PRIVACY_POLICY", "CONNECT_ACCESS_POINT", { HELP: { actions: "trackEvent" } }),
  },
  CONNECT_ACCESS_POINT: {
    screen: screenIds.installLeakSensorConnectAccessPoint,
    trackedAs: "connect-access-point",
    entry: ["trackScreenView", "startSensorPoll"],
    exit: "stopSensorPoll",
    on: {
      ...reconnect,
      BACK: toBeginning,
      NEXT: to(
        "CONNECT_WIFI_INTRO",
        update(({ hasSentCredentials }, { reason }) => ({
          failure: hasSentCredentials ? reason : undefined,
        })),
      ),
      GO_TO_SETTINGS: { actions: "openWifiSettings" },
      ARRIVED: toArrival,
    },
  },
  CONNECT_WIFI_INTRO: {
    screen: screenIds.installLeakSensorConnectWifiIntro,
    exit: "stopRegistration",
    on: {
      ...reconnect,
      ERROR: to("ERROR_NO_WIFI"),
      NEXT: [
        { ...to("ERROR_INCORRECT_PASSWORD"), guard: "WRONG_PASSWORD" },
        { ...to("ERROR_CANT_FIND_WIFI"), guard: "MISSING_NETWORK" },
        to("CONNECT_WIFI"),
      ],
    },
  },
  CONNECT_WIFI: {
    screen: screenIds.installLeakSensorConnectWifi,
    trackedAs: "wifi-select-network",
    entry: "trackScreenView",
    on: {
      ...reconnect,
      BACK: toBeginning,
      ERROR: to("ERROR_NO_WIFI"),
      NEXT: to("CONNECT_WIFI_FORM"),
    },
  },
  CONNECT_WIFI_FORM: {
    screen: screenIds.installLeakSensorConnectWifiForm,
    trackedAs: "wifi-enter-password",
    entry: "trackScreenView",
    on: {
      ...reconnect,
      BACK: to("CONNECT_WIFI"),
      NEXT: to(
        "CONNECTING_INFO_WIFI",
        update<Context>(() => ({ hasSentCredentials: true, failure: undefined })),
      ),
    },
  },
  CONNECTING_INFO_WIFI: {
    screen: screenIds.installLeakSensorConnectWifiInfo,
    trackedAs: "wifi-syncing",
    entry: ["trackScreenView", "startPlatformPoll"],
    exit: "stopPlatformPoll",
    on: {
      ...reconnect,
      ERROR: to("ERROR_ALREADY_REGISTERED"),
      NEXT: toArrival,
    },
  },
  CONNECTING_COMPLETE: {
    screen: screenIds.installLeakSensorConnectingComplete,
    trackedAs: "wifi-syncying-success",
    entry: "trackScreenView",
    on: { NEXT: to("FIND_MY_STOP_TAP") },
  },
  FIND_MY_STOP_TAP: {
    screen: screenIds.installLeakSensorFindMyStopTap,
    trackedAs: "fitting-stoptap",
    ...step("CONNECTING_COMPLETE", "ATTACH_CLIP"),
  },
  ATTACH_CLIP: {
    screen: screenIds.installLeakSensorAttachClip,
    trackedAs: "fitting-attachclip",
    ...step("FIND_MY_STOP_TAP", "FLUSH_TOILET"),
  },
  FLUSH_TOILET: {
    screen: screenIds.installLeakSensorFlushToilet,
    trackedAs: "fitting-info-toilet",
    ...step("ATTACH_CLIP", "CLIP_ON_PIPE", { LATER: to("CLIP_ON_PIPE") }),
  },
  CLIP_ON_PIPE: {
    screen: screenIds.installLeakSensorClipOnPipe,
    trackedAs: "fitting-cliponpipe",
    ...step("FLUSH_TOILET", "NOTIFICATIONS_LEAK", { NEXT_AND_TRACK: to("NOTIFICATIONS_LEAK") }),
  },
  NOTIFICATIONS_LEAK: {
    screen: screenIds.installLeakSensorNotificationsLeak,
    trackedAs: "notification-setup",
    ...step("CLIP_ON_PIPE", "NOTIFICATIONS_CONSTANT"),
  },
  NOTIFICATIONS_CONSTANT: {
    screen: screenIds.installLeakSensorNotificationsConstantFlow,
    trackedAs: "notification-setup-constantflow",
    ...step("NOTIFICATIONS_LEAK", "NOTIFICATIONS_DRIP"),
  },
  NOTIFICATIONS_DRIP: {
    screen: screenIds.installLeakSensorNotificationsDrip,
    trackedAs: "notification-setup-drip",
    ...step("NOTIFICATIONS_CONSTANT", "NOTIFICATIONS_SETUP"),
  },
  NOTIFICATIONS_SETUP: {
    screen: screenIds.installLeakSensorNotificationsSetup,
    trackedAs: "notification-setup-format",
    ...step("NOTIFICATIONS_DRIP", "NOTIFICATIONS_LEAK_DONE"),
  },
  NOTIFICATIONS_LEAK_DONE: {
    screen: screenIds.installLeakSensorNotificationsLeakDone,
    ...step("NOTIFICATIONS_SETUP", "COMPLETE"),
  },
  COMPLETE: {
    screen: screenIds.installLeakSensorComplete,
    trackedAs: "onboarding-success",
    entry: ["trackScreenView", "finishOnboarding"],
    on: {
      EXIT: { target: "FINISHED", actions: "navigatePopToRoot" },
      INSTALL_ANOTHER: { target: "FINISHED", actions: ["trackEvent", "navigatePopToInstallDevices"] },
    },
  },
  CONNECTING_ERROR_RECONNECT: {
    screen: screenIds.installLeakSensorErrorSyncUnsuccessful,
    trackedAs: "wifi-syncying-error",
    ...failure("CONNECT_ACCESS_POINT"),
  },
  ERROR_NO_WIFI: { screen: screenIds.installLeakSensorErrorNoWifi, ...failure("CONNECT_ACCESS_POINT") },
  ERROR_CANT_FIND_WIFI: { screen: screenIds.installLeakSensorErrorCantFindWifi, ...failure("CONNECT_WIFI") },
  ERROR_INCORRECT_PASSWORD: {
    screen: screenIds.installLeakSensorErrorIncorrectPassword,
    ...failure("CONNECT_WIFI_FORM"),
  },
  // Its button opens the ways to the support.
  ERROR_ALREADY_REGISTERED: {
    screen: screenIds.installLeakSensorErrorAlreadyRegistered,
    entry: "trackScreenView",
    on: { BACK: toBeginning, NEXT: { actions: "trackEvent" } },
  },
  CHANGE_WIFI_INTRO: {
    // It is open already.
    screen: anyScreen(screenIds.secondarySettings),
    on: {
      NEXT: to("CONNECT_ACCESS_POINT"),
      BACK: { target: "FINISHED", actions: "navigatePop" },
      HELP: { actions: "trackEvent" },
    },
  },
  CHANGE_WIFI_COMPLETE: {
    screen: screenIds.installLeakSensorChangeWifiComplete,
    on: { EXIT: { target: "FINISHED", actions: "leaveSettingsPage" } },
  },
  FINISHED: { type: "final" },
};

const tell =
  (toAction: (context: Context) => Parameters<NonNullable<Context["dispatch"]>>[0]): Effect<Context> =>
  (context) =>
    context.dispatch?.(toAction(context));

/** The settings page on which the change has begun goes, too. */
function leaveSettingsPage(): void {
  const stack = corvelNavigate.screenIdStack;
  const opener = stack[stack.indexOf(screenIds.secondarySettings) - 1];
  void (opener && stack.indexOf(opener) > 0 ? corvelNavigate.popTo(opener) : corvelNavigate.popToRoot());
}

/** Sets up a leak sensor over its own network, or gives one that is set up another network. */
export const installLeakSensorMachine = defineJourney<Context, PageProps>(
  { id: "installLeakSensorMachine", initial: "START_INSTALLATION", context: initialContext, states },
  {
    entry: screenIds.installLeakSensor,
    // A device's settings begin the change.
    getEntry: ({ changeWifi }) => (changeWifi ? screenIds.secondarySettings : screenIds.installLeakSensor),
    getProps: ({ deviceId }) => ({ deviceId }),
    namespace: NAMESPACE,
    guards: {
      CHANGE_WIFI: ({ changeWifi }) => changeWifi,
      WRONG_PASSWORD: (context) => context.failure === "password",
      MISSING_NETWORK: (context) => context.failure === "network",
    },
    actions: {
      trackEvent({ dispatch }, { trackingEvent }, { state }) {
        if (!trackingEvent) return;
        // The last event of all comes with the end.
        const name = getAnalyticsScreenName(state === "FINISHED" ? "COMPLETE" : state);
        if (name) dispatch?.(trackAction(name, trackingEvent));
      },
      startSensorPoll: tell(({ hasSentCredentials, changeWifi }) =>
        actions.startPollLeakSensorData({ mayArrive: hasSentCredentials, isUpdate: changeWifi }),
      ),
      stopSensorPoll: tell(() => actions.stopPollLeakSensorData()),
      stopRegistration: tell(() => actions.stopDeviceRegistration()),
      startPlatformPoll: tell(({ changeWifi }) =>
        actions.startPollDevicePlatformStatus({ isUpdate: changeWifi }),
      ),
      stopPlatformPoll: tell(() => actions.stopPollDevicePlatformStatus()),
      finishOnboarding: tell(({ deviceId }) => actions.finishOnboarding({ deviceId })),
      openWifiSettings: () => void phoneSettings.wifi(),
      leaveSettingsPage,
    },
  },
);

export const createInstallLeakSensorService = (context: Partial<Context>) =>
  installLeakSensorMachine.create(context);
export const getAnalyticsScreenName = (state: string): string | undefined =>
  installLeakSensorMachine.getScreenName(state);

/** Whether the phone is in the network that every sensor opens. */
export const isConnectedToLeak = followDeviceNetwork(installLeakSensorMachine, "QLK_");
